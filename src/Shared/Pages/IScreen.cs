using System.Numerics;
using Tarvik.Engine;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>What the pages that both games have ask of the game that they belong to.</summary>
public interface IScreen
{
    static abstract bool WantExit { get; }

    /// <summary>Begins the fade that ends the page.</summary>
    /// <returns>False if it has begun before.</returns>
    static abstract bool LeavePhase();

    /// <summary>Buttons that count again only after they have been released.</summary>
    static abstract uint JoyRebond { get; set; }

    /// <summary>The page's own clock, in frames.</summary>
    static abstract int VblCounter_Display { get; }

    /// <summary>Seconds that a frame takes in the page's game.</summary>
    static abstract float FrameTime { get; }

    /// <summary>Buttons held that have not been used up.</summary>
    static abstract uint runjoy();

    static abstract void PlayExtra2D(int voice, AudioClip clip, float volume, float pitch);

    /// <summary>Answers the player who goes on.</summary>
    static abstract void PlayConfirm();

    static abstract void FadeMusicOut();

    /// <summary>Says which buttons do what, in place of what was said before.</summary>
    /// <param name="room">For each of them, in pixels.</param>
    /// <param name="at">The middle of the bar's upper edge; without it, the foot of the screen.</param>
    static abstract void ShowHints(ReadOnlySpan<(BUTTON Button, string Text)> hints, float room, Vector2? at = null);

    /// <summary>Forgets what a page that ran out of turn, for a finger, has drawn: in its own turn it draws itself again.</summary>
    static abstract void DropDrawn();

    /// <summary>Ways out that only one game has, such as a button drawn on the page.</summary>
    static virtual bool AsksToLeave(float tf) => false;
}

/// <summary>How pages end.</summary>
public abstract class Screen<TScreen> where TScreen : IScreen
{
    /// <summary>By itself.</summary>
    /// <returns>False if the page is ending already.</returns>
    internal static bool Leave() => TScreen.LeavePhase();

    /// <summary>The same on the player's word, which is answered.</summary>
    protected static bool LeaveByHand()
    {
        if (!Leave()) return false;
        TScreen.PlayConfirm();
        return true;
    }
}
