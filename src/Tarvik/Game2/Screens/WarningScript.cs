namespace Tarvik;

/// <summary>The picture before a level.</summary>
public static partial class WarningScript
{
    public static void SkipWarning() => throw new NotImplementedException();
}
