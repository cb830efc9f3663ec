using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Engine;
using MUSIC = Tarvik.GameController.MUSIC;

namespace Tarvik;

/// <summary>All that makes a level what it is. Stretches of the way are told in thousandths of it.</summary>
internal sealed record Tarvik2Level
{
    public Tarvik2Level([CallerFilePath] string path = "") => File = new LevelFile(path);

    /// <summary>In which it is written, to name it in what goes wrong.</summary>
    public LevelFile File { get; }

    /// <param name="Clouds">A picture that drifts over the place's own sky.</param>
    /// <param name="Lights">A model of what shines in it.</param>
    public sealed record SkyEntry(string Template, Color Tint, string? Clouds = null, string? Lights = null);

    /// <param name="Turn">Where it shines, in degrees.</param>
    public readonly record struct SunLight(float Strength, Color Color, Vector3 Turn);

    /// <summary>How far one sees, from the first place to the last.</summary>
    public readonly record struct FogZone(int From, int To, int Near, int Far, int LastNear, int LastFar, int Red, int Green, int Blue);

    private TaggedObjectInfo[]? table;

    /// <summary>The way that the robot takes.</summary>
    public required Func<byte[]> Course { get; init; }

    /// <summary>The ground under it; there is none in space.</summary>
    public string? Land { get; init; }

    public required SkyEntry Sky { get; init; }

    public required Look Look { get; init; }

    /// <summary>Where the way has a mood of its own.</summary>
    public PlaceMood.Stretch[] Inside { get; init; } = [];

    /// <summary>What the place sounds like by itself. The first is heard wherever no other is.</summary>
    public required PlaceSound.Bed[] Sounds { get; init; }

    public required MUSIC Music { get; init; }

    /// <summary>Its arrangement of the piece that begins with every fight on foot.</summary>
    public string FightMusic { get; init; } = nameof(GameController.MusicLevel2Battle);

    /// <summary>Light from everywhere; without a value the scene's own stays.</summary>
    public Color? Ambient { get; init; }

    public required SunLight Sun { get; init; }

    public bool HasLensFlare { get; init; }

    public bool HasSnow { get; init; }

    public bool HasAsh { get; init; }

    public required FogZone[] Fog { get; init; }

    /// <summary>Without it the rows only say what the air would be.</summary>
    public bool HasFog { get; init; } = true;

    /// <summary>Puts up the landscape that nobody can reach.</summary>
    public required Action Dress { get; init; }

    public LevelTunnels? Tunnels { get; init; }

    /// <summary>In hundredths of the way.</summary>
    public int[] Stargates { get; init; } = [];

    /// <summary>The file of what stands there.</summary>
    public string? Placements { get; init; }

    /// <summary>The kinds of things that stand there. The file names them by their template.</summary>
    public LevelKind[] Kinds { get; init; } = [];

    /// <summary>Room for what each kind bursts into.</summary>
    public int DebrisEntries { get; init; } = 256;

    /// <summary>The enemies that may come, how many of them at once, 64 in all, and whether they burst into pieces of their own.</summary>
    public required (short Id, int Count, bool Bursts)[] Enemies { get; init; }

    /// <summary>Storms drive sand over the ground.</summary>
    public bool HasWind { get; init; }

    public bool HasLanterns { get; init; }

    /// <summary>The robot needs a lamp of its own to be seen.</summary>
    public bool IsNight { get; init; }

    public bool HasTurningSky { get; init; }

    /// <summary>How much of a lightning the sky shows.</summary>
    public Color SkyFlash { get; init; } = new(0.25f, 0.25f, 0.25f);

    /// <summary>What glows here pulses between this and one more; without a value nothing does.</summary>
    public float? LeastGlow { get; init; }

    /// <summary>How fast flyers come, as a share of what is usual.</summary>
    public float FlyerSpeed { get; init; } = 1;

    /// <summary>Its name, as the announcer calls it.</summary>
    public Func<AudioClip?>? BossCall { get; init; }

    /// <summary>The boss's voice and light, which tell of it on the last stretch before it.</summary>
    public (string Sound, int From, int To, Color Light)? FarVoice { get; init; }

    /// <summary>What is thrown up where something digs itself out, from its first colour to its last.</summary>
    public (Color First, Color Last)? Soil { get; init; }

    /// <summary>Nothing grows higher up.</summary>
    public float HerbsBelow { get; init; } = 1_000_000;

    /// <summary>On what the great turret stands: it is hidden along with it.</summary>
    public string? TurretStand { get; init; }

    /// <summary>Makes what only this level has, most of it things that wait for their moment, and names what glows there.</summary>
    public Action? AddExtras { get; init; }

    /// <summary>Milliseconds that the robot has.</summary>
    public int Time { get; init; } = 1500000;

    public required GameScript.Row[] Script { get; init; }

    /// <summary>What stands there, read once.</summary>
    public TaggedObjectInfo[] Table => table ??= LevelTable.Read(Placements!, Kinds);
}
