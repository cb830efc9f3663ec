using Tarvik.Engine;

namespace Tarvik;

public interface ITutorialScreen : IScreen
{
    /// <summary>The picture of a page for the controls at hand; none for numbers that have no page.</summary>
    static abstract string? PictureOf(byte page, string controls);

    /// <summary>Sets the scene up and gives the page's renderer.</summary>
    static abstract SpriteRenderer Begin();

    static abstract void ClearHints();

    /// <summary>So many frames, and the page ends by itself.</summary>
    static virtual int MostFrames => int.MaxValue;

    static abstract void End(SpriteRenderer? renderer);
}

/// <summary>One page of a tutorial: a picture for the player's kind of controls, until the player goes on.</summary>
public abstract class TutorialScreen<TScreen> : Screen<TScreen> where TScreen : ITutorialScreen
{
    private static SpriteRenderer? SpriteTitle;
    private static byte CurrentPage;

    public static void init(byte page)
    {
        CurrentPage = page;
        SpriteTitle = TScreen.Begin();
        SpriteTitle.AddInfo(tvk1episode1TextureInfo.textureInfo, [Texture.White]);
        OnPageUpdate();
        VirtualControllerManager.OnJoystickCountUpdate += OnPageUpdate;
    }

    /// <summary>Shows the picture for the controls that are there now.</summary>
    public static void OnPageUpdate()
    {
        if (TScreen.PictureOf(CurrentPage, VirtualControllerManager.IsJoystickPluggedIn ? "controller" : "onscreen") is { } picture)
            SpriteTitle?.ChangeTexture(0, Assets.Texture(picture));
    }

    public static void update(float tf)
    {
        SpriteTitle!.InsertSCRFullScreen(0);
        uint joy = TScreen.runjoy();
        if ((joy & TheJoyScript.JOY_A) != 0 && TScreen.VblCounter_Display > 30 || TScreen.AsksToLeave(tf)) NextPage();
        if (TScreen.VblCounter_Display > TScreen.MostFrames && Leave()) TScreen.ClearHints();
    }

    public static void NextPage()
    {
        if (LeaveByHand()) TScreen.ClearHints();
    }

    public static void free()
    {
        VirtualControllerManager.OnJoystickCountUpdate -= OnPageUpdate;
        TScreen.End(SpriteTitle);
        SpriteTitle = null;
    }
}
