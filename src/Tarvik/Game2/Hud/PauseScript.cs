namespace Tarvik;

/// <summary>The pause menu.</summary>
public static partial class PauseScript
{
}
