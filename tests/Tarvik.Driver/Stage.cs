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
        if (needsPilot && pilot == null)
            throw new ArgumentException($"The scene {options.Scene} belongs to no game: it has no levels, no phases and no pilot.");
        OpenContent();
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

    /// <summary>Comes before all else: what the games tell about themselves names textures.</summary>
    public static void OpenContent()
    {
        string index = Path.Combine("artifacts", "content.index");
        if (!File.Exists(index)) throw new ContentException("There is no built content. Build it with: dotnet run --project src/Content");
        Assets.Store = ContentStore.Open(ContentStore.DefaultFolder, index);
    }

    /// <summary>The same start, but in a window, with the machine's own devices unless the hands are told what to do.</summary>
    public static int Play(Options options) => GameHost.Run(mouseIsFinger: false, () =>
    {
        var stage = new Stage(options, Devices.Feed);
        Devices.Feed = new Prompter(stage, Devices.Feed!);
    });

    /// <summary>Who plays; null in scenes that belong to no game.</summary>
    public Pilot? Pilot => pilot;

    /// <summary>Steps done since the scene stands.</summary>
    public int Steps { get; private set; }

    public void Step()
    {
        Prepare();
        World.Step();
        if (Scenes.IsFresh) World.Step();
        Steps++;
    }

    /// <summary>Nothing is saved yet, and what will be goes with this program, however it ends.</summary>
    private static string MakeFolder()
    {
        string folder = Directory.CreateTempSubdirectory("tarvik").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            // What is still being written would complain that its folder is gone.
            Storage.Finish();
            Directory.Delete(folder, recursive: true);
        };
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
