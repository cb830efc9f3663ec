using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Content.Pictures;
using Tarvik.Engine;

namespace Tarvik;

// A timeline is a row of steps, and a step a row of commands that are carried out in order. Some ask something: if the
// answer is no, the step is tried again from its start in the next frame, and what stands before the question is done again.
public static partial class GameScript
{
    internal const HeroScript.StateRobot Flying = HeroScript.StateRobot.ETAT_ROBOT_FLYING;
    internal const HeroScript.StateRobot MeetingBoss = HeroScript.StateRobot.ETAT_ROBOT_INTRODUCTION_BOSS;
    internal const HeroScript.StateRobot Standing = HeroScript.StateRobot.ETAT_ROBOT_STATIC;
    internal const HeroScript.StateRobot OnBike = HeroScript.StateRobot.ETAT_ROBOT_RIDE_BIKE;
    internal const HeroScript.StateRobot ThrownOffBike = HeroScript.StateRobot.ETAT_ROBOT_CHOC_BIKE;
    internal const HeroScript.StateRobot OnBuggy = HeroScript.StateRobot.ETAT_ROBOT_RIDE_BUGGY;
    internal const HeroScript.StateRobot OnSkate = HeroScript.StateRobot.ETAT_ROBOT_RIDE_SKATE;

    /// <summary>Beyond any place: nobody knows when, for it is up to the robot or its enemies.</summary>
    private const int Others = int.MaxValue;

    /// <summary>Places on the path are told in thousandths of it.</summary>
    private const int WholePath = 1000;

    /// <param name="Run">False if the step can't go on yet.</param>
    /// <param name="Checkpoint">Where the robot starts again, if this is a checkpoint.</param>
    /// <param name="Lasts">It changes the place: a game that goes on at a later checkpoint must do it too.</param>
    /// <param name="Calls">The kinds of enemies that it sends for.</param>
    /// <param name="IntoSky">They are to fly.</param>
    /// <param name="Place">The farthest that it names, in thousandths of the path.</param>
    /// <param name="Fault">Why it can't be.</param>
    /// <param name="WaitsFor">It goes on only there, in thousandths of the path, or <see cref="Others"/>.</param>
    /// <param name="IsFilm">From here on the player watches.</param>
    internal readonly record struct Command(
        Func<bool> Run, int Checkpoint = -1, bool Lasts = false, short[]? Calls = null, bool IntoSky = false, int Place = 0,
        string? Fault = null,
        int WaitsFor = 0, bool IsFilm = false);

    /// <param name="Line">On which it begins, to name it in what goes wrong.</param>
    internal sealed record Row(Command[] Commands, [CallerLineNumber] int Line = 0);

    /// <summary>One frame of a level. In space nothing stands, and nobody comes on foot.</summary>
    internal static void RunTimeline(Tarvik2Level level)
    {
        if (level.Land != null) LevelSetup.WakeUp();
        if (IsWaiting()) return;
        CreateEnemy();
        if (level.Land != null) CreateEnemyGround();
        RunSteps(level.Script);
    }

    /// <summary>Finds what a level would do without in silence, wait for without end, or fall over in the middle of play.</summary>
    /// <exception cref="ContentException">It names the line.</exception>
    internal static void Check(Tarvik2Level level)
    {
        if (level.Enemies.Sum(static enemy => enemy.Count) is var all && all > GameController.PoolEnemy.Length)
        {
            throw level.File.Slip(nameof(level.Enemies), "",
                $"Enemies are {all} in all, and there is only room for {GameController.PoolEnemy.Length}: lower the second number of some. Only so many of a kind can be there at once.");
        }
        for (int i = 0; i < Enemies.Length; i++)
        {
            if (Enemies[i].Id != i)
                throw new ContentException($"GameScript.Enemies.cs: {Enemies[i].Template} has number {Enemies[i].Id} in place {i}. Enemies are numbered in their order, from 0 on.");
            if (Enemies[i] is Walker { Introduction: { } film } && film >= Words.Presented.Length)
                throw new ContentException($"GameScript.Enemies.cs: {Enemies[i].Template} has introduction {film}, and Words.Presented ends with {Words.Presented.Length - 1}.");
        }
        if (Array.Find(level.Enemies, static enemy => (uint)enemy.Id >= (uint)Enemies.Length) is { Count: > 0 } unknown)
        {
            throw level.File.Slip(
                nameof(level.Enemies), unknown.Id, $"Enemies has number {unknown.Id}, which has no entry in GameScript.Enemies.cs.");
        }
        if (Array.Find(level.Stargates, static percent => percent is < 0 or > 100) is var beyond and not 0)
        {
            throw level.File.Slip(
                nameof(level.Stargates), beyond, $"Stargates has one at {beyond}, and the path has hundredths from 0 to 100.");
        }
        if (level.TurretStand is { } stand && !Array.Exists(level.Kinds, kind => $"{kind.Template}(Clone)" == stand))
            throw level.File.Slip(nameof(level.TurretStand), stand, $"TurretStand is \"{stand}\", and Kinds has nothing that becomes it.");
        foreach (var (entry, from, to) in Stretches(level))
        {
            if (from < 0 || to > WholePath || from > to)
            {
                throw level.File.Slip(
                    entry, $"{from}, {to}",
                    $"{entry} has a stretch from {from} to {to}, and the path has thousandths from 0 to {WholePath}.");
            }
        }
        int reached = 0;
        foreach (var row in level.Script)
        {
            int before = reached;
            foreach (var command in row.Commands)
            {
                if (FaultOf(command, level) is { } fault) throw level.File.Slip(row.Line, $"This row {fault}.");
                if (command.Place > 0 && command.Place < reached)
                    throw level.File.Slip(row.Line, $"This row names place {command.Place}, and the robot has already come to {reached}.");
                if (command.WaitsFor is not Others) reached = Math.Max(reached, command.WaitsFor);
            }
            if (reached > before && Array.Find(row.Commands, static command => command.Checkpoint > 0).Checkpoint is > 0 and var saved
                && saved != reached)
                throw level.File.Slip(row.Line, $"This row waits for place {reached}, and saves {saved}.");
        }
    }

    private static IEnumerable<(string Entry, int From, int To)> Stretches(Tarvik2Level level) =>
    [
        .. level.Fog.Select(static zone => (nameof(level.Fog), zone.From, zone.To)),
        .. level.Inside.Select(static place => (nameof(level.Inside), place.From, place.To)),
        // The first is heard wherever no other is.
        .. level.Sounds.Skip(1).Select(static bed => (nameof(level.Sounds), bed.From, bed.To)),
        .. (level.Tunnels?.Rooms ?? []).Select(static room => (nameof(level.Tunnels.Rooms), room.From, room.To)),
        .. (level.Tunnels?.Doors ?? []).Select(static door => (nameof(level.Tunnels.Doors), door.OpensFrom, door.At)),
        .. level.FarVoice is var (_, from, to, _) ? [(nameof(level.FarVoice), from, to)] : Array.Empty<(string, int, int)>(),
    ];

    private static int InThousandths(float percentage) => (int)(percentage * 10);

    private static string? FaultOf(Command command, Tarvik2Level level)
    {
        if (command.Fault != null) return command.Fault;
        if (command.Place > WholePath) return $"names place {command.Place}, and the path ends at {WholePath}";
        if (command.Calls is not { } calls) return null;
        if (calls.Length > BagSize) return $"sends for {calls.Length} enemies, and a bag holds {BagSize}";
        foreach (short id in calls)
        {
            if (!Array.Exists(level.Enemies, enemy => enemy.Id == id))
                return $"sends for {NameOf(id)}, who isn't among the level's enemies";
            if (Enemies[id] is Flyer != command.IntoSky) return $"sends {NameOf(id)} {(command.IntoSky ? "into the sky, who is no Flyer in GameScript.Enemies.cs" : "to the ground, who only flies")}";
        }
        return null;
    }

    private static string NameOf(short id) =>
        Array.Find(
            typeof(GameScript).GetFields(), field => field.IsLiteral && field.GetRawConstantValue() is short value && value == id)?.Name
        ?? $"enemy {id}";

    private static bool IsWaiting()
    {
        if (DelayFrame < 1) return false;
        DelayFrame--;
        return true;
    }

    private static void RunSteps(Row[] timeline)
    {
        while (index < timeline.Length)
        {
            var step = timeline[index].Commands;
            for (int i = 0; i < step.Length; i++)
            {
                if (!step[i].Run()) return;
            }
            index++;
        }
    }

    /// <summary>
    /// The level has the robot watched or lets it land at once: a film that ends now runs on into that one. However short the way to
    /// the next film is, on it the robot is the player's, with its display.
    /// </summary>
    public static bool FilmIsNext()
    {
        var timeline = TimelineOf(GameController.J_Level);
        for (int step = index; step < timeline.Length; step++)
        {
            foreach (ref readonly var command in timeline[step].Commands.AsSpan())
            {
                if (command.WaitsFor > GameController.Heros_Progression) return false;
                if (command.IsFilm) return true;
            }
        }
        return false;
    }

    /// <summary>Makes the place what the steps before a checkpoint have made of it.</summary>
    private static void CatchUp(Row[] timeline)
    {
        for (int step = 0; step < index; step++)
        {
            foreach (var command in timeline[step].Commands)
            {
                if (command.Lasts) command.Run();
            }
        }
    }

    /// <summary>Whether a saved game can go on there.</summary>
    public static bool IsCheckpoint(int level, int step, int progression)
    {
        var timeline = TimelineOf(level);
        return (uint)step < timeline.Length
            && Array.Exists(timeline[step].Commands, command => command.Checkpoint == progression && progression >= 0);
    }

    private static Row[] TimelineOf(int level) => Tarvik2Levels.Find(level)?.Script ?? [];

    // ---------- questions ----------

    /// <summary>The robot has come that far, in thousandths of the path.</summary>
    internal static Command Reached(int p) => new(() => wait_percent1000(p), Place: p, WaitsFor: p);

    internal static Command Is(HeroScript.StateRobot state) => new(() => heros_state_equal(state), WaitsFor: state == Flying ? 0 : Others);

    internal static Command IsNot(HeroScript.StateRobot state) => new(() => !heros_state_equal(state));

    /// <summary>So many flyers were shot down since the bags were filled.</summary>
    internal static Command Kills(int n) => new(() => GameController.EnemyCounted >= n, WaitsFor: Others);

    /// <summary>All have come, and none is left.</summary>
    internal static Command GroundIsClear() =>
        new(static () => groundMAXtoCome <= 0 && GameController.Global_Nb_Enenmy_Ground <= 0, WaitsFor: Others);

    internal static Command SkyIsClear() => new(static () => GameController.Global_Nb_Enemy <= 0 && skyMAXtoCome <= 0, WaitsFor: Others);

    internal static Command FliesAt(float speed) => new(() => GameController.TheHeroScript!.Speed.Z >= speed);

    /// <summary>Has a camera beside the path watch the robot from one point to another, as soon as there can be such a shot.</summary>
    internal static Command Watcher(int from, int to, float x, float y, int user = 0) =>
        new(() => GameController.TheHeroScript!.SetCameraGameWatcher(from, to, new Vector3(x, y, 0), user), Place: Math.Max(from, to), IsFilm: true);

    /// <summary>The same for what can't wait: without the shot, if there can be none now.</summary>
    internal static Command WatcherIfFree(int from, int to, float x, float y, int user) =>
        All(Watcher(from, to, x, y, user)) with { Place = to };

    internal static Command MeetsBoss() => new(static () => GameController.TheHeroScript!.choisi_etat_introduction_boss());

    internal static Command BossIsDown() => new(static () => GameController.BossSpr == -100);

    // ---------- enemies ----------

    internal static Command Do(Action action) => new(() =>
    {
        action();
        return true;
    });

    /// <summary>The same for what makes the place.</summary>
    internal static Command Make(Action action) => Do(action) with { Lasts = true };

    internal static Command All(params Command[] commands) => Do(() =>
    {
        foreach (var command in commands) command.Run();
    });

    /// <summary>How long enemies wait between attacks.</summary>
    internal static Command Attacks(float normal, float laser) => Do(() =>
    {
        GameController.CoefDifAttackGround = GameController.CoefDifAttackFly = normal;
        GameController.CoefDifAttackLaserFly = laser;
    });

    /// <summary>Fills the bag of flyers: each with its way of flying.</summary>
    internal static Command Sky(params (short Enemy, int Pattern)[] bag) => Do(() =>
    {
        resetbag();
        foreach (var (enemy, pattern) in bag) addbag(enemy, pattern);
    }) with
    {
        Calls = Array.ConvertAll(bag, static entry => entry.Enemy),
        IntoSky = true,
        Fault = FaultOfWays(bag),
    };

    private static string? FaultOfWays((short Enemy, int Pattern)[] bag)
    {
        foreach (var (enemy, pattern) in bag)
        {
            if (EnemyScript.PatternOf(pattern) == null) return $"sends {NameOf(enemy)} on way {pattern}, which there isn't";
        }
        return null;
    }

    internal static Command Ground(params short[] bag) => Do(() =>
    {
        resetbag();
        foreach (short enemy in bag) addbagground(enemy);
    }) with
    {
        Calls = bag,
    };

    /// <summary>So many flyers at once.</summary>
    internal static Command Max(int n) => Do(() => GameController.Maximum_Nb_Enemy = n);

    internal static Command MaxGround(int n) => Do(() => GameController.Maximum_Nb_Enemy_Ground = n);

    /// <summary>So many in all.</summary>
    internal static Command SkyBudget(int n) => Do(() => skyMAXtoCome = n);

    internal static Command GroundBudget(int n) => Do(() => groundMAXtoCome = n);

    /// <summary>How near enemies must be before the robot's missiles look for them.</summary>
    internal static Command Offensive(float distance) => Do(() => GameController.TheHeroScript!.MinDistanceOffensive = distance);

    internal static Command Mines(int from, int to, int step, float active) => Do(() =>
    {
        for (int p = from; p <= to; p += step) GameController.InsertMine(p, active);
    }) with
    {
        Place = to,
    };

    internal static Command Cruiser() => Do(GameController.InsertCruiser);

    internal static Command Asteroids(float until, int nb) =>
        Do(() => GameController.myStructManager.insert_asteroidzone(until, nb)) with { Place = InThousandths(until) };

    internal static Command SnowBalls(int from, int to) =>
        Do(() => GameController.myStructManager.insert_generator_ground(from, to, 0, 5)) with { Place = to };

    internal static Command Boss(short id, float x, float y, float z) => Do(() =>
    {
        GameController.Delete_AllEnemyPoolBut(id);
        CreateBoss(id, new Vector3(x, y, z));
    }) with
    {
        Calls = [id],
    };

    // ---------- the way ----------

    internal static Command Delay(int frames) => Do(() => DelayFrame = frames);

    /// <summary>A continued game goes on in this very step.</summary>
    internal static Command Save(int progression) => new(() =>
    {
        AutoSave(index, progression);
        return true;
    }, progression, Place: progression);

    /// <summary>A continued game leaves for its checkpoint.</summary>
    internal static Command Reload() => new(static () =>
    {
        if (!AutoReload()) return true;
        CatchUp(TimelineOf(GameController.J_Level));
        return false;
    });

    /// <summary>The robot lands, and fights between the start and the gate.</summary>
    internal static Command Zone(int start, int end, int gate, int number) =>
        Do(() => GameController.SetGroundZone(start, end, gate, number)) with { Place = end, IsFilm = true, Fault = FaultOfZone(start, end, gate) };

    /// <summary>The gate moves on; -1 opens the way.</summary>
    internal static Command Gate(int start, int end, int gate) =>
        Do(() => GameController.UpdateGroundZone(start, end, gate)) with { Place = end, Fault = FaultOfZone(start, end, gate) };

    private static string? FaultOfZone(int start, int end, int gate) =>
        start > end ? $"has a zone from {start} to {end}, which is behind it"
        : gate >= 0 && (gate < start || gate > end) ? $"has a gate at {gate}, outside of its zone from {start} to {end}" : null;

    /// <summary>A roof or a platform that the robot can land on; without one, the floor of where there is no terrain.</summary>
    internal static Command Floor(bool isPlatform, float y, float x = 0, float tx = 0, float z = 0, float tz = 0) =>
        Make(() => GameController.TheTerrainScript!.SetFakeY(isPlatform, y, x, tx, z, tz));

    internal static Command NoFloor() => Floor(false, -1);

    internal static Command Tube(bool isOn, float radius, float y) =>
        Make(() => GameController.TheTerrainScript!.ActiveTubeMode(isOn, radius, y));

    internal static Command Terrain(bool isVisible) => Make(() => GameController.TheTerrainScript!.Visible = isVisible);

    internal static Command Stargate(float fraction) =>
        Do(() => GameController.InsertStargate(fraction)) with { Place = (int)(fraction * WholePath) };

    internal static Command Bike(int progression) =>
        Do(() => GameController.TheHeroScript!.InsertChopper(progression)) with { Place = progression };

    internal static Command Buggy(int progression) =>
        Do(() => GameController.TheHeroScript!.InsertBuggy(progression)) with { Place = progression };

    internal static Command Skate(int progression) =>
        Do(() => GameController.TheHeroScript!.InsertSkate(progression)) with { Place = progression };

    internal static Command Slide(int direction) => Do(() => GameController.TheHeroScript!.choisi_etat_slide_bike(direction));

    internal static Command Speed(float most) => Do(() => GameController.TheHeroScript!.CurrentMaxSpeedZ = most);

    // ---------- pick-ups ----------

    internal static Command Circle(float distance, BonusScript.BonusType type, int nb, float radius) =>
        Do(() => GameController.InsertBonusCircle(distance, type, nb, radius, true));

    internal static Command Ring(float distance, BonusScript.BonusType type, int nb, float radius, float y = 0) =>
        Do(() => GameController.InsertBonusCircleCenter(distance, type, nb, radius, false, new Vector3(0, y, 0)));

    internal static Command Spiral(
        float percentage, BonusScript.BonusType type, int nb, float radius, int total, bool fromGround, float apart) =>
        Do(() => GameController.InsertBonusSpirale(percentage, type, nb, radius, total, false, fromGround, apart)) with { Place = InThousandths(percentage) };

    internal static Command PlasmaGun(float progression) =>
        Do(() => GameController.InsertBonusPlasmaGun(progression, Vector3.Zero, 100, true)) with { Place = (int)progression };

    // ---------- light and air ----------

    internal static Command Light(float intensity) => Do(() => GameController.MainLightIntensityTarget = intensity);

    internal static Command Sun(float x, float y, float z)
    {
        var turn = Maths.Euler(x, y, z);
        return Do(() => GameController.MainLightRotationTarget = turn);
    }

    internal static Command Colour(float r, float g, float b) => Do(() => GameController.MainLightColorTarget = new Color(r, g, b));

    /// <summary>The same in steps of 255.</summary>
    internal static Command Colour255(int r, int g, int b) => Colour(r / 255f, g / 255f, b / 255f);

    internal static Command Ambient(float r, float g, float b) => Do(() => RenderSettings.Ambient = new Color(r, g, b));

    internal static Command SkyColour(float r, float g, float b) => Do(() => GameController.SkyColorDest = new Color(r, g, b));

    internal static Command Tint(float r, float g, float b) => Do(() => GameController.CurrentLevelTintExploded = new Color(r, g, b));

    internal static Command AtmosphereSpeed(float speed) => Do(() => GameController.UpdateAtmosphereSpeed = speed);

    internal static Command NoFlare() => Do(static () => GameController.GCO.SwitchLensFlare(false));

    internal static Command SkyIsVisible(bool isVisible) => Make(() => GameController.ShowSkySphere(isVisible));

    internal static Command Snow(float more) => Do(() => GameController.SnowAjout = more);

    internal static Command Thunder(bool isOn) => Do(() => GameController.ThunderFlag = isOn);

    internal static Command Wind(bool isOn) => Do(() => GameController.VentFlag = isOn);

    internal static Command Blinking(bool isOn) => Make(() => GameController.ModeClignoteLight = isOn);

    internal static Command Stars(float light) => Do(() => GameController.myStructManager.StarfieldLightToGo = light);

    internal static Command RayLight(float progression) =>
        Do(() => GameController.InsertRaylight(progression, 810, 600, 100, 700, 250, 700, 2)) with { Place = (int)progression };

    // ---------- beginning and end ----------

    internal static Command CanShoot() => Do(static () => GameController.Heros_CanShoot = true);

    internal static Command StartPlay() => Do(static () => GameController.Heros_Time_Is_On = GameController.Heros_Draw_Overlay = true);

    internal static Command Won() => Do(static () =>
    {
        GameController.Maximum_Nb_Enemy = 0;
        GameController.KillBonus = true;
        GameController.Heros_Time_Is_On = GameController.Heros_Draw_Overlay = false;
        GameController.TheHeroScript!.choisi_etat_introduction_gagne();
    });
}
