using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>Sets a scene up and steps it, as the window would.</summary>
internal sealed class Stage
{
    private readonly Options options;
    private bool isThere;

    public Stage(Options options)
    {
        this.options = options;
        string index = Path.Combine("artifacts", "content.index");
        if (!File.Exists(index)) throw new ContentException("There is no built content. Build it with: dotnet run --project src/Content");
        Assets.Store = ContentStore.Open(ContentStore.DefaultFolder, index);
        Storage.Folder = Directory.CreateTempSubdirectory("tarvik").FullName;
        SeededRandom.Shared = new SeededRandom(options.Seed);
        if (options.Autopilot) Devices.Feed = new Game1Autopilot();
        else if (options.Hands != "" || Devices.Feed == null) Devices.Feed = new ScriptedHands(options.Hands);
        GameSetup.Register();
        Scenes.Load(options.Scene);
        World.Step();
        while (Scenes.IsChanging) World.Step();
        if (options.Phase != null || options.Level != null) GoTo(options.Phase, options.Level);
    }

    /// <summary>The same start, but in a window, with the machine's own devices unless the hands are told what to do.</summary>
    public static int Play(Options options) => GameHost.Run(mouseIsFinger: false, () => new Stage(options));

    /// <summary>Steps done since the scene stands.</summary>
    public int Steps { get; private set; }

    public void Step()
    {
        foreach (var (step, name, value) in options.Changes)
        {
            if (step == Steps) State.Write(name, value);
        }
        if (options.From > 0 && !isThere) isThere = Game1Course.SkipTo(options.From);
        World.Step();
        if (Scenes.IsFresh) World.Step();
        Steps++;
    }

    public void End()
    {
        World.Clear(survivorsToo: true);
        Directory.Delete(Storage.Folder, recursive: true);
    }

    /// <summary>As the games' own controllers do it: the phase that follows the first one is replaced.</summary>
    private void GoTo(string? phase, int? level)
    {
        var (controller, levelName, play) = options.Scene == "tarvik2"
            ? ("GameController", "GameController.J_Level", "PHASE_game")
            : ("Tarvik1GameController", "GV.J_Level", "PHASE_play");
        if (level != null) State.Write(levelName, $"{level}");
        State.Write($"{controller}.overridePhase", phase ?? play);
    }
}
