namespace Tarvik;

/// <summary>The story before the title.</summary>
public static partial class IntroScript
{
    public static void SkipIntro() => throw new NotImplementedException();
}
