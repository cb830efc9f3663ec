/*
 * Keeps a table with one entry per kind of ground enemy and turns the matching entry into the live
 * settings of a single enemy. TakeKind looks up TheType in Kinds, sets wrap mode and speed on the
 * model's clips, and resolves bone names to scene objects, so that the code for states and
 * movement can use kind, TheGun, TheBoneKicks and FootStep without searching. TheType and
 * Introduction have to be set before it runs, and kind is null until then. A missing entry, clip
 * player or bone ends in a ContentException that names what is lacking.
 */
using Tarvik.Engine;

namespace Tarvik;

// What the ten kinds on foot have: their clips, the bones they strike and shoot with, their manners.
public sealed partial class EnemyGroundScript
{
    private const WrapMode Once = WrapMode.Once;
    private const WrapMode Loop = WrapMode.Loop;
    private const WrapMode PingPong = WrapMode.PingPong;

    /// <summary>
    /// The node that several kinds name as their Foot; StandHeight measures from it how far the
    /// origin lies above the soles.
    /// </summary>
    private const string Soles = "Bip01 Footsteps";

    /// <summary>
    /// TakeKind compares these values with Kind.Type and does not use them as an index, so the
    /// order of the entries in Kinds is free.
    /// </summary>
    public enum TagType
    {
        TROOPER = 0,
        ALIEN = 1,
        QUADRIPOD = 2,
        MECHA = 3,
        DOG = 4,
        MECHA2 = 5,
        LAVATROLL = 6,
        GARGOYLE = 7,
        L3MECHA = 8,
        L3WORM = 9,
    }

    /// <summary>
    /// An entry has exactly one of these, so IsHuman, IsAnimal and IsRobot exclude each other.
    /// Robot also decides HasShield and which sound Thud plays.
    /// </summary>
    private enum Flesh
    {
        Human,
        Animal,
        Robot,
    }

    /// <summary>
    /// One entry of the table. Clips lists the clips whose wrap mode and speed TakeKind sets, so a
    /// clip named in Gait or Acts should be listed here as well; one left out would keep whatever
    /// settings the model gives it. What is not given in an entry's braces keeps the default below.
    /// </summary>
    private sealed record Kind(
        TagType Type, Flesh Body, int PresentationSpr, Gait Gait, Acts Acts, params (string Clip, WrapMode Wrap, float Speed)[] Clips)
    {
        /// <summary>Heights of the presentation's camera and of what it looks at, and how far the camera stands off.</summary>
        public (float PresentationPosY, float PresentationLookY, float Distance) View { get; init; } = (30, 20, 112);

        /// <summary>Seconds between two thuds of a run; below 0 none.</summary>
        public float SoundRunValue { get; init; } = -1;
        /// <summary>
        /// While this is false, managePresence returns at once and its timer stands still.
        /// </summary>
        public bool HasSoundPresence { get; init; }

        /// <summary>The bone that says where its soles are.</summary>
        public string? Foot { get; init; }
        /// <summary>
        /// Entry i is resolved into TheGun[i], so the list must not be longer than TheGun. In the
        /// table a kind has either Guns or Hands; the list that stays empty leaves its target array
        /// untouched.
        /// </summary>
        public string[] Guns { get; init; } = [];
        /// <summary>
        /// Entry i becomes TheBoneKicks[i]. DOG and L3WORM name the same bone twice, so that both
        /// places are filled although a single limb strikes.
        /// </summary>
        public string[] Hands { get; init; } = [];

        /// <summary>For each attack the hand that strikes, or 2 for both in turn.</summary>
        public int[] KickBonesType { get; init; } = [0, 0];
        public float KickBonesDelay { get; init; } = 1;

        /// <summary>How much of the clip a strike lasts.</summary>
        public float StrikeShare { get; init; } = 1;

        /// <summary>Begins one of its two attacks, which takes that long to come; chance has chosen whether it is the first.</summary>
        public Action<EnemyGroundScript, float, bool> Attack { get; init; } = static (e, wait, _) => e.choisi_etat_kick(wait, 0.1f);
        /// <summary>
        /// Set by the five kinds that have Guns; those that strike with Hands leave it at its
        /// default.
        /// </summary>
        public Round Shot { get; init; }

        public bool IsHuman => Body == Flesh.Human;

        public bool IsAnimal => Body == Flesh.Animal;

        public bool IsRobot => Body == Flesh.Robot;

        /// <summary>
        /// Follows from the flesh alone, so a new robot entry gets a shield without saying so.
        /// </summary>
        public bool HasShield => IsRobot;
    }

    /// <summary>Degrees from its front, in the order of choice.</summary>
    private static readonly float[] PresentedFrom = [0, 35, -35, 70, -70];

    /// <summary>
    /// The clips for standing and travelling. A kind without a clip of its own for going backwards
    /// or sideways repeats its walk here, as DOG does with "walk". ANIME_flying is null except for
    /// GARGOYLE, and choisi_etat_static and Go use it without a check once an enemy flies.
    /// </summary>
    private sealed record Gait(
        string ANIME_static, string ANIME_static2, string ANIME_marche_avant, string ANIME_marche_arriere, string ANIME_course_avant,
        string ANIME_decalage_gauche, string ANIME_decalage_droit,
        string? ANIME_flying = null);

    /// <summary>
    /// The clips for being thrown, hit, attacking and dying. ANIME_shoot and ANIME_shoot2 also set
    /// the length of a strike, because TakeKind reads their Length; exchanging a clip therefore
    /// changes the timing of the attack too.
    /// </summary>
    private sealed record Acts(
        string ANIME_ejecte, string ANIME_impact, string ANIME_shoot, string ANIME_shoot2, string ANIME_dead1, string ANIME_dead2,
        string? ANIME_reload = null);

    /// <summary>
    /// Shared by all enemies, so nothing may write to an entry at run time. The Attack lambdas are
    /// static and receive the enemy as an argument, which lets one entry serve many enemies at
    /// once.
    /// </summary>
    private static readonly Kind[] Kinds =
    [
        new(TagType.TROOPER, Flesh.Human, 1,
            new("idle", "idle", "walk fw", "walk bw", "run fw", "strafe l", "strafe r"), new("jump", "hit", "shoot", "shoot", "death1", "death2", "reload"),
            ("idle", Loop, 1), ("run fw", Loop, 1.5f), ("walk fw", Loop, 1), ("walk bw", Loop, 1), ("strafe l", Loop, 1), ("strafe r", Loop, 1), ("jump", Once, 1), ("hit", PingPong, 1),
            ("shoot", Once, 1), ("death1", Once, 1), ("death2", Once, 1), ("reload", Once, 1))
        {
            // Both guns sit on the same hand, so either index of TheGun leads to the same bone.
            // The attack ignores the chance flag, as there is one way of shooting.
            Guns = ["Bip01 R Hand", "Bip01 R Hand"],
            Attack = static (e, wait, _) => e.choisi_etat_shoot(wait, 0.1f), Shot = new(8, 0, 256, 0, 0.8f),
        },
        new(TagType.ALIEN, Flesh.Animal, 4,
            new("idle", "idle2", "walk fw", "walk bw", "run fw", "walk fw", "walk fw"), new("jump", "jump", "shoot", "shoot2", "death1", "death2"),
            ("idle", Loop, 1), ("idle2", Loop, 1), ("run fw", Loop, 1), ("walk fw", Loop, 1), ("walk bw", Loop, 1), ("jump", PingPong, 1), ("shoot", PingPong, 2), ("shoot2", PingPong, 2),
            ("death1", Once, 1), ("death2", Once, 1))
        {
            View = (20, 20, 90), Hands = ["Bip01 L Hand", "Bip01 R Hand"], KickBonesType = [0, 2], StrikeShare = 0.5f,
        },
        new(TagType.QUADRIPOD, Flesh.Robot, 3,
            new("idle", "idle2", "walk fw", "walk bw", "run fw", "strafe l", "strafe r"), new("hit2", "hit3", "shoot", "shoot2", "death1", "death2"),
            ("idle", PingPong, 1), ("idle2", PingPong, 1), ("run fw", Loop, 2), ("walk fw", Loop, 1), ("walk bw", Loop, 1), ("strafe l", Loop, 1), ("strafe r", Loop, 1), ("hit2", Once, 1),
            ("hit3", PingPong, 0.5f), ("shoot", Once, 1), ("shoot2", Once, 1), ("death1", Once, 1), ("death2", Once, 1))
        {
            SoundRunValue = 0.5f, Guns = ["Bip01", "Bip01"], Shot = new(8, 10, 256, 0, 0.8f),
            Attack = static (e, wait, first) =>
            {
                // The flag chooses between two different attacks: true gives the laser, false the
                // single shot. Both receive the same wait.
                if (first) e.choisi_etat_laser(wait, 3, 0);
                else e.choisi_etat_shoot(wait, 0.1f);
            },
        },
        new(TagType.MECHA, Flesh.Robot, 2,
            new("shutdown", "shutdown", "walk fw", "walk bw", "run fw", "strafe l", "strafe r"), new("eject", "hit3", "shoot4", "shoot4", "death1", "death2"),
            ("shutdown", PingPong, 0.25f), ("run fw", Loop, 2), ("walk fw", Loop, 2), ("walk bw", Loop, 2), ("strafe l", Loop, 2), ("strafe r", Loop, 2), ("eject", Once, 1),
            ("hit3", PingPong, 1.5f), ("shoot4", Once, 0.5f), ("death1", Once, 1), ("death2", Once, 1))
        {
            SoundRunValue = 0.5f, HasSoundPresence = true, Foot = Soles, Guns = ["gun_left", "gun_right"],
            Attack = static (e, wait, _) => e.choisi_etat_shoot_rafale(wait), Shot = new(3, 0, 300, 1, 0.8f),
        },
        new(TagType.DOG, Flesh.Animal, 8,
            new("idle", "idle", "walk", "walk", "run", "walk", "walk"), new("hit2", "hit1", "shoot1", "shoot2", "death1", "death2"),
            ("idle", Loop, 1), ("run", Loop, 1), ("walk", Loop, 1), ("hit2", Once, 1), ("hit1", PingPong, 1), ("shoot1", PingPong, 2), ("shoot2", PingPong, 2), ("death1", Once, 1), ("death2", Once, 1))
        {
            View = (10, 12, 96), HasSoundPresence = true, Foot = Soles, Hands = ["Bip01 L Hand", "Bip01 L Hand"], StrikeShare = 0.5f,
            Attack = static (e, wait, _) => e.choisi_etat_kick(wait, 0.5f),
        },
        new(TagType.MECHA2, Flesh.Robot, 10,
            new("idle", "walk90R", "walk", "walkB", "run", "strafe2", "strafe1"), new("jump2", "hit1", "shoot3", "shoot2", "death1", "death2"),
            ("idle", Loop, 1), ("walk90R", PingPong, 1), ("run", Loop, 1), ("walk", Loop, 1), ("walkB", Loop, 1), ("strafe2", Loop, 1), ("strafe1", Loop, 1), ("jump2", Once, 1),
            ("hit1", PingPong, 1.5f), ("shoot3", Loop, 1), ("shoot2", Once, 1), ("death1", Once, 1), ("death2", Once, 1))
        {
            SoundRunValue = 0.5f, HasSoundPresence = true, Foot = Soles, Guns = ["Object02", "Object03"], Shot = new(3, 0, 300, 2, 0.8f),
            Attack = static (e, wait, first) =>
            {
                // True gives the burst, false the missile.
                if (first) e.choisi_etat_shoot_rafale2(wait);
                else e.choisi_etat_shoot_missile(wait, 0.1f);
            },
        },
        new(TagType.LAVATROLL, Flesh.Animal, 12,
            new("idle", "idle", "walk", "walk", "run", "walk", "walk"), new("hit", "hit", "shoot1", "shoot2", "death1", "death2"),
            ("idle", Loop, 1), ("run", Loop, 1), ("walk", Loop, 1), ("hit", PingPong, 0.5f), ("shoot1", PingPong, 1), ("shoot2", PingPong, 1), ("death1", Once, 1), ("death2", Once, 1))
        {
            Foot = Soles, Hands = ["Bip01_L_Hand", "Bip01_R_Hand"], KickBonesType = [0, 2], KickBonesDelay = 0.5f,
            Attack = static (e, wait, _) => e.choisi_etat_kick(wait, 0),
        },
        new(TagType.GARGOYLE, Flesh.Animal, 13,
            new("idle", "idle2", "walk", "walk", "run4leg", "walk", "walk", "flyFast"), new("defence", "scare", "shoot3fly", "shoot1", "death1", "death2"),
            ("idle", Loop, 1), ("idle2", Loop, 1), ("run4leg", Loop, 1), ("walk", Loop, 1), ("scare", PingPong, 1), ("shoot3fly", PingPong, 1), ("shoot1", PingPong, 1), ("death1", Once, 1),
            ("death2", Once, 1), ("defence", Once, 1), ("flyFast", Loop, 1))
        {
            SoundRunValue = 0.5f, HasSoundPresence = true, Foot = Soles, Hands = ["Bip01 L Hand", "Bip01 R Hand"], KickBonesType = [2, 2], KickBonesDelay = 0.5f,
        },
        new(TagType.L3MECHA, Flesh.Robot, 15,
            new("idle", "walk90L", "walk", "walkB", "run", "strafeL", "strafeR"), new("jump2", "hit3", "shoot4", "shoot2", "death3", "death2"),
            ("idle", PingPong, 0.25f), ("walk90L", PingPong, 0.25f), ("run", Loop, 2), ("walk", Loop, 2), ("walkB", Loop, 2), ("strafeL", Loop, 2), ("strafeR", Loop, 2), ("jump2", Once, 1),
            ("hit3", PingPong, 1.5f), ("shoot4", Once, 0.5f), ("shoot2", Once, 0.5f), ("death3", Once, 1), ("death2", Once, 1))
        {
            SoundRunValue = 0.5f, HasSoundPresence = true, Foot = Soles, Guns = ["Object05", "Object04"], Shot = new(3, 0, 300, 3, 0.5f),
            Attack = static (e, wait, first) =>
            {
                // True gives the burst, false the laser; QUADRIPOD uses the same laser call with a
                // different last argument.
                if (first) e.choisi_etat_shoot_rafale2(wait);
                else e.choisi_etat_laser(wait, 3, 2);
            },
        },
        new(TagType.L3WORM, Flesh.Animal, 17,
            new("idle", "idle2", "walk", "walk", "walk", "walk", "walk"), new("shoot3", "hit1", "shoot", "shoot2", "death", "death"),
            ("idle", Loop, 0.5f), ("idle2", Loop, 0.5f), ("walk", Loop, 0.5f), ("shoot3", Once, 1), ("hit1", PingPong, 1), ("shoot", PingPong, 1), ("shoot2", PingPong, 1), ("death", Once, 1))
        {
            View = (20, 20, 165), Foot = "bone01", Hands = ["bone14", "bone14"], KickBonesType = [0, 1],
        },
    ];

    // Set where the template is built.
    public TagType TheType;

    // As its Walker has them.
    public int? Introduction;
    public int Points;

    /// <summary>Of the place that is aimed at, from the object's origin.</summary>
    public float TargetOffsetZ, TargetOffsetY;
    public float TargetPriority = 0.5f;
    public float TargetScale = 2;

    /// <summary>Units a second by which a blow lifts it, flames lift it, and both throw it back.</summary>
    public float ForceEjecteGravityKick = 128, ForceEjecteGravityFlamme = 256, ForceEjecteZ = 200;

    /// <summary>How far from the robot it looks for a place to fight from.</summary>
    public float RangeAttackNear = 50, RangeAttackFar = 100;
    /// <summary>
    /// The values come in pairs, one for each of the two attacks, like KickBonesType and
    /// KickBonesDuree.
    /// </summary>
    public int KickAttackRadius1 = 15, KickAttackRadius2 = 15;
    public int KickAttackSound1 = -1, KickAttackSound2 = -1;
    public int ForceKick1 = 8, ForceKick2 = 8;
    /// <summary>
    /// Units a second. The run eases towards 0.75 * SpeedRun, which is 150 with the default.
    /// SpeedWalk also serves manage_deplacement as a distance: with 20, the way left along an axis
    /// must exceed 20 units before a walk or sidestep begins.
    /// </summary>
    public float SpeedRun = 200, SpeedWalk = 20, SpeedDecal = 20;
    public int StartLife = 30;

    /// <summary>Stands at right angles to the slope.</summary>
    public bool UseNormalTerrain;

    /// <summary>Added to the pitch of its cries.</summary>
    public float SoundPITCH;

    /// <summary>May travel below the ground.</summary>
    public bool CanTeleport;

    /// <summary>How quickly it gives way to what it touches.</summary>
    public float CoefDifficileABouger = 50;
    /// <summary>
    /// Set this only for a kind whose Gait names ANIME_flying, since choisi_etat_static then takes
    /// off about half the times it is called, unless a presentation is due.
    /// </summary>
    public bool CanFly;

    /// <summary>Of its origin above the ground.</summary>
    public float GuardBaseY;

    /// <summary>
    /// Null until TakeKind has run; the states, the movement and the sounds read it without a
    /// check.
    /// </summary>
    private Kind kind = null!;
    /// <summary>
    /// The picture and name shown at the presentation, and the index into
    /// GameController.NmiPresentation. A negative value means that there is nothing to present.
    /// </summary>
    private int PresentationSpr;

    /// <summary>
    /// The sign is tested first, so a negative number never reaches the array as an index.
    /// </summary>
    private bool IsKnown => PresentationSpr < 0 || GameController.NmiPresentation[PresentationSpr];

    /// <summary>
    /// Run this once TheType and Introduction are set and the model is in place, and before any
    /// state is chosen. The steps build on each other: the clip lengths at the end need both kind
    /// and anime.
    /// </summary>
    private void TakeKind()
    {
        kind = Array.Find(Kinds, k => k.Type == TheType)
            ?? throw new ContentException($"EnemyGroundScript.Kinds.cs has no entry for {TheType}.");
        anime = Object.GetComponentInChildren<ClipPlayer>()
            ?? throw new ContentException($"The model \"{Object.Name}\" has no clips.");
        // The settings go to this model's clip states, which keep them for later fades; the code
        // that starts a clip need not repeat them.
        foreach (var (clip, wrap, speed) in kind.Clips)
        {
            anime.Require(clip);
            var state = anime[clip]!;
            (state.Wrap, state.Speed) = (wrap, speed);
        }
        // Only null falls back to the kind's own number. An Introduction of -1 is kept and
        // switches the presentation off.
        PresentationSpr = Introduction ?? kind.PresentationSpr;
        for (int i = 0; i < kind.Guns.Length; i++) TheGun[i] = Need(kind.Guns[i]);
        for (int i = 0; i < kind.Hands.Length; i++) TheBoneKicks[i] = Need(kind.Hands[i]);
        // A kind without a Foot leaves FootStep null, and StandHeight is then GuardBaseY alone.
        FootStep = kind.Foot == null ? null : Need(kind.Foot);
        // A share of the clip's length: with StrikeShare 0.5 a length of 1.2 gives 0.6. The
        // playing speed is no part of the product; ALIEN and DOG, whose attack clips run at speed
        // 2, set the share to 0.5.
        KickBonesDuree[0] = kind.StrikeShare * anime[kind.Acts.ANIME_shoot]!.Length;
        KickBonesDuree[1] = kind.StrikeShare * anime[kind.Acts.ANIME_shoot2]!.Length;
    }

    /// <summary>
    /// For parts the kind cannot do without. The exception names model and part, so a misspelt bone
    /// shows when the enemy is set up and not at its first shot.
    /// </summary>
    private SceneObject Need(string part) =>
        GetChild(part) ?? throw new ContentException($"The model \"{Object.Name}\" has no part \"{part}\".");

    /// <summary>
    /// Returns null for an unknown name; use Need where the part is required.
    /// </summary>
    public SceneObject? GetChild(string name) => Object.Find(name);
}
