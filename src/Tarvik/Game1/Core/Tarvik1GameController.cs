using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The one component that runs game one's scene. It holds what all of game one shares, and leads from phase to phase:
/// each has an init, an update and a free routine, with fades to black between them.
/// </summary>
public sealed partial class Tarvik1GameController : Component
{
    public enum PHASE_GAME
    {
        PHASE_boot = 0,
        PHASE_intro = 1,
        PHASE_title = 2,
        PHASE_option = 3,
        PHASE_select = 4,
        PHASE_show_level = 5,
        PHASE_play = 6,
        PHASE_tuto1 = 7,
        PHASE_tuto2 = 8,
        PHASE_statrank = 9,
        PHASE_shop = 10,
        PHASE_epilogue = 11,
        PHASE_name = 12,
        PHASE_show_entry = 13,
        PHASE_highscore = 14,
        PHASE_end = 15,
    }

    public enum MUSIC
    {
        MUSIC_none = 0,
        MUSIC_city = 1,
        MUSIC_canyon = 2,
        MUSIC_robot = 3,
        MUSIC_boss = 4,
        MUSIC_continue = 5,
        MUSIC_forest = 6,
        MUSIC_gameover = 7,
        MUSIC_opening = 8,
        MUSIC_title = 9,
        MUSIC_sanctuary = 10,
        MUSIC_name = 11,
        MUSIC_canyon2 = 12,
        MUSIC_final = 13,
        MUSIC_intro = 14,
        MUSIC_yes1 = 15,
        MUSIC_yes2 = 16,
        MUSIC_yes3 = 17,
    }

    /// <summary>Object layers.</summary>
    public enum LAYER
    {
        WATER = 4,
        SPRITE2D = 8,
        SPRITE3D = 9,
        ENEMY = 10,
        HEROS = 11,
        ENEMY_OFFENSIF = 12,
        HEROS_OFFENSIF = 13,
        LEVEL_OBJ = 14,
        ENEMY_AND_ENENY_OFFENSIF = 15,
        SKYBOX = 16,
        ENEMY_GROUND = 17,
        OFFSENSIVE_ALL = 18,
        LEVEL_OBJNoLight = 19,
        NOBOSSDAMAGE = 20,
    }

    /// <summary>The same layers as bits.</summary>
    public enum LAYERMASK
    {
        WATER = 1 << 4,
        SPRITE2D = 1 << 8,
        SPRITE3D = 1 << 9,
        ENEMY = 1 << 10,
        HEROS = 1 << 11,
        ENEMY_OFFENSIF = 1 << 12,
        HEROS_OFFENSIF = 1 << 13,
        LEVEL_OBJ = 1 << 14,
        ENEMY_AND_ENENY_OFFENSIF = 1 << 15,
        SKYBOX = 1 << 16,
        ENEMY_GROUND = 1 << 17,
        OFFSENSIVE_ALL = 1 << 18,
        LEVEL_OBJNoLight = 1 << 19,
        NOBOSSDAMAGE = 1 << 20,
        ALL = int.MaxValue,
    }

    /// <summary>0 the phase's init is due, 1 it has not reported done, 2 the phase runs.</summary>
    public ushort TypePhaseGame;

    /// <summary>The living controller: the way to the scene's clips, shaders and templates.</summary>
    public static Tarvik1GameController GCO = null!;

    public static bool AndroidTV;
    public static float AndroidTVOverscan = 1;
    public static float AndroidTVOverscanOffsetPixelX;
    public static float AndroidTVOverscanOffsetPixelY;

    /// <summary>The ambient light that the scene brought along.</summary>
    public static Color OriginalAmbient;
    public static bool InitPhaseGameDone;

    /// <summary>Set to end the phase, together with a positive <see cref="SpeedFade"/>.</summary>
    public static bool WantExit;
    public static bool QuittedGame;

    /// <summary>Black over everything; only its alpha changes.</summary>
    public static Color ColorFade = Color.Clear;

    /// <summary>Alpha a second: negative fades in, positive out.</summary>
    public static float SpeedFade;
    public static Color ColorPauseFade = Color.Clear;

    /// <summary>Frames and seconds since the phase began.</summary>
    public static int VblCounter_Display;
    public static float VblCounterFloat;
    public static float DeltaTimeFloat;
    public static float DeltaTimeFloatReal;

    /// <summary>Buttons that count in this frame.</summary>
    public static uint Joy;

    /// <summary>Buttons that count again only after their release.</summary>
    public static uint JoyRebond;
    public static PHASE_GAME? overridePhase;

    public static SceneObject TheCamera = null!;
    public static SceneObject TheCamera2D = null!;

    public static event Action<PHASE_GAME>? OnPhaseChange;

    private static PHASE_GAME thePhaseGame = PHASE_GAME.PHASE_boot;

    public static PHASE_GAME ThePhaseGame
    {
        get => thePhaseGame;
        private set
        {
            thePhaseGame = value;
            OnPhaseChange?.Invoke(value);
        }
    }

    public static void ApplyGraphicMode()
    {
    }
}
