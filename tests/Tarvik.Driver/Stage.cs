using System.Linq;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>Sets a scene up and steps it, as the window would.</summary>
internal sealed class Stage
{
    private readonly Options options;
    private readonly Pilot? pilot;
    private bool isThere;

    /// <param name="hands">The machine's own devices, which play unless the options tell otherwise.</param>
    public Stage(Options options, IDeviceFeed? hands = null)
    {
        this.options = options;
        pilot = Pilot.Of(options.Scene);
        if (options.Person) pilot?.BePerson(options.Seed);
        if (pilot != null) (pilot.IsPeaceful, pilot.Learns, pilot.Edge) = (options.Peaceful, options.Learns, options.Edge);
        isThere = options.From == 0;
        bool needsPilot = options.Autopilot || options.Phase != null || options.Level != null || !isThere;
        if (needsPilot && pilot == null) throw new ArgumentException($"The scene {options.Scene} belongs to no game: it has no levels, no phases and no pilot.");
        string index = Path.Combine("artifacts", "content.index");
        if (!File.Exists(index)) throw new ContentException("There is no built content. Build it with: dotnet run --project src/Content");
        Assets.Store = ContentStore.Open(ContentStore.DefaultFolder, index);
        Storage.Folder = MakeFolder();
        App.Reset();
        SeededRandom.Shared = new SeededRandom(options.Seed);
        Devices.Feed = options.Autopilot ? pilot : hands == null || options.Hands != "" ? new ScriptedHands(options.Hands) : hands;
        GameSetup.Register();
        Scenes.Load(options.Scene);
        World.Step();
        while (Scenes.IsChanging) World.Step();
        if (options.Phase != null || options.Level != null) pilot!.GoTo(options.Phase, options.Level);
    }

    /// <summary>The same start, but in a window, with the machine's own devices unless the hands are told what to do.</summary>
    public static int Play(Options options) => GameHost.Run(mouseIsFinger: false, () =>
    {
        var stage = new Stage(options, Devices.Feed);
        Devices.Feed = new Prompter(stage, Devices.Feed!);
    });

    /// <summary>Steps done since the scene stands.</summary>
    public int Steps { get; private set; }

    private bool isFighting, isOver;
    private int began, had;
    private readonly Dictionary<SceneObject, (float Gap, float Far, float Up, float Radius, float Pitch, float Way)> near = [];
    private static readonly string Rules = Environment.GetEnvironmentVariable("RULES") ?? "";

    public void Step()
    {
        Prepare();
        if (Rules.Contains("boss"))
        {
            string[] w = Rules.Split(' ');
            int life = int.Parse(w[1]), arrive = int.Parse(w[2]);
            if (!isFighting && life > 0)
            {
                foreach (var e in GameController.PoolEnemy!) if (e?.GetComponent<Boss>() is { } b) b.TheLife = life;
            }
            bool fights = GameController.BossSpr is >= 162 and <= 166;
            if (fights && !isFighting)
            {
                isFighting = true;
                began = Steps;
                if (arrive > 0) Array.Clear(GameController.Heros_Super_Weapon);
                if (arrive > 0) (GameController.Heros_Energy, GameController.Heros_Shield, GameController.Heros_Lock) = (arrive, 0, int.Parse(w[3]));
                had = GameController.Heros_Energy + GameController.Heros_Shield;
                Console.WriteLine($"B begins with {had}, lock {GameController.Heros_Lock}");
            }
            if (isFighting && !isOver && (GameController.Heros_Energy < 1 || GameController.BossEnergieCurrent == 0))
            {
                isOver = true;
                Console.WriteLine($"B {(GameController.Heros_Energy < 1 ? "LOST" : "won")} after {(Steps - began) / 60f:F0} s, left {GameController.Heros_Energy + GameController.Heros_Shield}, boss {GameController.BossEnergieCurrent}, lock {GameController.Heros_Lock}");
                Environment.Exit(0);
            }
        }
        if (Rules.Contains("nolock"))
        {
            GameController.Heros_Lock = 0;
            GameController.Heros_Skin_Weapon = Rules.Contains("skin1") ? 1 : Rules.Contains("skin2") ? 2 : Rules.Contains("skin3") ? 3 : 0;
            Array.Clear(GameController.Heros_Super_Weapon);
            if (GameController.Heros_Energy is > 0 and < 100) GameController.Heros_Energy = 160;
        }
        World.Step();
        if (Scenes.IsFresh) World.Step();
        Steps++;
        if (Rules.Contains("shots") && GameScript.index is 9 or 23 && GameController.TheHeros is { } me)
        {
            foreach (var thing in GameController.DynamicObject)
            {
                if (thing?.GetComponent<HeroBulletScript>() == null) continue;
                if (!thing.IsActive)
                {
                    if (near.Remove(thing, out var n)) Console.WriteLine($"S {Steps} closest {n.Gap:F0} to a flyer {n.Far:F0} away, up {n.Up:F0}, radius {n.Radius:F0}, pitch {n.Pitch:F0}, lived {n.Way:F0}, state {GameController.TheHeroScript!.PlayerState}");
                    continue;
                }
                foreach (var e in GameController.PoolEnemy)
                {
                    if (e is not { IsActive: true } || e.GetComponent<EnemyScript>() == null) continue;
                    float gap = System.Numerics.Vector3.Distance(e.Position, thing.Position);
                    if (!near.TryGetValue(thing, out var o) || gap < o.Gap)
                        near[thing] = (gap, System.Numerics.Vector3.Distance(e.Position, me.Position), e.Position.Y - me.Position.Y, e.GetComponentInChildren<SphereCollider>()!.Radius, MathF.Asin(thing.Forward.Y) * 57.3f, System.Numerics.Vector3.Distance(thing.Position, me.Position));
                }
            }
        }
        if (Rules.Contains("trace") && Steps % 30 == 0 && GameScript.index is 9 or 23 && GameController.TheHeros is { } r)
        {
            var hero = GameController.TheHeroScript!;
            var list = string.Join(" ", GameController.PoolEnemy!.Where(e => e is { IsActive: true } && e.GetComponent<EnemyScript>() != null).Select(e => { var w = e!.Position - r.Position; var l = System.Numerics.Vector3.Transform(w, System.Numerics.Quaternion.Inverse(r.Rotation)); return $"[{w.Length():F0} up{w.Y:F0} off{MathF.Atan2(new System.Numerics.Vector2(l.X, l.Y).Length(), l.Z) * 57.3f:F0} sh{e.GetComponent<EnemyScript>()!.Shield_Energy}]"; }));
            Console.WriteLine($"T {Steps} {hero.PlayerState} prog {GameController.Heros_Progression} counted {GameController.EnemyCounted} {list}");
        }
    }

    /// <summary>Nothing is saved yet, and what will be goes with this program, however it ends.</summary>
    private static string MakeFolder()
    {
        string folder = Directory.CreateTempSubdirectory("tarvik").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        return folder;
    }

    /// <summary>What the options want before the next step.</summary>
    private void Prepare()
    {
        foreach (var (step, name, value) in options.Changes)
        {
            if (step == Steps) State.Write(name, value);
        }
        if (!isThere) isThere = pilot!.SkipTo(options.From);
    }

    /// <summary>Every step of a window asks for the hands first: the moment to do what the options want.</summary>
    private sealed class Prompter(Stage stage, IDeviceFeed hands) : IDeviceFeed
    {
        public void Sample(Devices.DeviceState state)
        {
            stage.Prepare();
            stage.Steps++;
            hands.Sample(state);
        }
    }
}
