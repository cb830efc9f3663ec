/*
 * Plays the robot in an opened test level and checks its states, damage, blows, mounts and answers
 * to input. The tests open the level with Yard.Open, bring the robot down with Yard.Land if it
 * must stand on foot, feed input through Devices.Feed and then step the world until a condition
 * holds or its time is up. GameController, Devices.Feed and the state event are static and shared,
 * so a test sets the energy, shield or counters it depends on before it acts. The last test drops
 * the script and lets seeded chance press buttons and strike, checking rules that must hold after
 * each step.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.HeroScript.StateRobot;
using StateRobot = Tarvik.HeroScript.StateRobot;

namespace Tarvik.Tests.Game2;

public sealed class RobotTests
{
    /// <summary>
    /// Asked anew at each use. The static tables below are built once, so their lambdas must find
    /// the hero of the level that is open when they run.
    /// </summary>
    private static HeroScript Hero => Yard.Hero;

    /// <summary>
    /// The offset counts from the robot's place, so without one the blow lands exactly there.
    /// Adding 128 to the force leads to the flame states instead of the plain shock: 5 gives
    /// ETAT_ROBOT_CHOC in the air, 128 + 5 gives ETAT_ROBOT_CHOC_FLAMME.
    /// </summary>
    private static void Hit(int force, Vector3 from = default) =>
        Messages.ApplyDamage(Hero.Object, new ColInfo(force, Hero.Object.Position + from, Hero.Object));

    // ---------- states end by themselves ----------

    /// <summary>How each state that ends by itself is entered in the air, and how long it may take.</summary>
    private static readonly Dictionary<StateRobot, (Action Enter, float Seconds)> InFlight = new()
    {
        [ETAT_ROBOT_CHOC] = (static () => Hit(5), 0.7f),
        [ETAT_ROBOT_SHOOT] = (static () => Yard.Press("A"), 0.45f),
        [ETAT_ROBOT_FLIP_LEFT] = (static () => Yard.Press("L"), 0.75f),
        [ETAT_ROBOT_FLIP_RIGHT] = (static () => Yard.Press("R"), 0.75f),
        [ETAT_ROBOT_CHOC_FLAMME] = (static () => Hit(128 + 5), 1.2f),
        [ETAT_ROBOT_INTRODUCTION] = (static () => Hero.choisi_etat_introduction(), 5.2f),
        [ETAT_ROBOT_INTRODUCTION_BOSS] = (static () => Hero.choisi_etat_introduction_boss(), 8.3f),
        [ETAT_ROBOT_CHOOSE_WEAPON] = (static () => Yard.Press("X"), 16),
        [ETAT_ROBOT_SUPER_EM] = (static () => Hero.choisi_etat_super_em(), 15),
        [ETAT_ROBOT_SUPER_LIGHTNING] = (static () => Hero.choisi_etat_super_lightning(), 10.2f),
        [ETAT_ROBOT_LANDING] = (static () => Yard.Land(), 3),
    };

    /// <summary>
    /// The same for a robot that stands on the ground. Order matters: the table above closes with
    /// the landing that brings the robot down for this one, and the takeoff comes last here because
    /// it ends the ground zone.
    /// </summary>
    private static readonly Dictionary<StateRobot, (Action Enter, float Seconds)> OnFoot = new()
    {
        [ETAT_ROBOT_MARCHE_AVANT] = (static () => Hero.choisi_etat_marche_avant(), 0.1f),
        [ETAT_ROBOT_MARCHE_ARRIERE] = (static () => Hero.choisi_etat_marche_arriere(), 0.1f),
        [ETAT_ROBOT_RUN] = (static () => Hero.choisi_etat_run(), 0.3f),
        [ETAT_ROBOT_ENDRUN] = (static () => Hero.choisi_etat_endrun(), 2.5f),
        [ETAT_ROBOT_RELEVE] = (static () => Hero.choisi_etat_releve(), 1.5f),
        [ETAT_ROBOT_DECALAGE_GAUCHE] = (static () => Yard.Press("L"), 1.2f),
        [ETAT_ROBOT_DECALAGE_DROIT] = (static () => Yard.Press("R"), 1.2f),
        [ETAT_ROBOT_DECALAGE_ARRIERE] = (static () => Hero.choisi_etat_decalage_arriere(), 1.2f),
        [ETAT_ROBOT_SHOOT_GROUND] = (static () => Yard.Press("A"), 0.45f),
        [ETAT_ROBOT_CHOC_GROUND] = (static () => Hit(5), 0.7f),
        [ETAT_ROBOT_CHOC_FLAMME_GROUND] = (static () => Hit(128 + 5), 3),
        [ETAT_ROBOT_PUNCH] = (static () => Hero.choisi_etat_punch(), 0.5f),
        [ETAT_ROBOT_PUNCH2] = (static () => Hero.choisi_etat_punch2(), 1),
        [ETAT_ROBOT_KICK] = (static () => Hero.choisi_etat_kick(), 0.7f),
        [ETAT_ROBOT_INTRODUCTION_BOSS] = (static () => Hero.choisi_etat_introduction_boss(), 8.3f),
        [ETAT_ROBOT_CHOOSE_WEAPON] = (static () => Yard.Press("X"), 16),
        [ETAT_ROBOT_TAKEOFF] = (static () => GameController.GroundZoneEnd = 0, 1.2f),
    };

    /// <summary>
    /// Compares the count before and after the call, because quads that are already there would
    /// otherwise be counted as flames.
    /// </summary>
    [Fact]
    public void FlamesBurnAllOverTheRobot()
    {
        Yard.Open();
        int before = Flames();
        Hero.draw_flamme(1);
        Assert.InRange(Flames() - before, 10, 60);

        // Adds up the quad indices of all meshes of set 1 before dividing by 4, so it doesn't
        // matter which mesh the new flames end up in.
        static int Flames()
        {
            var sprites = GameController.SpriteEffect!;
            sprites.SetRenderingParametersIndex(1);
            return Enumerable.Range(0, sprites.MeshCount).Sum(i => sprites.MeshAt(1, i).currFrameQuadIndex) / 4;
        }
    }

    /// <summary>
    /// One level serves both tables, so each entry starts where the one before came to rest. An
    /// entry that leaves the robot in the wrong place spoils those after it.
    /// </summary>
    [Fact]
    public void StatesEndByThemselves()
    {
        Yard.Open();
        foreach (var (state, (enter, seconds)) in InFlight) EndsByItself(state, enter, seconds);
        foreach (var (state, (enter, seconds)) in OnFoot) EndsByItself(state, enter, seconds);
    }

    /// <summary>
    /// Enters a state, makes sure it was really entered, waits at most the given seconds for its
    /// end and then for the robot to be at rest.
    /// </summary>
    private static void EndsByItself(StateRobot state, Action enter, float seconds)
    {
        // Full energy keeps the hits of earlier entries from adding up to the robot's end.
        GameController.Heros_Energy = GameController.Heros_Energy_nb;
        GameController.Heros_Shield = 0;
        // Collects the states from the event instead of only looking at PlayerState between steps,
        // so a state that has already given way to the next still counts as entered.
        var seen = new List<StateRobot>();
        void Note(StateRobot entered) => seen.Add(entered);
        // Must come before the entry, which may change the state at once.
        HeroScript.OnPlayerStateChange += Note;
        enter();
        // Entries that only press a button or move the ground zone take effect in a later step, so
        // they get 0.3 seconds to begin.
        if (!seen.Contains(state)) Yard.Until(() => seen.Contains(state), 0.3f);
        HeroScript.OnPlayerStateChange -= Note;
        // The time runs from here, after the state was seen. If it is over already, there is
        // nothing to wait for.
        if (Hero.PlayerState == state) Yard.Until(() => Hero.PlayerState != state, seconds);
        // Without hands from here on, no button can start another state while the robot comes to
        // rest.
        Devices.Feed = null;
        // Flying or standing isn't enough: the next entry may be a hit or a button, so the robot
        // must be touchable again and time must run at its normal pace.
        Yard.Until(
            static () => Hero.PlayerState is ETAT_ROBOT_FLYING or ETAT_ROBOT_STATIC && Hero.Touchable && !GameController.SlowMotion, 9);
    }

    /// <summary>A shot is in the air, and the robot rolls out of its way.</summary>
    [Theory]
    [InlineData("press L", false, 1)]
    [InlineData("press L; press A", false, 1)]
    [InlineData("press L; press A", true, 0)]
    public void ARollWithoutAHitIsADodge(string hands, bool isHit, int dodges)
    {
        Yard.Open();
        // These counters are static and would otherwise carry over from another test.
        GameController.Heros_stat_dodge_total = GameController.Heros_stat_dodge_ok = GameController.Heros_stat_dodge_last_direction = 0;
        // No bullet is fired; this count alone tells the game that a shot is on its way.
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        Devices.Feed = new ScriptedHands(hands);
        // Two steps let the roll begin, so that the hit falls into it.
        World.Step();
        World.Step();
        if (isHit) Hit(5);
        Yard.Until(() => Hero.PlayerState == ETAT_ROBOT_FLYING, 2);
        Devices.Feed = null;
        // The roll is counted in each of the three cases; the hit only takes away the success,
        // which leaves (1, 0) instead of (1, 1).
        Assert.Equal((1, dodges), (GameController.Heros_stat_dodge_total, GameController.Heros_stat_dodge_ok));
    }

    /// <summary>What a rider does, and how long it may take. A slide ends even if its button is held.</summary>
    private static readonly (int Level, string Hands, StateRobot State, float Seconds)[] Tricks =
    [
        (10, "press B", ETAT_ROBOT_JUMP_BIKE, 1.8f),
        (10, "hold A 300", ETAT_ROBOT_SLIDE_BIKE, 2.1f),
        (30, "press B", ETAT_ROBOT_JUMP_BUGGY, 1.3f),
        (50, "press A", ETAT_ROBOT_SHOOT_SKATE, 0.4f),
    ];

    /// <summary>
    /// Goes through a whole ride: mounting, the tricks of this mount, a crash, getting back on, and
    /// leaving the mount when the ground zone ends.
    /// </summary>
    [Theory]
    [InlineData(10, ETAT_ROBOT_RIDE_BIKE, ETAT_ROBOT_STATIC_BIKE)]
    [InlineData(30, ETAT_ROBOT_RIDE_BUGGY, ETAT_ROBOT_STATIC_BUGGY)]
    [InlineData(50, ETAT_ROBOT_RIDE_SKATE, ETAT_ROBOT_STATIC_SKATE)]
    public void MountsAreRiddenAndSurviveACrash(int level, StateRobot mounting, StateRobot riding)
    {
        Yard.Open(level);
        Yard.Land();
        Mount(level);
        Yard.Until(() => Hero.PlayerState == mounting, 10);
        Yard.Until(() => Hero.PlayerState == riding, 3.2f);
        foreach (var (on, hands, trick, seconds) in Tricks)
        {
            // The table holds the tricks of all mounts. Level 10 has two rows, and each must lead
            // back to riding before the next one begins.
            if (on != level) continue;
            Devices.Feed = new ScriptedHands(hands);
            Yard.Until(() => Hero.PlayerState == trick, 0.1f);
            Yard.Until(() => Hero.PlayerState == riding, seconds);
            Devices.Feed = null;
        }
        // Without a shield the crash must show in the energy.
        GameController.Heros_Shield = 0;
        int energy = GameController.Heros_Energy;
        // For a robot in the air a force of 256 costs nothing, as the last row of Hits shows. For
        // a rider this one must break off the ride and cost at least 9.
        Hit(256 + 1);
        World.Step();
        Assert.NotEqual(riding, Hero.PlayerState);
        Assert.True(GameController.Heros_Energy <= energy - 9);
        Yard.Until(() => Hero.PlayerState == riding, 5);
        // Back in the saddle, the robot must not carry on with a wild speed from the crash.
        Assert.True(Hero.Speed.Length() < 600);
        // With the zone ended the robot has to take off, and none of the three mounts nor the
        // ground may keep its flag.
        GameController.GroundZoneEnd = 0;
        Yard.Until(static () => Hero.PlayerState == ETAT_ROBOT_FLYING, 2);
        Assert.False(Hero.OnBike || Hero.OnBuggy || Hero.OnSkate || Hero.OnGround);
    }

    /// <summary>Won, destroyed or out of time: the level is left, and what is lost on foot lies where it stood.</summary>
    [Theory]
    [InlineData(ETAT_ROBOT_INTRODUCTION_GAGNE, 2.9f)]
    [InlineData(ETAT_ROBOT_MORT, 20)]
    [InlineData(ETAT_ROBOT_TIME_OUT, 20)]
    public void TheEndLeadsOutOfTheLevel(StateRobot end, float seconds)
    {
        Yard.Open();
        // The height above the terrain is checked below for the two lost endings, so these start
        // on the ground.
        if (end != ETAT_ROBOT_INTRODUCTION_GAGNE) Yard.Land();
        GameController.Heros_Shield = 0;
        // Winning is entered directly. The other two come about as in play: the clock runs out, or
        // three hits of 100 use up the energy.
        if (end == ETAT_ROBOT_INTRODUCTION_GAGNE) Hero.choisi_etat_introduction_gagne();
        else if (end == ETAT_ROBOT_TIME_OUT) GameController.Heros_TimeLeft = 0;
        else for (int i = 0; i < 3; i++) Hit(100);
        Yard.Until(() => Hero.PlayerState == end, 0.1f);
        // Running out of time passes on to ETAT_ROBOT_MORT. For a robot that was destroyed this
        // wait is met at once.
        if (end != ETAT_ROBOT_INTRODUCTION_GAGNE)
        {
            Yard.Until(static () => Hero.PlayerState == ETAT_ROBOT_MORT, 0.1f);
            // Gives the fall time to finish. The origin must then be 16 to 18 above the terrain,
            // so the wreck neither sinks in nor floats.
            PlayScene.Step(60);
            Assert.InRange(Hero.Object.Position.Y - GameController.TheTerrainScript!.GetBaseY(Hero.Object.Position), 16, 18);
        }
        Yard.Until(static () => GameController.WantExit, seconds);
    }

    /// <summary>
    /// Follows the lower toe while it is on the ground and measures how far it drifts sideways. A
    /// gait whose clip doesn't match the robot's speed makes the sole slide.
    /// </summary>
    [Theory]
    [InlineData(ETAT_ROBOT_MARCHE_AVANT, "stick 0 1 400")]
    [InlineData(ETAT_ROBOT_MARCHE_ARRIERE, "stick 0 -1 400")]
    [InlineData(ETAT_ROBOT_RUN, "stick 0 1 400")]
    public void TheSoleThatCarriesStaysWhereItStands(StateRobot gait, string hands)
    {
        Yard.Open();
        Yard.Land();
        Devices.Feed = new ScriptedHands(hands);
        Yard.Until(() => Hero.PlayerState == gait, 2);
        // The clip before it fades out.
        PlayScene.Step(14);
        var toes = new[] { Hero.GetChild("LToe")!, Hero.GetChild("RToe")! };
        // The ground isn't looked up: it is the lowest height that a toe has had so far, and it is
        // lowered whenever a toe goes deeper.
        float slid = 0, seconds = 0, ground = toes.Min(t => t.Position.Y);
        // Stops early if the gait changes, since a walk with the stick held forward may turn into
        // a run.
        for (int i = 0; i < 24 && Hero.PlayerState == gait; i++)
        {
            var before = Array.ConvertAll(toes, t => t.Position);
            World.Step();
            // Chosen after the step, so the distance belongs to the toe that is lower now,
            // compared with its own place before.
            int low = toes[0].Position.Y < toes[1].Position.Y ? 0 : 1;
            ground = MathF.Min(ground, toes[low].Position.Y);
            // Counts a step only if the toe was within 0.3 of the ground both before and after it.
            // With the ground at 1.0, moving from 1.1 to 1.2 counts, but from 1.4 to 1.2 doesn't,
            // for the foot was still coming down.
            if (MathF.Max(before[low].Y, toes[low].Position.Y) > ground + 0.3f) continue;
            slid += Vector3.Distance(before[low] with { Y = 0 }, toes[low].Position with { Y = 0 });
            seconds += GameController.DeltaTimeFloat;
        }
        // The minimum time keeps the test from passing when hardly any contact was seen. With no
        // contact at all the message shows no number for the speed, as 0 / 0 is NaN for floats and
        // doesn't throw.
        Assert.True(seconds > 0.05f && slid / seconds < 9, $"It slides {slid / seconds:0} a second, seen for {seconds:0.00} s.");
    }

    /// <summary>Or the camera would look into the sky until he turns.</summary>
    [Fact]
    public void WhoAimedAtTheSkyRunsOnUpright()
    {
        Yard.Open();
        Yard.Land();
        // Tilts the aim by 25 degrees, which gives the forward vector a Y of about 0.42 in size.
        Hero.CurrentOrientation *= Maths.Euler(-25, 0, 0);
        Devices.Feed = new ScriptedHands("stick 0 1 400");
        Yard.Until(static () => Hero.PlayerState == ETAT_ROBOT_RUN, 2);
        PlayScene.Step(60);
        // A Y below 0.03 means less than two degrees off the horizontal.
        Assert.True(MathF.Abs(Vector3.Transform(Vector3.UnitZ, Hero.CurrentOrientation).Y) < 0.03f);
    }

    /// <summary>
    /// Compares the place and turn relative to the parent, so that the robot's own movement in
    /// between makes no difference.
    /// </summary>
    [Fact]
    public void TheRifleComesBackIntoTheHandAsItWas()
    {
        Yard.Open();
        Yard.Land();
        // Must be read before the plasma gun comes out, as this is the pose the rifle has to
        // return to.
        var (place, turn) = (Hero.Weapon.LocalPosition, Hero.Weapon.LocalRotation);
        Hero.SetPlasmaGun(true, 50);
        PlayScene.Step(30);
        Hero.SetPlasmaGun(false, 0);
        Assert.True(Vector3.Distance(place, Hero.Weapon.LocalPosition) < 0.01f && Maths.Angle(turn, Hero.Weapon.LocalRotation) < 0.5f);
    }

    /// <summary>
    /// Puts the mount of the level 4 ahead of the robot's progress; any level but 10 and 30 gets
    /// the skate. It replaces Devices.Feed, so a caller with hands of its own has to put them back
    /// afterwards.
    /// </summary>
    private static void Mount(int level)
    {
        int here = GameController.Heros_Progression + 4;
        GameController.GroundZoneCheckPoint = -1;
        if (level == 10) Hero.InsertChopper(here);
        else if (level == 30) Hero.InsertBuggy(here);
        else Hero.InsertSkate(here);
        // It walks there.
        Devices.Feed = new ScriptedHands("stick 0 1 400");
    }

    /// <summary>A mount falls somewhere on the street, perhaps behind the robot, and the gate stays closed without it.</summary>
    [Fact]
    public void TheArrowLeadsToWhatWaitsToBeRidden()
    {
        Yard.Open();
        Yard.Land();
        // With nothing to ride, the way on foot is the direction of the path, which serves as the
        // reference for the whole test.
        var path = Hero.pathData.pathPlane.localToWorldRotation;
        Assert.True(Maths.Angle(path, Hero.WayOnFoot()) < 1);
        // 10 behind the robot, so the arrow has to turn away from the path by more than 90
        // degrees.
        Hero.InsertChopper(GameController.Heros_Progression - 10);
        World.Step();
        var bike = Hero.TheChopperScript!;
        // Only the horizontal direction counts, as the mount may still be higher than the robot.
        // The 0.99 below allows about 8 degrees.
        var way = Vector3.Normalize((bike.Object.Position - Hero.Object.Position) with { Y = 0 });
        Assert.True(Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Hero.WayOnFoot())) > 0.99f);
        Assert.True(Maths.Angle(path, Hero.WayOnFoot()) > 90);
        // Once the bike is given up, the arrow must fall back to the path.
        bike.FreeBike();
        Assert.True(Maths.Angle(path, Hero.WayOnFoot()) < 1);
    }

    // ---------- damage ----------

    /// <summary>The farther the campaign, the harder a hit; the better the armour, the less of it arrives.</summary>
    private static readonly (int Force, int Level, bool IsSecondCampaign, int Armour, int Lost)[] Hits =
    [
        (5, 10, false, 0, 6),
        (5, 10, false, 1, 5),
        (5, 10, false, 2, 4),
        (5, 10, false, 3, 3),
        (5, 50, false, 0, 7),
        (100 + 128, 50, false, 3, 108),
        (100, 10, true, 0, 135),
        (100, 50, true, 0, 154),
        (256, 50, false, 0, 0),
    ];

    /// <summary>
    /// Takes each row of Hits in the same level, changing only the numbers that the damage depends
    /// on. A force of 5 at level 10 costs 6 without armour and 3 with armour 3.
    /// </summary>
    [Fact]
    public void LevelAndArmourDecideWhatAHitCosts()
    {
        Yard.Open();
        GameController.Heros_Shield = 0;
        // The level number is changed just for the blow and put back before the step, which must
        // run with the level that was really opened.
        int elsewhere = GameController.J_Level;
        foreach (var (force, level, isSecondCampaign, armour, lost) in Hits)
        {
            // Far more than the costliest row takes (154), so the robot survives and the loss is
            // simply 1000 minus the rest.
            GameController.Heros_Energy = 1000;
            GameController.Heros_Skin_Defense = armour;
            GameController.DataOption.GameCompleted = isSecondCampaign;
            GameController.J_Level = level;
            Hit(force);
            GameController.J_Level = elsewhere;
            World.Step();
            // The inputs stand on both sides only so that a failure names its row.
            Assert.Equal((force, level, armour, lost), (force, level, armour, 1000 - GameController.Heros_Energy));
        }
        // This option is static and would make hits harder in later tests.
        GameController.DataOption.GameCompleted = false;
    }

    /// <summary>
    /// Bolts fly at it all the time. While the camera presents somebody it can't see them; as soon as it can, they strike.
    /// </summary>
    [Fact]
    public void NothingStrikesWhoIsShownSomethingElse()
    {
        Yard.Open();
        GameController.Heros_Shield = 0;
        GameController.Heros_Energy = 160;
        var camera = GameController.TheCameraScript;
        var seen = Hero.Object.Position + new Vector3(0, 100, 600);
        // If the camera refused the jump, the robot would be in view all along and the first half
        // would prove nothing.
        Assert.True(camera.SetCameraJumper(seen - new Vector3(0, 0, 200), seen, -1, null, 0, 36));
        // The condition does the firing too, so that shots keep coming for as long as the camera
        // is away.
        PlayScene.Until(() =>
        {
            FireAtRobot();
            return !camera.JumpInProgress;
        });
        Assert.Equal(160, GameController.Heros_Energy);
        for (int i = 0; i < 30; i++)
        {
            FireAtRobot();
            World.Step();
        }
        // Below 160 shows that the bolts strike again; at least 1 shows that the robot outlives
        // them.
        Assert.InRange(GameController.Heros_Energy, 1, 159);
    }

    /// <summary>Neither who reels from a blow nor who hides behind a shield has a rest from the next one.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(60, false)]
    [InlineData(60, true)]
    public void EveryHitCounts(int shield, bool onFoot)
    {
        Yard.Open();
        if (onFoot) Yard.Land();
        GameController.Heros_Shield = shield;
        GameController.Heros_Energy = 160;
        // The shield's effect must exist before it can be searched for below, and this step gives
        // it the chance to appear.
        World.Step();
        // What stands before the robot takes the blows.
        IActor struck = shield == 0
            ? Hero
            : World.Roots.Select(static thing => thing.GetComponent<ShieldEffectScript>())
            .First(static guard => guard is { IsHero: true })!;
        // Five blows of 5: the body pays 6 for each and drops from 160 to 130, while the shield
        // pays 5 for each, drops from 60 to 35 and leaves the energy at 160. One ignored blow
        // would change the sum.
        for (int i = 0; i < 5; i++)
        {
            struck.ApplyDamage(new ColInfo(5, Hero.Object.Position, Hero.Object));
            World.Step();
            Assert.True(Hero.Touchable);
        }
        // The body loses a little more than the shield, which takes blows as they come.
        Assert.Equal(shield == 0 ? (130, 0) : (160, 35), (GameController.Heros_Energy, GameController.Heros_Shield));
    }

    /// <summary>
    /// Sends a bolt from 150 in front of the robot straight back at it, but only when the display
    /// counter is a multiple of 8. The pool is asked after that check, so no bolt is taken without
    /// being fired; with an empty pool nothing happens.
    /// </summary>
    private static void FireAtRobot()
    {
        if (GameController.VblCounter_Display % 8 != 0 || GameController.GetRedBulletFromPool() is not { } bolt) return;
        var from = Hero.Object.TransformPoint(new Vector3(0, 0, 150));
        bolt.SetActiveWithChildren(true);
        bolt.GetComponent<BulletScript>()!.Init(from, Maths.LookRotation(Hero.Object.Position - from), 5, 1000, -1, 0.3f, 0);
    }

    // ---------- blows ----------

    /// <summary>Stands in the way and takes it; like all enemies it staggers back from each blow.</summary>
    private sealed class Dummy : Component, IActor
    {
        private const float Radius = 10;
        /// <summary>
        /// Place and radius, refilled for each contact so that no new array is needed. The last
        /// element stays 0.
        /// </summary>
        private readonly float[] contact = new float[5];
        /// <summary>
        /// A negative slot means that no lock is held.
        /// </summary>
        private int slot = -1, id;
        private Vector3 speed;

        public List<int> Blows { get; } = [];

        /// <summary>
        /// Keeps the force as it arrives, so the test can compare the raw numbers. The push is
        /// level and points away from the robot, and it is zero if both stand on the same spot.
        /// </summary>
        void IActor.ApplyDamage(ColInfo data)
        {
            Blows.Add(data.force);
            speed = 50 * Maths.NormalizeOrZero((Object.Position - Hero.Object.Position) with { Y = 0 });
        }

        protected override void Awake() => Object.AddComponent(new SphereCollider { Radius = Radius });

        /// <summary>
        /// Tells whatever it touches where it stands and how wide it is, so that the robot meets it
        /// as an obstacle.
        /// </summary>
        protected override void OnTriggerStay(Collider own, Collider other)
        {
            var place = Object.Position;
            (contact[0], contact[1], contact[2], contact[3]) = (place.X, place.Y, place.Z, Radius);
            Messages.LevelOBJCollision(other.Object, contact);
        }

        protected override void Step()
        {
            float tf = GameController.DeltaTimeFloat;
            // The push dies away, so the dummy drifts back a little after each blow, and the next
            // one has to reach it there.
            speed = Maths.Ease(speed, Vector3.Zero, 2 * tf);
            Object.Position += speed * tf;
            var locks = GameController.MissileLockSystem!;
            // Asks for a lock in the first step and again whenever UpdateLock has returned a
            // negative slot. The id belongs to the slot, so both are renewed together.
            if (slot < 0)
            {
                slot = locks.GetLock(Object, 1, 1);
                id = locks.GetLockID(slot);
            }
            slot = locks.UpdateLock(slot, id, true);
        }
    }

    [Theory]
    [InlineData(ETAT_ROBOT_PUNCH, new[] { 8, 8, 268 })]
    [InlineData(ETAT_ROBOT_PUNCH2, new[] { 8, 8, 8, 268 })]
    [InlineData(ETAT_ROBOT_KICK, new[] { 10, 10, 271 })]
    public void EveryBlowOfARowConnects(StateRobot row, int[] blows)
    {
        Yard.Open();
        Yard.Land();
        // In the robot's own coordinates: 27 to the side and 28 in front.
        var enemy = new SceneObject("dummy") { Layer = GameController.LAYER.ENEMY_GROUND, LocalPosition = Hero.Object.TransformPoint(new Vector3(-27, 0, 28)) };
        var dummy = enemy.AddComponent<Dummy>();
        // Lets the dummy take its lock before the first blow falls.
        World.Step();
        if (row == ETAT_ROBOT_PUNCH) Hero.choisi_etat_punch();
        else if (row == ETAT_ROBOT_PUNCH2) Hero.choisi_etat_punch2();
        else Hero.choisi_etat_kick();
        Devices.Feed = new ScriptedHands("press A; again");
        // Also ends when the robot leaves the row too early. The comparison below then shows which
        // blows are missing.
        Yard.Until(() => dummy.Blows.Count == blows.Length || Hero.PlayerState != row, 6);
        Devices.Feed = null;
        // Compares order as well as number: 8, 8, 268 fails if a blow is left out, comes twice or
        // comes in the wrong place.
        Assert.Equal(blows, dummy.Blows);
    }

    // ---------- buttons ----------

    [Fact]
    public void AHeldButtonActsOnce()
    {
        Yard.Open();
        int rolls = 0;
        // Counts entries into the roll, not steps spent in it. Two holds with a gap of 5 between
        // them must give exactly 2.
        void Note(StateRobot entered) => rolls += entered == ETAT_ROBOT_FLIP_RIGHT ? 1 : 0;
        HeroScript.OnPlayerStateChange += Note;
        Devices.Feed = new ScriptedHands("hold R 120; wait 5; hold R 60");
        PlayScene.Step(200);
        HeroScript.OnPlayerStateChange -= Note;
        Assert.Equal(2, rolls);
    }

    /// <summary>In the air and on foot: what a button does has begun a step later. The stick's way is eased over two or three.</summary>
    [Fact]
    public void TheRobotAnswersInTheNextStep()
    {
        (string Hands, StateRobot State)[] inFlight = [("hold A 2", ETAT_ROBOT_SHOOT), ("hold L 2", ETAT_ROBOT_FLIP_LEFT), ("hold R 2", ETAT_ROBOT_FLIP_RIGHT), ("hold X 2", ETAT_ROBOT_CHOOSE_WEAPON)];
        (string Hands, StateRobot State)[] onFoot =
        [
            ("stick 0 1 4", ETAT_ROBOT_MARCHE_AVANT), ("stick 0 -1 4", ETAT_ROBOT_MARCHE_ARRIERE), ("hold L 2", ETAT_ROBOT_DECALAGE_GAUCHE), ("hold R 2", ETAT_ROBOT_DECALAGE_DROIT),
            ("hold A 2", ETAT_ROBOT_SHOOT_GROUND), ("hold X 2", ETAT_ROBOT_CHOOSE_WEAPON),
        ];
        Yard.Open();
        foreach (var (hands, state) in inFlight) Answers(hands, state, ETAT_ROBOT_FLYING);
        Yard.Land();
        foreach (var (hands, state) in onFoot) Answers(hands, state, ETAT_ROBOT_STATIC);
    }

    /// <summary>
    /// Checks the state after one step for a button or three for the stick, then lets the robot
    /// come to rest for the next case.
    /// </summary>
    private static void Answers(string hands, StateRobot state, StateRobot rest)
    {
        Devices.Feed = new ScriptedHands(hands);
        PlayScene.Step(hands.StartsWith("stick") ? 3 : 1);
        Assert.Equal((hands, state), (hands, Hero.PlayerState));
        Devices.Feed = null;
        // As long as 16 seconds, because choosing a weapon may take that long.
        Yard.Until(() => Hero.PlayerState == rest && !GameController.SlowMotion, 16);
        PlayScene.Step(40);
    }

    // ---------- anything may happen ----------

    /// <summary>
    /// Whatever is pressed and whatever strikes: the player gets the robot back, its place stays a place, and what it used comes back.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(50)]
    public void NothingHoldsTheRobotForEver(int level)
    {
        const int Steps = 6000;
        Yard.Open(level);
        // Seeded with the level, so a failing run can be repeated step by step.
        var random = new SeededRandom((uint)level);
        Devices.Feed = new RandomHands(random);
        // Seconds since the player last had control.
        float held = 0;
        for (int i = 0; i < Steps; i++)
        {
            // Something happens in about one step of fifty, or some 120 times in a run.
            if (random.Next() < 0.02f) Happen(random, level);
            World.Step();
            var place = Hero.Object.Position;
            // One NaN or infinity in any component makes the whole sum not finite, so a single
            // check covers both vectors.
            Assert.True(float.IsFinite(place.LengthSquared() + Hero.Speed.LengthSquared()), $"{Hero.PlayerState}: {place}, {Hero.Speed}");
            // A rotation must keep length 1, or errors would build up from step to step and
            // distort what is turned by it.
            Assert.InRange(Hero.CurrentOrientation.Length(), 0.999f, 1.001f);
            Assert.True(MathF.Abs(place.X) < 2000 && place.Y is > -100 and < 2000, $"{Hero.PlayerState} strays to {place}.");
            held = IsFree ? 0 : held + GameController.DeltaTimeFloatReal;
            // The longest state in the tables above may take 16 seconds; 40 leaves room for
            // several in a row but not for one that never ends.
            Assert.True(held < 40, $"{Hero.PlayerState} holds the robot.");
            // Comes after the checks, so that they see the robot as the step left it, even when it
            // was destroyed.
            Recover();
        }
        Devices.Feed = null;
        GameController.GroundZoneEnd = 0;
        Yard.Until(static () => Hero.PlayerState == ETAT_ROBOT_FLYING, 20);
        // The trail of a missile stays for five seconds.
        PlayScene.Step(500);
        // With the input gone and the missiles faded, everything borrowed from the pools must be
        // back. Whatever is still in use here has leaked.
        Assert.DoesNotContain(GameController.PoolVirtualCollision, static sphere => sphere!.IsActive);
        Assert.DoesNotContain(true, GameController.PoolAudioSourceLocked);
        Assert.Equal(0, GameController.myStructManager.Nb_Struct_Used);
        // A mount may still wait for its rider.
        Assert.Empty(GameController.DynamicObject
            .Where(static thing => thing is { IsActive: true } && thing.GetComponent<Mount>() == null && thing != GameController.TheGroundGateScript?.Object).Select(static thing => thing!.Name));
    }

    /// <summary>
    /// The states in which the player steers. They reset the clock of the long test and are also
    /// the condition for sending the robot to a mount.
    /// </summary>
    private static bool IsFree => Hero.PlayerState is ETAT_ROBOT_FLYING or ETAT_ROBOT_STATIC or ETAT_ROBOT_STATIC_PUNCH
        or ETAT_ROBOT_MARCHE_AVANT or ETAT_ROBOT_MARCHE_ARRIERE or ETAT_ROBOT_RUN or ETAT_ROBOT_STATIC_BIKE or ETAT_ROBOT_STATIC_BUGGY
        or ETAT_ROBOT_STATIC_SKATE;

    private static void Happen(SeededRandom random, int level)
    {
        // The upper bound of Range is left out, so this is 1 to 19, with 128 and 256 each added in
        // three cases of ten, as in 5 + 128 + 256 = 389.
        int force = random.Range(1, 20) + (random.Next() < 0.3f ? 128 : 0) + (random.Next() < 0.3f ? 256 : 0);
        switch (random.Range(0, 12))
        {
            // Four of the twelve numbers are hits. Cases 8 and 9 do nothing if their condition
            // fails, so some calls pass without an event.
            case < 4: Hit(force, 20 * random.InBall()); break;
            case 4: Messages.FrozeCollisionProcess(Hero.Object); break;
            case 5: Messages.FrontOBJCollisionProcess(Hero.Object, Hero.Object.Position.Y + random.Signed()); break;
            case 6: Hero.Active_Booster(Hero.Object.Position + new Vector3(0, 0, 400), Quaternion.Identity, Hero.pathData.pathPlane.distanceOnPath + 400); break;
            case 7:
                var thing = Hero.Object.Position + 15 * random.InBall();
                Messages.LevelOBJCollision(Hero.Object, [thing.X, thing.Y, thing.Z, 10, 0]);
                break;
            // Opens a ground zone that reaches 20 beyond the robot and sends it down. This makes
            // sense only while it is in the air.
            case 8 when !Hero.OnGround:
                GameController.GroundZoneStart = 0;
                GameController.GroundZoneEnd = GameController.Heros_Progression + 20;
                GameController.MustBeOnGround = true;
                break;
            case 9 when Hero is { OnGround: true, OnBike: false, OnBuggy: false, OnSkate: false }
                && IsFree:
                Mount(level);
                // Mount has put the stick forward; random hands take over at once, so whether the
                // robot gets to its mount is left to chance.
                Devices.Feed = new RandomHands(random);
                break;
            case 10: GameController.Heros_Shield = random.Range(0, 3) * 10; break;
            case 11: GameController.Heros_PowerUp = random.Range(0, 3); break;
        }
    }

    /// <summary>Energy and weapons come back, and so does the robot at the end of the path or of its life.</summary>
    private static void Recover()
    {
        if (GameController.Heros_Progression > 950) Yard.BringBack();
        GameController.Heros_TimeLeft = 100_000;
        // Looks only at the first weapon, but fills up all of them.
        if (GameController.Heros_Super_Weapon[0] == 0) Array.Fill(GameController.Heros_Super_Weapon, 5);
        if (Hero.PlayerState != ETAT_ROBOT_MORT)
        {
            // At least 20 at the start of the next step. A hard hit can still destroy the robot,
            // and the lines below deal with that.
            GameController.Heros_Energy = Math.Max(GameController.Heros_Energy, 20);
            return;
        }
        GameController.Heros_Energy = 160;
        // Both ground flags are cleared before the flying state is chosen, so the robot doesn't
        // start its new life bound to the ground.
        Hero.OnGround = GameController.MustBeOnGround = false;
        Hero.choisi_etat_flying();
        Hero.SetCameraGameFly();
    }

    private sealed class RandomHands(SeededRandom random) : IDeviceFeed
    {
        private static readonly GameAction[] Buttons = [GameAction.ButtonA, GameAction.ButtonB, GameAction.ButtonX, GameAction.ButtonL, GameAction.ButtonR];
        private int held;
        private Vector2 stick;

        public void Sample(Devices.DeviceState state)
        {
            // Bit i stands for Buttons[i], so 5 holds A and X. Joining two random numbers with &
            // leaves each button a chance of one in four, not one in two. A choice lasts ten steps
            // on average.
            if (random.Next() < 0.1f) held = random.Range(0, 32) & random.Range(0, 32);
            // Each axis is -1, 0 or 1, which gives nine positions including rest.
            if (random.Next() < 0.05f) stick = new Vector2(random.Range(-1, 2), random.Range(-1, 2));
            for (int i = 0; i < Buttons.Length; i++)
            {
                if ((held >> i & 1) != 0) state.Hold(Buttons[i]);
            }
            state.Move(GameAxis.LstickHorizontal, stick.X);
            state.Move(GameAxis.LstickVertical, stick.Y);
        }
    }
}
