using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the pages that both games have ask of the game that they belong to.</summary>
public interface IScreen
{
    static abstract bool WantExit { get; set; }

    /// <summary>Change of the full-screen fade per second.</summary>
    static abstract float SpeedFade { set; }

    /// <summary>Buttons that count again only after they have been released.</summary>
    static abstract uint JoyRebond { get; set; }

    /// <summary>The page's own clock, in frames.</summary>
    static abstract int VblCounter_Display { get; }

    /// <summary>Buttons held that have not been used up.</summary>
    static abstract uint runjoy();

    static abstract void PlayExtra2D(int voice, AudioClip clip, float volume, float pitch);

    static abstract void FadeMusicOut();
}

/// <summary>What a page does when the player has had enough of it.</summary>
public abstract class Screen<TScreen> where TScreen : IScreen
{
    /// <summary>Begins the fade that ends the page.</summary>
    /// <returns>False if it has begun before.</returns>
    protected static bool Leave()
    {
        if (TScreen.WantExit) return false;
        TScreen.WantExit = true;
        TScreen.SpeedFade = 1;
        return true;
    }
}
