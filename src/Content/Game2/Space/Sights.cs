using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>Something that drifts beside the chain, below the flight: there it hides nobody.</summary>
/// <param name="Turn">About y, in degrees.</param>
/// <param name="Speed">Forward, in units a second.</param>
/// <param name="Spin">Degrees a second.</param>
/// <param name="Beat">By how much it swells and shrinks while it swims.</param>
/// <param name="Every">Shows only for a moment, again and again after so many seconds.</param>
/// <param name="Bursts">So many seconds after it has set out.</param>
/// <param name="Near">It waits in its place until the camera is so near, so that everybody meets it there.</param>
public readonly record struct Sight(
    string Model, float X, float Y, float Z, float Turn = 0, float Scale = 1, float Speed = 0, float Spin = 0, float Beat = 0,
    float Every = 0, float Bursts = 0, float Near = 6000);

/// <summary>Each stage's own company. Something new comes into view at every tenth of the way.</summary>
public sealed class Sights : IContentModule
{
    private static readonly Sight[] Ice =
    [
        new("IceBarge", -640, -1010, 2300, 8, 1.4f, 40), new("IceBerg", 760, -1260, 3700, 20, 1.7f, Spin: 2),
        new("IceBarge", 670, -1080, 6300, -6, 1.4f, 40), new("IceBarge", 850, -1260, 5700, -6, 1.4f, 40), new("IceComet", -1120, -1690, 8600, 62, 1.3f, 60),
        new("IceBerg", -810, -1370, 10800, 70, 2.2f, Spin: -2), new("IceBerg", 690, -1010, 13000, 130, 1, Spin: 4),
        new("IceBarge", -670, -1120, 15200, 4, 1.4f, 40), new("IceBarge", -870, -1330, 14700, 4, 1.4f, 40), .. Strike(18600),
        new("IceBerg", 840, -1440, 20600, 200, 2.5f, Spin: 2), new("IceBerg", -670, -1010, 22400, 10, 1, Spin: -4),
        new("IceBarge", 720, -1150, 25000, -8, 1.4f, 40), new("IceBerg", -860, -1440, 27600, 300, 2.2f, Spin: 2),
        new("IceComet", -1280, -1950, 31600, 58, 1.6f, 60), new("IceBerg", 760, -1150, 31400, 250, 1.4f, Spin: 3), new("IceBarge", -710, -1150, 34400, 6, 1.4f, 40),
    ];

    private static readonly Sight[] Desert =
    [
        new("SailShip", 660, -1010, 2400, -10, 1.4f, 45), new("SailShip", -760, -1220, 3800, 8, 1.4f, 45), new("SailWreck", 720, -1080, 6600, 70, 1.4f, Spin: 3),
        new("SandMoon", -1060, -1760, 8800, 0, 1.8f, Spin: 2), new("SailShip", 690, -1120, 11000, -6, 1.4f, 45), new("SailShip", 940, -1370, 10500, -6, 1.6f, 45),
        new("SailWreck", -690, -1080, 13400, 160, 1.4f, Spin: -4), new("SailShip", -720, -1150, 15800, 12, 1.6f, 45), .. Caravan(18700),
        new("SailShip", -710, -1080, 20800, 6, 1.4f, 45), new("SailShip", -970, -1330, 20300, 6, 1.4f, 45), new("SailWreck", 710, -1120, 23600, 10, 1.7f, Spin: 3),
        new("SailShip", 740, -1190, 26000, -8, 1.6f, 45), new("SailWreck", -720, -1150, 28000, 220, 1.6f, Spin: 4), new("SandMoon", -1150, -1840, 31200, 120, 1.9f, Spin: 2),
        new("SailShip", 690, -1080, 32600, -4, 1.4f, 45), new("SailShip", -720, -1220, 35000, 8, 1.4f, 45),
    ];

    private static readonly Sight[] Lava =
    [
        new("Crucible", -740, -1150, 2900, 0, 1.4f), new("BurstMoon", 940, -1520, 4600, 0, 1.4f, Spin: 2), .. Battle(-1, 7000), new("Crucible", 760, -1190, 9800, 40, 1.4f),
        new("BurstMoon", -980, -1520, 12600, 90, 1.6f, Spin: -2), .. Battle(1, 15800), .. LastStand(18700),
        new("BurstMoon", 980, -1520, 21200, 200, 1.8f, Spin: 2), .. Battle(-1, 24200), new("Crucible", 760, -1220, 27000, 70, 1.4f), .. Battle(1, 30000),
        new("BurstMoon", -1020, -1600, 32400, 300, 1.8f, Spin: -2), new("Crucible", 760, -1220, 34800, 10, 1.4f),
    ];

    private static readonly Sight[] Alien =
    [
        .. Swarm(-1, 2400), new("VoidReef", 760, -1150, 4000, 20, 1.4f, Spin: 2), new("Leviathan", -970, -1530, 7400, 14, 1.4f, 10), .. Swarm(1, 9600),
        new("VoidReef", -760, -1220, 12400, 120, 1.7f, Spin: -2), .. Swarm(-1, 15400), new("Leviathan", -2500, -1250, 18900, 78, 2.8f, 210, Near: 4200), .. Swarm(1, 18200),
        new("VoidReef", -720, -1150, 20800, 220, 1.4f, Spin: 2), .. Swarm(1, 23400), new("VoidReef", 790, -1300, 26400, 300, 1.9f, Spin: -2),
        new("Leviathan", -970, -1580, 29600, 12, 1.7f, 10), .. Swarm(1, 31800), .. Swarm(-1, 34600),
    ];

    public static readonly Sight[][] All = [Ice, Desert, Lava, Alien];

    // Halfway something crosses the way that no other stage has: between the chain and the robot, below the lowest place to
    // which it dives, where it hides nobody. It sets out in time to be in the middle of the picture.
    private const float InTime = 2600;

    /// <summary>A comet hits a berg.</summary>
    private static Sight[] Strike(float z) =>
    [
        new("IceComet", -4350, -270, z, 88, .42f, 420, Near: InTime), new("IceBerg", 470, -330, z + 40, 30, .8f, Spin: 2, Bursts: 11.2f, Near: InTime), new("IceBerg", 1150, -1500, z + 900, 130, 1.5f, Spin: -3),
    ];

    /// <summary>The free traders run the blockade, all at once.</summary>
    private static Sight[] Caravan(float z)
    {
        var ships = new Sight[7];
        for (int i = 0; i < ships.Length; i++) ships[i] = new("SailShip", 1700 + (i + 1) / 2 * 330, -250 - i * 4, z + (i % 2 == 0 ? 1 : -1) * (i + 1) / 2 * 260, -88, i == 0 ? .95f : .6f, 230, Near: InTime);
        return ships;
    }

    /// <summary>The rebels hunt the fleet's largest ship, and get it.</summary>
    private static Sight[] LastStand(float z) =>
    [
        new("Frigate", 2000, -340, z, -86, 1.7f, 230, Bursts: 8.8f, Near: InTime), new("RebelFrigate", 2500, -300, z - 270, -84, .62f, 250, Near: InTime),
        new("RebelFrigate", 2600, -310, z + 270, -88, .62f, 250, Near: InTime), new("RebelFrigate", 2950, -290, z - 20, -86, .75f, 250, Near: InTime),
    ];

    /// <summary>Two ships exchange fire across the void.</summary>
    private static Sight[] Battle(float side, float z) =>
    [
        new("Frigate", side * 460, -1100, z, 0, 1.5f, 30), new("RebelFrigate", side * 1460, -1150, z + 80, 0, 1.5f, 30),
        new("Salvo", side * 460, -1100, z, side > 0 ? 0 : 180, 1.3f, 30, Every: 1.7f), new("RebelSalvo", side * 1460, -1130, z + 80, side > 0 ? 180 : 0, 1.3f, 30, Every: 2.3f),
    ];

    private static Sight[] Swarm(float side, float z) =>
    [
        new("VoidJelly", side * 560, -900, z, side * -8, 1.1f, 35, Beat: .10f), new("VoidJelly", side * 860, -1250, z + 330, side * -14, 1.9f, 30, Beat: .08f),
        new("VoidJelly", side * 1000, -1000, z - 260, side * 6, 1, 38, Beat: .12f),
    ];

    public void Register(ContentCatalog catalog)
    {
        void Add(string name, Func<MeshData> build) => catalog.Model(name, () => ModelData.Of(name, build()));
        Add("IceBerg", IceHarvest.Berg);
        Add("IceBarge", IceHarvest.Barge);
        Add("IceComet", IceHarvest.Comet);
        Add("SailShip", SailFleet.Ship);
        Add("SailWreck", SailFleet.Wreck);
        Add("SandMoon", SailFleet.Moon);
        Add("BurstMoon", Forges.BurstMoon);
        Add("Crucible", Forges.Crucible);
        Add("Frigate", () => Forges.Frigate(false));
        Add("RebelFrigate", () => Forges.Frigate(true));
        Add("Salvo", () => Forges.Salvo(false));
        Add("RebelSalvo", () => Forges.Salvo(true));
        Add("VoidJelly", LivingSpace.Jelly);
        Add("VoidReef", LivingSpace.Reef);
        Add("Leviathan", LivingSpace.Leviathan);
    }
}
