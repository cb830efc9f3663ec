using Tarvik.Engine;
using static Tarvik.SpriteRenderer.Blending;
using RenderingParameters = Tarvik.SpriteRenderer.RenderingParameters;

namespace Tarvik;

// The renderers of all that lies flat on the screen. A sprite's number is its place in the order of registration.
public sealed partial class GameController
{
    private const int MenuOverlay = 1000;

    private static readonly RenderingParameters[] OverlayLists =
    [
        new(Alpha, 4000, true),
        new(Alpha, 4001, true),
        new(Alpha, 4002, true),
        new(NoTextureAlpha, 4000, true),
        new(NoTextureAlpha, 4001, true),
        new(NoTextureAlpha, 4002, true),
        new(Additive, 4003, true),
        new(NoTextureAlpha, 4016, true),
        new(NoTextureAdditive, 4004, true),
    ];

    /// <summary>The level's planet, as the display and the pages before a level show it.</summary>
    private static readonly (int Level, SCRTextureFile Picture, string Texture)[] Planets =
    [
        (10, sevraTextureInfo.textureInfo, "sevra"),
        (20, queloTextureInfo.textureInfo, "quelo"),
        (30, beruntTextureInfo.textureInfo, "berunt"),
        (40, ulvanirTextureInfo.textureInfo, "ulvanir"),
        (50, ivadrelTextureInfo.textureInfo, "ivadrel"),
    ];

    public static Texture? TavreScr;
    public static Texture? BossScr;

    /// <summary>Draws the hint bar.</summary>
    public static SpriteRendererOstrel? SpriteHelpFont { get; private set; }

    /// <summary>Explosions raise it.</summary>
    public float CurrentBloomIntensity;

    private static int movementHelpBar;

    /// <summary>The hints shown last.</summary>
    private static int helpBar;

    /// <summary>Makes the renderer of displays, menus and fades anew for a screen: -1 boxes only, 1000 menus, else the level.</summary>
    public static void PreInstallSpriteOverlay(int mode)
    {
        if (mode == SpriteOverlayMode) return;
        SpriteOverlay?.Release();
        SpriteOverlay?.DestroyAtOnce();
        TavreScr = BossScr = null;
        var overlay = SpriteOverlay = TheCamera2D.AddComponent<SpriteRendererOstrel>();
        overlay.Initialize(SpriteRenderer.CameraType.CameraType2D, 128, OverlayLists, 2);
        if (mode == -1) overlay.AddInfo();
        else overlay.AddInfo(interfaceSpriteInfo.spriteInfo, [GCO.interfacetex0, GCO.interfacetex1, GCO.interfacetex2]);
        if (mode is not (-1 or MenuOverlay))
        {
            overlay.AddInfo(radarTextureInfo.textureInfo, [GCO.RadarScr]);
            TavreScr = Assets.Texture("tavre");
            overlay.AddInfo(tavreTextureInfo.textureInfo, [TavreScr]);
            foreach (var (level, picture, texture) in Planets)
            {
                if (level != mode) continue;
                BossScr = Assets.Texture(texture);
                overlay.AddInfo(picture, [BossScr]);
            }
        }
        SpriteOverlayMode = mode;
    }

    /// <summary>Once a scene: the renderer of the hint bar.</summary>
    public static void PreInstallSpriteHelpFont() =>
        SpriteHelpFont = NewHelpBar.AddRenderer<SpriteRendererOstrel>(TheCamera2D, GCO.buttontex0, GCO.TheFont0);

    /// <summary>The hints while the robot waits for a choice of weapon; they pass.</summary>
    public const int ChoiceHints = 7;

    /// <summary>When the game is over.</summary>
    public const int GoOnHint = 8;

    public static void RepeatHelpBar() => SetHelpBar(helpBar);

    /// <summary>
    /// The hints for a way to move: 1 flight, 4 on foot, 2 on the bike, 3 at the buggy's wheel, 5 on the skate, 6 in the turret; -1 the
    /// last of these again.
    /// </summary>
    public static void SetHelpBar(int mode)
    {
        if (mode == -1) mode = movementHelpBar;
        else if (mode < ChoiceHints) movementHelpBar = mode;
        helpBar = mode;
        ReadOnlySpan<(NewHelpBar.BUTTON, string)> hints = mode switch
        {
            1 => [(NewHelpBar.BUTTON.ALL, ":move"), (NewHelpBar.BUTTON.A, ":fire"), (NewHelpBar.BUTTON.B, ":lock"), (NewHelpBar.BUTTON.X, ":super-weapon")],
            4 => [(NewHelpBar.BUTTON.ALL, ":move"), (NewHelpBar.BUTTON.A, ":punch/fire"), (NewHelpBar.BUTTON.B, ":lock"), (NewHelpBar.BUTTON.X, ":super-weapon")],
            2 => [(NewHelpBar.BUTTON.LEFT_RIGHT, ":move"), (NewHelpBar.BUTTON.A, ":drift attack"), (NewHelpBar.BUTTON.B, ":jump")],
            3 => [(NewHelpBar.BUTTON.ALL, ":move"), (NewHelpBar.BUTTON.A, ":fire"), (NewHelpBar.BUTTON.B, ":jump")],
            5 => [(NewHelpBar.BUTTON.LEFT_RIGHT, ":move"), (NewHelpBar.BUTTON.A, ":fire"), (NewHelpBar.BUTTON.B, ":lock")],
            6 => [(NewHelpBar.BUTTON.ALL, ":move"), (NewHelpBar.BUTTON.A, ":fire")],
            ChoiceHints when !HasSuperWeapon => [(NewHelpBar.BUTTON.A, ":back")],
            ChoiceHints => [(NewHelpBar.BUTTON.LEFT_RIGHT, ":choose"), (NewHelpBar.BUTTON.A, ":select")],
            GoOnHint => [(NewHelpBar.BUTTON.A, ":next")],
            _ => [],
        };
        if (hints.IsEmpty) return;
        Tvk2NewHelpBar.stop();
        foreach (var (button, text) in hints) Tvk2NewHelpBar.add(button, text);
        Tvk2NewHelpBar.start(7, 170);
        // In slow motion it would be there when the choice is over.
        if (mode >= ChoiceHints) Tvk2NewHelpBar.AlphaFade = 1;
    }
}
