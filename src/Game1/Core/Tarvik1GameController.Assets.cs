/*
 * Holds the assets of game one as public fields on the controller, which the rest of the game
 * reaches through the static GCO. Clips, textures, font and light start as null and level data as
 * empty arrays, while shaders and template names carry usable defaults. The music clips must be
 * assigned before Awake, because InstallSound copies them into the track table there. The button
 * texture and the font are read in Start, when the hint bar's renderer is made. A field that is
 * changed after that does not reach what was built from it.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the scene hands to its controller: clips, shaders, templates, textures and the data of the levels.</summary>
public sealed partial class Tarvik1GameController
{
    // ---------- music ----------

    public AudioClip MUSIC_city = null!;
    /// <summary>
    /// The order of these fields means nothing to the player: forest stands second here, but
    /// MUSIC_forest is 6 and its row is at index 6 of ListTracks. A new track needs a field here, a
    /// value in MUSIC and a row at exactly that index.
    /// </summary>
    public AudioClip MUSIC_forest = null!;
    public AudioClip MUSIC_sanctuary = null!;
    public AudioClip MUSIC_canyon = null!;
    /// <summary>
    /// A track of its own, not a variant that canyon falls back on: canyon plays as number 2, this
    /// one as number 12.
    /// </summary>
    public AudioClip MUSIC_canyon2 = null!;
    public AudioClip MUSIC_final = null!;
    public AudioClip MUSIC_robot = null!;
    public AudioClip MUSIC_boss = null!;
    public AudioClip MUSIC_continue = null!;
    public AudioClip MUSIC_gameover = null!;
    public AudioClip MUSIC_opening = null!;
    public AudioClip MUSIC_title = null!;
    public AudioClip MUSIC_name = null!;
    /// <summary>
    /// ListTracks gives this clip a third value, 0.8, which the other rows leave at its default.
    /// The value belongs to the row, so another clip put in this field inherits it.
    /// </summary>
    public AudioClip MUSIC_intro = null!;
    /// <summary>
    /// The three yes tracks take numbers 15 to 17, the end of the table. A further track goes after
    /// them as 18, so that the existing numbers keep their meaning.
    /// </summary>
    public AudioClip MUSIC_yes1 = null!;
    public AudioClip MUSIC_yes2 = null!;
    public AudioClip MUSIC_yes3 = null!;

    // ---------- effects and voices ----------

    public AudioClip SAMPLE_laser2 = null!;
    /// <summary>
    /// Effects and voices have no table and no numbers. Callers hand the clip itself to
    /// PlayComment, PlayBonus, PlayExtra2D or PlayExtra3D, so a clip can be added or moved here
    /// without touching the sound routines.
    /// </summary>
    public AudioClip SAMPLE_laser52 = null!;
    public AudioClip SAMPLE_explode1 = null!;
    public AudioClip SAMPLE_explode2 = null!;
    public AudioClip BallBursts = null!;
    public AudioClip SAMPLE_ground = null!;
    public AudioClip SAMPLE_manette1 = null!;
    public AudioClip SAMPLE_thrust1 = null!;
    public AudioClip SAMPLE_esquive = null!;
    public AudioClip SAMPLE_impact = null!;
    public AudioClip SAMPLE_chocboss = null!;
    public AudioClip SAMPLE_crac = null!;
    public AudioClip SAMPLE_missileA = null!;
    public AudioClip SAMPLE_missileB = null!;
    public AudioClip SAMPLE_enemyar = null!;
    public AudioClip SAMPLE_targtok = null!;
    public AudioClip SAMPLE_ping = null!;
    public AudioClip SAMPLE_glissand = null!;
    public AudioClip SAMPLE_good = null!;
    public AudioClip SAMPLE_fantastic = null!;
    public AudioClip SAMPLE_awesome = null!;
    public AudioClip SAMPLE_terrific = null!;
    public AudioClip SAMPLE_go = null!;
    public AudioClip SAMPLE_insert_coin = null!;
    public AudioClip SAMPLE_select_character = null!;
    public AudioClip SAMPLE_Tarvik = null!;
    public AudioClip SAMPLE_shield = null!;
    public AudioClip SAMPLE_ilvena = null!;
    public AudioClip SAMPLE_doravin = null!;
    public AudioClip SAMPLE_ortheon = null!;
    public AudioClip SAMPLE_fight = null!;
    public AudioClip SAMPLE_prepare_to_battle = null!;
    public AudioClip SAMPLE_versus = null!;
    public AudioClip SAMPLE_velkaran = null!;
    public AudioClip SAMPLE_drag1 = null!;
    public AudioClip SAMPLE_drag2 = null!;
    public AudioClip SAMPLE_drag3 = null!;
    public AudioClip SAMPLE_drag4 = null!;
    /// <summary>
    /// Velkaran, Sunva, Grelmot, Pawlen and Rostiva each have a Call, a Groan and a Pain. Each of
    /// the five also has a SAMPLE_ field of the same name, such as SAMPLE_velkaran, which is
    /// separate: assigning one leaves the others as they are.
    /// </summary>
    public AudioClip VelkaranCall = null!;
    public AudioClip VelkaranGroan = null!;
    public AudioClip VelkaranPain = null!;
    public AudioClip SunvaCall = null!;
    public AudioClip SunvaGroan = null!;
    public AudioClip SunvaPain = null!;
    public AudioClip GrelmotCall = null!;
    public AudioClip GrelmotGroan = null!;
    public AudioClip GrelmotPain = null!;
    public AudioClip PawlenCall = null!;
    public AudioClip PawlenGroan = null!;
    public AudioClip PawlenPain = null!;
    public AudioClip RostivaCall = null!;
    public AudioClip RostivaGroan = null!;
    public AudioClip RostivaPain = null!;
    public AudioClip SAMPLE_pforme1 = null!;
    public AudioClip SAMPLE_pforme1L = null!;
    public AudioClip SAMPLE_pforme2 = null!;
    public AudioClip SAMPLE_continue = null!;
    public AudioClip SAMPLE_9 = null!;
    public AudioClip SAMPLE_8 = null!;
    public AudioClip SAMPLE_7 = null!;
    public AudioClip SAMPLE_6 = null!;
    public AudioClip SAMPLE_5 = null!;
    public AudioClip SAMPLE_4 = null!;
    public AudioClip SAMPLE_3 = null!;
    public AudioClip SAMPLE_2 = null!;
    public AudioClip SAMPLE_1 = null!;
    public AudioClip SAMPLE_gameover = null!;
    public AudioClip SAMPLE_assault = null!;
    public AudioClip SAMPLE_curmove = null!;
    public AudioClip SAMPLE_decide = null!;
    public AudioClip SAMPLE_banzai3 = null!;
    public AudioClip SAMPLE_sunva = null!;
    public AudioClip SAMPLE_grelmot = null!;
    public AudioClip SAMPLE_pawlen = null!;
    public AudioClip SAMPLE_hurry = null!;
    public AudioClip SAMPLE_timeout = null!;
    public AudioClip SAMPLE_power = null!;
    public AudioClip SAMPLE_shieldx = null!;
    public AudioClip SAMPLE_door_electric = null!;
    public AudioClip SAMPLE_rostiva = null!;
    public AudioClip SAMPLE_excellent = null!;
    public AudioClip SAMPLE_groovy = null!;
    public AudioClip SAMPLE_rockin = null!;
    public AudioClip SAMPLE_bang = null!;
    public AudioClip SAMPLE_booster = null!;
    public AudioClip SAMPLE_fouit = null!;
    public AudioClip SAMPLE_get_bonus = null!;
    public AudioClip SAMPLE_gotcha = null!;
    public AudioClip SAMPLE_glass = null!;

    // ---------- textures ----------

    public Texture interfacetex0 = null!;
    public Texture interfacetex1 = null!;
    public Texture interfacetex2 = null!;
    /// <summary>
    /// PreInstallSpriteHelpFont passes this on together with TheFont0, so both must be in place
    /// when Start runs.
    /// </summary>
    public Texture buttontex0 = null!;
    public Texture tvk1Effecttex0 = null!;
    public Texture tvk1Onscreentex0 = null!;

    // ---------- shaders and light ----------

    public Shader BlendingNone_shader = Shader.SpriteNone;
    /// <summary>
    /// The shader fields take the engine's own shaders as defaults, so they work even if the scene
    /// assigns nothing. They are instance fields all the same and need a living controller.
    /// </summary>
    public Shader BlendingAdditive_shader = Shader.SpriteAdditive;
    public Shader BlendingSubstractive_shader = Shader.SpriteSubtractive;
    public Shader BlendingAlpha_shader = Shader.SpriteAlpha;
    public Shader BlendingNoTextureAdditive_shader = Shader.BoxAdditive;
    public Shader BlendingNoTextureAlpha_shader = Shader.BoxAlpha;
    public Shader FlatColor_shader = Shader.FlatColor;
    public Shader FlatColorAdd_shader = Shader.FlatColorAdd;
    public Shader Tvk1TrackColor_shader = Shader.TrackColor;
    public Shader FontBlendingAlpha_shader = Shader.FontAlpha;
    /// <summary>
    /// Unlike the shaders above, the font and the light have no default and stay null until they
    /// are assigned.
    /// </summary>
    public ScreenFont TheFont0 = null!;
    public Light MainLight = null!;

    // ---------- templates, by the names under which they are registered ----------

    public string AudioSourcePrefab = "AudioSourcePrefab";
    /// <summary>
    /// These strings are keys, not objects. The spelling is part of the key, here without a final t
    /// in Ligh, and must match the registered name letter by letter. The compiler cannot notice a
    /// mismatch.
    /// </summary>
    public string Tvk1RayLighPrefab = "Tvk1RayLighPrefab";
    public string Tvk1LaserPrefab = "Tvk1LaserPrefab";
    public string Tvk1DynLightPrefab = "Tvk1DynLightPrefab";
    public string Tvk1MissilePrefab = "Tvk1MissilePrefab";
    public string Tvk1BombPrefab = "Tvk1BombPrefab";
    public string Tvk1BonusBoosterPrefab = "Tvk1BonusBoosterPrefab";
    public string Tvk1BonusEnergyPrefab = "Tvk1BonusEnergyPrefab";
    public string Tvk1BonusGoldPrefab = "Tvk1BonusGoldPrefab";
    public string Tvk1BonusLockPrefab = "Tvk1BonusLockPrefab";
    public string Tvk1BonusShieldPrefab = "Tvk1BonusShieldPrefab";
    public string Tvk1BonusPowerUpPrefab = "Tvk1BonusPowerUpPrefab";
    public string Tvk1BonusDolarPrefab = "Tvk1BonusDolarPrefab";

    // ---------- data: each level's rail, ground and scenery spheres, and the skeleton animations ----------

    public byte[] Level1_pth = [];
    /// <summary>
    /// In the order of the heading, pth is the rail, zon the ground and sph the scenery spheres. An
    /// unassigned field is an empty array, so a reader meets length 0 rather than null.
    /// </summary>
    public byte[] Level1_zon = [];
    public byte[] Level1_sph = [];
    public byte[] Level2_pth = [];
    public byte[] Level2_zon = [];
    public byte[] Level2_sph = [];
    public byte[] Level3_pth = [];
    public byte[] Level3_zon = [];
    public byte[] Level3_sph = [];
    public byte[] Level4_pth = [];
    public byte[] Level4_zon = [];
    public byte[] Level4_sph = [];
    public byte[] Level5_pth = [];
    public byte[] Level5_zon = [];
    public byte[] Level5_sph = [];
    /// <summary>
    /// Another level takes more than three further fields: LastLevel decides at which J_Level the
    /// game goes to its end, and the choices after the statistics and the epilogue depend on it.
    /// </summary>
    public byte[] Level6_pth = [];
    public byte[] Level6_zon = [];
    public byte[] Level6_sph = [];
    public byte[] Heros_ani = [];
    public byte[] Boss1_ani = [];
    public byte[] Boss2_ani = [];
    public byte[] Boss3_ani = [];
    public byte[] Boss4_ani = [];
    /// <summary>
    /// The numbers jump from 4 to 6, so they cannot be used as a running index over the boss
    /// animations.
    /// </summary>
    public byte[] Boss6_ani = [];
}
