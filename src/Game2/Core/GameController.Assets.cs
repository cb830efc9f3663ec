/*
 * Gives the controller its table of content references, with no logic of its own. The clips,
 * textures and font start as null and the scene has to fill them before anything plays or draws
 * them, since no check is made here. The course data start as empty arrays, while template names
 * and shaders have usable values from construction on. The fields belong to the instance:
 * BlinkLight, an instance method, reads SOUND_electro directly, whereas the static StepThunder has
 * to go through GCO to reach SOUND_explo.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the scene hands to its controller: clips, named after the content that they hold, and shaders.</summary>
public sealed partial class GameController
{
    // ---------- music ----------

    public AudioClip MusicLevel0 = null!;
    /// <summary>
    /// The null! only quiets the compiler's null check. At run time the field is null until the
    /// scene assigns it, so an entry left out shows up only when it is first used.
    /// </summary>
    public AudioClip MusicTitle = null!;
    public AudioClip MusicLevel1 = null!;
    public AudioClip MusicLevel2 = null!;
    public AudioClip MusicLevel3 = null!;
    /// <summary>
    /// Level 2 has this second clip beside MusicLevel2, so music and levels do not pair off one to
    /// one. As these are separate fields and not an array, a level number cannot index them; code
    /// that picks by number has to name each field.
    /// </summary>
    public AudioClip MusicLevel2Battle = null!;
    public AudioClip MusicLevel4 = null!;
    public AudioClip MusicLevel5 = null!;
    public AudioClip MusicBoss = null!;
    public AudioClip MusicIntro = null!;
    public AudioClip MusicGameOver = null!;
    public AudioClip MusicStat = null!;
    public AudioClip MusicCredit = null!;
    public AudioClip MusicVictory = null!;

    // ---------- narration ----------

    public AudioClip IntroVoice1 = null!;
    public AudioClip IntroVoice2 = null!;
    public AudioClip IntroVoice3 = null!;
    public AudioClip IntroVoice4 = null!;
    public AudioClip IntroVoice5 = null!;
    /// <summary>
    /// A second set of five, parallel to IntroVoice1 to IntroVoice5. Whoever adds or drops a part
    /// in one set has to keep the other in step, because nothing here ties the two together.
    /// </summary>
    public AudioClip IntroVoice1j = null!;
    public AudioClip IntroVoice2j = null!;
    public AudioClip IntroVoice3j = null!;
    public AudioClip IntroVoice4j = null!;
    public AudioClip IntroVoice5j = null!;

    // ---------- effects and voices ----------

    public AudioClip SOUND_getready = null!;
    public AudioClip SOUND_syscheck = null!;
    public AudioClip SOUND_fight = null!;
    public AudioClip SOUND_booster = null!;
    public AudioClip SOUND_almostdone = null!;
    public AudioClip SOUND_awesome = null!;
    public AudioClip SOUND_good = null!;
    public AudioClip SOUND_terrific = null!;
    public AudioClip SOUND_rockin = null!;
    public AudioClip SOUND_fantastic = null!;
    public AudioClip SOUND_gameover = null!;
    public AudioClip SOUND_good_shot = null!;
    public AudioClip SOUND_hurry_up = null!;
    public AudioClip SOUND_mission_complete = null!;
    public AudioClip SOUND_ohno = null!;
    public AudioClip SOUND_payforthis = null!;
    public AudioClip SOUND_watch_out = null!;
    public AudioClip SOUND_bullet = null!;
    public AudioClip SOUND_bullet_enemy = null!;
    public AudioClip SOUND_lock = null!;
    public AudioClip SOUND_missile = null!;
    public AudioClip SOUND_shield_enemy = null!;
    public AudioClip SOUND_shield_hero = null!;
    public AudioClip SOUND_powerup = null!;
    public AudioClip SOUND_get_bonus = null!;
    public AudioClip SOUND_choc = null!;
    public AudioClip SOUND_flip = null!;
    /// <summary>
    /// StepThunder plays this one for its thunderclap too, so another clip here also changes the
    /// weather of a level.
    /// </summary>
    public AudioClip SOUND_explo = null!;
    public AudioClip SOUND_get_bonus2 = null!;
    public AudioClip SOUND_button = null!;
    public AudioClip SOUND_go = null!;
    public AudioClip SOUND_fouit = null!;
    public AudioClip SOUND_choc1 = null!;
    public AudioClip SOUND_choc2 = null!;
    public AudioClip SOUND_choc3 = null!;
    public AudioClip SOUND_choc4 = null!;
    public AudioClip SOUND_hu1 = null!;
    public AudioClip SOUND_hu2 = null!;
    public AudioClip SOUND_hu3 = null!;
    public AudioClip SOUND_glass = null!;
    public AudioClip SOUND_humandead = null!;
    public AudioClip SOUND_monsterdead = null!;
    public AudioClip SOUND_monsterdead2 = null!;
    public AudioClip SOUND_laser_shoot = null!;
    public AudioClip SOUND_warningmissile = null!;
    public AudioClip SOUND_passing = null!;
    public AudioClip SOUND_door = null!;
    /// <summary>
    /// BlinkLight plays this at a random point 10 units from the camera, if OnSphere gives unit
    /// vectors, at the moment when the failing lamp first goes out. The short flickers that follow
    /// are silent.
    /// </summary>
    public AudioClip SOUND_electro = null!;
    public AudioClip SOUND_tavreVSquelo = null!;
    public AudioClip SOUND_tavreVSsevra = null!;
    public AudioClip SOUND_tavreVSulvanir = null!;
    public AudioClip SOUND_tavreVSberunt = null!;
    public AudioClip SOUND_tavreVSivadrel = null!;
    public AudioClip SOUND_loop20 = null!;
    public AudioClip SOUND_engine = null!;
    public AudioClip SOUND_turbine = null!;
    public AudioClip SOUND_slide = null!;
    public AudioClip SOUND_helico = null!;
    public AudioClip SOUND_monsterpresence = null!;
    public AudioClip SOUND_robotpresence = null!;
    public AudioClip SOUND_fouit2 = null!;
    public AudioClip SOUND_gotcha = null!;
    public AudioClip SOUND_wind = null!;
    public AudioClip SOUND_rlaunch = null!;
    public AudioClip SOUND_coin = null!;

    // What breaks is heard beside its blast.
    public AudioClip BulletBursts = null!;
    /// <summary>
    /// These four are meant to sound together with an explosion, not in place of it, so a clip that
    /// already holds a full blast would double it.
    /// </summary>
    public AudioClip StoneBreaks = null!;
    public AudioClip WoodBreaks = null!;
    public AudioClip SnowBreaks = null!;

    // ---------- textures ----------

    public Texture interfacetex0 = null!;
    public Texture interfacetex1 = null!;
    public Texture interfacetex2 = null!;
    public Texture effectstex0 = null!;
    public Texture buttontex0 = null!;
    public Texture RadarScr = null!;
    /// <summary>
    /// A ScreenFont and not a plain Texture, but it starts as null like the textures above and
    /// needs the same assignment before any text is drawn with it.
    /// </summary>
    public ScreenFont TheFont0 = null!;

    // ---------- the courses ----------

    public Texture planetlevel0 = null!;
    /// <summary>
    /// An empty array instead of null: a course that was not handed over has Length 0, and a loop
    /// over it runs no rounds instead of throwing. Whoever reads a course must therefore test the
    /// length, as a null test would not notice that it is missing. The numbers 0 to 5 match those
    /// of MusicLevel0 to MusicLevel5.
    /// </summary>
    public byte[] pathLevel0 = [];
    public byte[] pathLevel1 = [];
    public byte[] pathLevel2 = [];
    public byte[] pathLevel3 = [];
    public byte[] pathLevel4 = [];
    public byte[] pathLevel5 = [];

    // ---------- templates, by the names under which they are registered ----------

    public string AudioSourcePrefab = "AudioSourcePrefab";
    /// <summary>
    /// The text is the key, not the field's name. Renaming the field alone leaves the lookup
    /// intact, but changing the text without changing the registration breaks it, and the compiler
    /// notices neither a typing error nor a missing template. The fields are writable, so a scene
    /// can point one of them at another registered template.
    /// </summary>
    public string RaylightPrefab = "RaylightPrefab";
    public string MissilePrefab = "MissilePrefab";
    public string MissileEnemyPrefab = "MissileEnemyPrefab";
    public string BulletWeapon0Prefab = "BulletWeapon0Prefab";
    public string BulletRedPrefab = "BulletRedPrefab";
    public string BonusGoldPrefab = "BonusGoldPrefab";
    public string BonusLifePrefab = "BonusLifePrefab";
    public string BonusLockPrefab = "BonusLockPrefab";
    public string BonusShieldPrefab = "BonusShieldPrefab";
    public string BonusPowerPrefab = "BonusPowerPrefab";
    public string PlasmaGunPrefab = "PlasmaGunPrefab";
    public string BonusPlasmaGunPrefab = "BonusPlasmaGunPrefab";
    public string VirtualCollisionPrefab = "VirtualCollisionPrefab";
    public string ShieldEnemyPrefab = "ShieldEnemyPrefab";
    public string ShieldEnemyGroundPrefab = "ShieldEnemyGroundPrefab";
    public string DynLightPrefab = "DynLightPrefab";
    public string Explosion1Prefab = "Explosion1Prefab";
    public string Explosion2Prefab = "Explosion2Prefab";
    public string Explosion3Prefab = "Explosion3Prefab";
    public string Explosion2BigPrefab = "Explosion2BigPrefab";
    public string Explosion4Prefab = "Explosion4Prefab";
    public string HeatWavePrefab = "HeatWavePrefab";
    public string StargatePrefab = "StargatePrefab";
    public string RayStrikePrefab = "RayStrikePrefab";
    public string ShieldherosPrefab = "ShieldherosPrefab";
    public string GroundVortexPrefab = "GroundVortexPrefab";
    public string HeroCannonPrefab = "HeroCannonPrefab";
    public string GroundGatePrefab = "GroundGatePrefab";

    // ---------- shaders ----------

    public Shader FontBlendingAlpha_shader = Shader.FontAlpha;
    /// <summary>
    /// The initializer reads the Shader member once, when the controller is constructed. A value
    /// assigned to the field afterwards replaces it for this controller only and leaves the Shader
    /// member as it was.
    /// </summary>
    public Shader DiffuseColor_shader = Shader.DiffuseColor;
    public Shader DiffuseColorAdd_shader = Shader.DiffuseColorAdd;
    public Shader FlatColor_shader = Shader.FlatColor;
    public Shader FlatColorAdd_shader = Shader.FlatColorAdd;
    public Shader LitedBumped_shader = Shader.LitedBumped;
    public Shader LitedBumpedSpecular_shader = Shader.LitedBumpedSpecular;
    public Shader LitedDiffuse_shader = Shader.LitedDiffuse;
    public Shader LitedDiffuseColor_shader = Shader.LitedDiffuseColor;
    public Shader LitedDiffuseColorBlend_shader = Shader.LitedDiffuseColorBlend;
    public Shader LitedBumpedSpecularReflect_shader = Shader.LitedBumpedSpecularReflect;
    public Shader BossBSRImpact_shader = Shader.BossBSRImpact;
    public Shader BossBSImpact_shader = Shader.BossBSImpact;
    public Shader BossLDImpact_shader = Shader.BossLDImpact;
    public Shader LitedDiffuseReflect_shader = Shader.LitedDiffuseReflect;
    public Shader LitedDiffuseReflectColor_shader = Shader.LitedDiffuseReflectColor;
    public Shader LitedDiffuseGlow_shader = Shader.LitedDiffuseGlow;
    public Shader LitedDiffuseSpecular_shader = Shader.LitedDiffuseSpecular;
    /// <summary>
    /// The field and the Shader member differ in name here and in the next line, as with
    /// FontBlendingAlpha_shader and FontAlpha. A search for BoxAlpha alone therefore misses the
    /// code that uses it through this field.
    /// </summary>
    public Shader BlendingNoTextureAlpha_shader = Shader.BoxAlpha;
    public Shader BlendingNoTextureAdditive_shader = Shader.BoxAdditive;
}
