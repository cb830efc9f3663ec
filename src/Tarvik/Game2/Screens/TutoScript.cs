namespace Tarvik;

/// <summary>The pages that explain the game.</summary>
public static partial class TutoScript
{
    public static void NextPage() => throw new NotImplementedException();
}
