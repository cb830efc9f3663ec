/*
 * Declares name entry's two calls: moving between letters in either direction, and choosing one.
 */
namespace Tarvik;

/// <summary>Where players sign.</summary>
public static partial class NameScript
{
    public static void OnNavigateLetter(bool selectNext) => throw new NotImplementedException();

    public static void OnSelectLetter() => throw new NotImplementedException();
}
