namespace Tarvik;

/// <summary>The new line in the table.</summary>
public static partial class EntryScript
{
    public static void NextPage() => throw new NotImplementedException();
}
