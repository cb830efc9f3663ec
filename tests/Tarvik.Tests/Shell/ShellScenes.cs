using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Shell;

/// <summary>The scenes before the games, with the plainest content that they can load and hands that a test moves.</summary>
public sealed class ShellScenes : IDeviceFeed, IDisposable
{
    private static readonly string[] Textures =
    [
        "logo", "logo-parts", "logo-backdrop", "touch-controls", "buttontex0", "buttontex0-keys", "font", "Bg1tex", "Bg2tex",
        "FrontEndtex0", "FrontEndtex1", "FrontEndtex2", "FrontEndtex3", "FrontEndtex4", "FrontEndtex5",
    ];

    private static readonly string[] Sounds =
        ["SAMPLE_curmove", "SAMPLE_decided", "SAMPLE_missile", "SAMPLE_thrust1", "SAMPLE_bang", "SAMPLE_power", "SAMPLE_glissand"];

    private readonly ContentStore before = Assets.Store;
    private readonly string folder = Directory.CreateTempSubdirectory("tarvik").FullName;

    public ShellScenes()
    {
        World.Clear(survivorsToo: true);
        App.Reset();
        var store = new ContentStore(folder);
        void Add(ContentKind kind, string name, object content)
        {
            string hash = $"aa{kind}{name}";
            store.Save(hash, ContentFile.Write(content));
            store.Add(kind, name, hash);
        }
        // A grey that lets fades be seen.
        foreach (string name in Textures) Add(ContentKind.Texture, name, new TextureData(1, 1, [90, 90, 90, 255]));
        foreach (string name in Sounds) Add(ContentKind.Sound, name, new SoundData(44100, 1, 10, SoundCoding.Pcm16, new byte[20]));
        foreach (string name in new[] { "Embleme", "heros1prefab" })
            Add(ContentKind.Model, name, new ModelData([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One)], []));
        Add(ContentKind.Bytes, "font-metrics", new FontData(new FontGlyph[FontData.Last - FontData.First + 1]).Write());
        Assets.Store = store;
        Devices.Feed = this;
        // A key was used last: no pointer's buttons are left from another test.
        Press(GameAction.ButtonA);
        GameSetup.Register();
        Scenes.Register("tarvik1", new SceneRecipe(_ => { }, () => SceneCameras.CreateMain()));
        TheJoyScript.LastInputType = InputSource.Joystick;
        VirtualControllerManager.AllowPlayerControl(false);
    }

    /// <summary>What the hands do in every step until a test changes it.</summary>
    public Action<Devices.DeviceState> Hands { get; set; } = _ => { };

    public int Pads { get; set; } = 1;

    public void Sample(Devices.DeviceState state)
    {
        state.CountJoysticks(Pads);
        Hands(state);
    }

    public static void Step(int count = 1)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    public static void Open(string scene)
    {
        Scenes.Load(scene);
        World.Step();
    }

    /// <summary>Holds a button for one step and lets it go for another.</summary>
    public void Press(GameAction action)
    {
        Hands = state => state.Hold(action);
        World.Step();
        Hands = _ => { };
        World.Step();
    }

    /// <summary>A finger that comes down in one step, in fractions of the screen from the bottom left.</summary>
    public void Tap(float x, float y)
    {
        Hands = state => state.Touch(new Touch(0, new Vector2(x * Display.Width, y * Display.Height), TouchPhase.Began));
        World.Step();
        Hands = _ => { };
        World.Step();
    }

    /// <summary>The mouse, which goes there first and is then pressed and let go.</summary>
    public void Click(float x, float y)
    {
        foreach (bool pressed in new[] { false, true, false })
        {
            Hands = state => state.PointMouse(new Vector2(x * Display.Width, y * Display.Height), pressed);
            World.Step();
        }
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        // The keyboard is there for the next test.
        Pads = 1;
        Hands = _ => { };
        World.Step();
        Devices.Feed = null;
        App.Reset();
        Assets.Store = before;
        GameSetup.Register();
        Directory.Delete(folder, recursive: true);
    }
}
