using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// A timeline is a row of steps, and a step a row of commands that are carried out in order. Some ask something: if the
// answer is no, the step is tried again from its start in the next frame, and what stands before the question is done again.
public static partial class GameScript
{
    private const HeroScript.StateRobot Flying = HeroScript.StateRobot.ETAT_ROBOT_FLYING;
    private const HeroScript.StateRobot MeetingBoss = HeroScript.StateRobot.ETAT_ROBOT_INTRODUCTION_BOSS;
    private const HeroScript.StateRobot Standing = HeroScript.StateRobot.ETAT_ROBOT_STATIC;
    private const HeroScript.StateRobot OnBike = HeroScript.StateRobot.ETAT_ROBOT_RIDE_BIKE;
    private const HeroScript.StateRobot ThrownOffBike = HeroScript.StateRobot.ETAT_ROBOT_CHOC_BIKE;
    private const HeroScript.StateRobot OnBuggy = HeroScript.StateRobot.ETAT_ROBOT_RIDE_BUGGY;
    private const HeroScript.StateRobot OnSkate = HeroScript.StateRobot.ETAT_ROBOT_RIDE_SKATE;

    /// <param name="Run">False if the step can't go on yet.</param>
    /// <param name="Checkpoint">Where the robot starts again, if this is a checkpoint.</param>
    /// <param name="Lasts">It changes the place: a game that goes on at a later checkpoint must do it too.</param>
    private readonly record struct Command(Func<bool> Run, int Checkpoint = -1, bool Lasts = false);

    /// <summary>One frame of a level.</summary>
    /// <param name="wake">Wakes what stands on the level ahead of the robot.</param>
    private static void RunLevel(Command[][] timeline, Action wake)
    {
        wake();
        if (IsWaiting()) return;
        CreateEnemy();
        CreateEnemyGround();
        RunSteps(timeline);
    }

    /// <summary>The same in space, where nothing stands and nobody comes on foot.</summary>
    private static void RunStage(Command[][] timeline)
    {
        if (IsWaiting()) return;
        CreateEnemy();
        RunSteps(timeline);
    }

    private static bool IsWaiting()
    {
        if (DelayFrame < 1) return false;
        DelayFrame--;
        return true;
    }

    private static void RunSteps(Command[][] timeline)
    {
        while (index < timeline.Length)
        {
            var step = timeline[index];
            for (int i = 0; i < step.Length; i++)
            {
                if (!step[i].Run()) return;
            }
            index++;
        }
    }

    /// <summary>Makes the place what the steps before a checkpoint have made of it.</summary>
    private static void CatchUp(Command[][] timeline)
    {
        for (int step = 0; step < index; step++)
        {
            foreach (var command in timeline[step])
            {
                if (command.Lasts) command.Run();
            }
        }
    }

    /// <summary>Whether a saved game can go on there.</summary>
    public static bool IsCheckpoint(int level, int step, int progression)
    {
        var timeline = TimelineOf(level);
        return (uint)step < timeline.Length && Array.Exists(timeline[step], command => command.Checkpoint == progression && progression >= 0);
    }

    private static Command[][] TimelineOf(int level) => level switch
    {
        0 => StageA,
        1 => StageB,
        2 => StageC,
        3 => StageD,
        10 => LevelOne,
        20 => LevelTwo,
        30 => LevelThree,
        40 => LevelFour,
        50 => LevelFive,
        _ => [],
    };

    // ---------- questions ----------

    /// <summary>The robot has come that far, in thousandths of the path.</summary>
    private static Command Reached(int p) => new(() => wait_percent1000(p));

    private static Command Is(HeroScript.StateRobot state) => new(() => heros_state_equal(state));

    private static Command IsNot(HeroScript.StateRobot state) => new(() => !heros_state_equal(state));

    /// <summary>So many flyers were shot down since the bags were filled.</summary>
    private static Command Kills(int n) => new(() => GameController.EnemyCounted >= n);

    /// <summary>All have come, and none is left.</summary>
    private static Command GroundIsClear() => new(static () => groundMAXtoCome <= 0 && GameController.Global_Nb_Enenmy_Ground <= 0);

    private static Command SkyIsClear() => new(static () => GameController.Global_Nb_Enemy <= 0 && skyMAXtoCome <= 0);

    private static Command FliesAt(float speed) => new(() => GameController.TheHeroScript!.Speed.Z >= speed);

    /// <summary>Has a camera beside the path watch the robot from one point to another, as soon as there can be such a shot.</summary>
    private static Command Watcher(int from, int to, float x, float y, int user = 0) =>
        new(() => GameController.TheHeroScript!.SetCameraGameWatcher(from, to, new Vector3(x, y, 0), user));

    /// <summary>The same for what can't wait: without the shot, if there can be none now.</summary>
    private static Command WatcherIfFree(int from, int to, float x, float y, int user) => All(Watcher(from, to, x, y, user));

    private static Command MeetsBoss() => new(static () => GameController.TheHeroScript!.choisi_etat_introduction_boss());

    private static Command BossIsDown() => new(static () => GameController.BossSpr == -100);

    // ---------- enemies ----------

    private static Command Do(Action action) => new(() =>
    {
        action();
        return true;
    });

    /// <summary>The same for what makes the place.</summary>
    private static Command Make(Action action) => Do(action) with { Lasts = true };

    private static Command All(params Command[] commands) => Do(() =>
    {
        foreach (var command in commands) command.Run();
    });

    /// <summary>How long enemies wait between attacks.</summary>
    private static Command Attacks(float normal, float laser) => Do(() =>
    {
        GameController.CoefDifAttackGround = GameController.CoefDifAttackFly = normal;
        GameController.CoefDifAttackLaserFly = laser;
    });

    /// <summary>Fills the bag of flyers: each with its way of flying.</summary>
    private static Command Sky(params (short Enemy, int Pattern)[] bag) => Do(() =>
    {
        resetbag();
        foreach (var (enemy, pattern) in bag) addbag(enemy, pattern);
    });

    private static Command Ground(params short[] bag) => Do(() =>
    {
        resetbag();
        foreach (short enemy in bag) addbagground(enemy);
    });

    /// <summary>So many flyers at once.</summary>
    private static Command Max(int n) => Do(() => GameController.Maximum_Nb_Enemy = n);

    private static Command MaxGround(int n) => Do(() => GameController.Maximum_Nb_Enemy_Ground = n);

    /// <summary>So many in all.</summary>
    private static Command SkyBudget(int n) => Do(() => skyMAXtoCome = n);

    private static Command GroundBudget(int n) => Do(() => groundMAXtoCome = n);

    /// <summary>How near enemies must be before the robot's missiles look for them.</summary>
    private static Command Offensive(float distance) => Do(() => GameController.TheHeroScript!.MinDistanceOffensive = distance);

    private static Command Mines(int from, int to, int step, float active) => Do(() =>
    {
        for (int p = from; p <= to; p += step) GameController.InsertMine(p, active);
    });

    private static Command Cruiser() => Do(GameController.InsertCruiser);

    private static Command Asteroids(float until, int nb) => Do(() => GameController.myStructManager.insert_asteroidzone(until, nb));

    private static Command SnowBalls(int from, int to) => Do(() => GameController.myStructManager.insert_generator_ground(from, to, 0, 5));

    private static Command Boss(short id, float x, float y, float z) => Do(() =>
    {
        GameController.Delete_AllEnemyPoolBut(id);
        CreateBoss(id, new Vector3(x, y, z));
    });

    // ---------- the way ----------

    private static Command Delay(int frames) => Do(() => DelayFrame = frames);

    private static Command Save(int step, int progression) => new(() =>
    {
        AutoSave(step, progression);
        return true;
    }, progression);

    /// <summary>A continued game leaves for its checkpoint.</summary>
    private static Command Reload() => new(static () =>
    {
        if (!AutoReload()) return true;
        CatchUp(TimelineOf(GameController.J_Level));
        return false;
    });

    /// <summary>The robot lands, and fights between the start and the gate.</summary>
    private static Command Zone(int start, int end, int gate, int number) => Do(() => GameController.SetGroundZone(start, end, gate, number));

    /// <summary>The gate moves on; -1 opens the way.</summary>
    private static Command Gate(int start, int end, int gate) => Do(() => GameController.UpdateGroundZone(start, end, gate));

    /// <summary>A roof or a platform that the robot can land on; without one, the floor of where there is no terrain.</summary>
    private static Command Floor(bool isPlatform, float y, float x = 0, float tx = 0, float z = 0, float tz = 0) =>
        Make(() => GameController.TheTerrainScript!.SetFakeY(isPlatform, y, x, tx, z, tz));

    private static Command NoFloor() => Floor(false, -1);

    private static Command Tube(bool isOn, float radius, float y) => Make(() => GameController.TheTerrainScript!.ActiveTubeMode(isOn, radius, y));

    private static Command Terrain(bool isVisible) => Make(() => GameController.TheTerrainScript!.Visible = isVisible);

    private static Command Stargate(float fraction) => Do(() => GameController.InsertStargate(fraction));

    private static Command Bike(int progression) => Do(() => GameController.TheHeroScript!.InsertChopper(progression));

    private static Command Buggy(int progression) => Do(() => GameController.TheHeroScript!.InsertBuggy(progression));

    private static Command Skate(int progression) => Do(() => GameController.TheHeroScript!.InsertSkate(progression));

    private static Command Slide(int direction) => Do(() => GameController.TheHeroScript!.choisi_etat_slide_bike(direction));

    private static Command Speed(float most) => Do(() => GameController.TheHeroScript!.CurrentMaxSpeedZ = most);

    // ---------- pick-ups ----------

    private static Command Circle(float distance, BonusScript.BonusType type, int nb, float radius) =>
        Do(() => GameController.InsertBonusCircle(distance, type, nb, radius, true));

    private static Command Ring(float distance, BonusScript.BonusType type, int nb, float radius, float y = 0) =>
        Do(() => GameController.InsertBonusCircleCenter(distance, type, nb, radius, false, new Vector3(0, y, 0)));

    private static Command Spiral(float percentage, BonusScript.BonusType type, int nb, float radius, int total, bool fromGround, float apart) =>
        Do(() => GameController.InsertBonusSpirale(percentage, type, nb, radius, total, false, fromGround, apart));

    private static Command PlasmaGun(float progression) => Do(() => GameController.InsertBonusPlasmaGun(progression, Vector3.Zero, 100, true));

    // ---------- light and air ----------

    private static Command Light(float intensity) => Do(() => GameController.MainLightIntensityTarget = intensity);

    private static Command Sun(float x, float y, float z)
    {
        var turn = Maths.Euler(x, y, z);
        return Do(() => GameController.MainLightRotationTarget = turn);
    }

    private static Command Colour(float r, float g, float b) => Do(() => GameController.MainLightColorTarget = new Color(r, g, b));

    /// <summary>The same in steps of 255.</summary>
    private static Command Colour255(int r, int g, int b) => Colour(r / 255f, g / 255f, b / 255f);

    private static Command Ambient(float r, float g, float b) => Do(() => RenderSettings.Ambient = new Color(r, g, b));

    private static Command SkyColour(float r, float g, float b) => Do(() => GameController.SkyColorDest = new Color(r, g, b));

    private static Command Tint(float r, float g, float b) => Do(() => GameController.CurrentLevelTintExploded = new Color(r, g, b));

    private static Command AtmosphereSpeed(float speed) => Do(() => GameController.UpdateAtmosphereSpeed = speed);

    private static Command NoFlare() => Do(static () => GameController.GCO.SwitchLensFlare(false));

    private static Command SkyIsVisible(bool isVisible) => Make(() => GameController.ShowSkySphere(isVisible));

    private static Command Snow(float more) => Do(() => GameController.SnowAjout = more);

    private static Command Thunder(bool isOn) => Do(() => GameController.ThunderFlag = isOn);

    private static Command Wind(bool isOn) => Do(() => GameController.VentFlag = isOn);

    private static Command Blinking(bool isOn) => Make(() => GameController.ModeClignoteLight = isOn);

    private static Command Stars(float light) => Do(() => GameController.myStructManager.StarfieldLightToGo = light);

    private static Command RayLight(float progression) => Do(() => GameController.InsertRaylight(progression, 810, 600, 100, 700, 250, 700, 2));

    // ---------- beginning and end ----------

    private static Command CanShoot() => Do(static () => GameController.Heros_CanShoot = true);

    private static Command StartPlay() => Do(static () => GameController.Heros_Time_Is_On = GameController.Heros_Draw_Overlay = true);

    private static Command Won() => Do(static () =>
    {
        GameController.Maximum_Nb_Enemy = 0;
        GameController.KillBonus = true;
        GameController.Heros_Time_Is_On = GameController.Heros_Draw_Overlay = false;
        GameController.TheHeroScript!.choisi_etat_introduction_gagne();
    });
}
