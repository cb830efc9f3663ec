using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>The army of game two by the names that the levels load, with the parts that the game looks for.</summary>
public sealed class GuestModels : IContentModule
{
    private static readonly (string Name, Func<string, Rig> Build, string[] Parts)[] All =
    [
        ("SharkPrefab", name => Shark.Build(name, Livery.Guest), []),
        ("MantaPrefab", name => Manta.Build(name, Livery.Guest), []),
        ("CrabPrefab", name => CrabPod.Build(name, Livery.Guest), []),
        ("SfBigShip", name => Ships.Bud(name, Livery.Guest), []),
        ("SfHover", name => Ships.Parasol(name, Livery.Guest), []),
        ("SfShip1", name => Ships.Dragonfly(name, Livery.Guest), []),
        ("HelicoPrefab", name => Gunship.Build(name, Livery.Guest), ["Heli02Prop"]),
        ("L3Fighter12Prefab", name => DesertFlyers.Moon(name, Livery.Guest), []),
        ("L3Bomber02Prefab", name => DesertFlyers.Feast(name, Livery.Guest), []),

        ("RaptorPrefab", name => Raptor.Build(name, Livery.Guest), ["Bip01 L Hand", "Bip01 R Hand"]),
        ("RaptorPrefab2", name => Raptor.Build(name, Livery.Host), ["Bip01 L Hand", "Bip01 R Hand"]),
        ("TrooperPrefab", name => Trooper.Build(name, Livery.Guest), ["Bip01 R Hand"]),
        ("Trooper2Prefab", name => Trooper.Build(name, Livery.Host), ["Bip01 R Hand"]),
        ("CrawlerPrefab", name => WalkingTable.Build(name, Livery.Guest), ["Bip01"]),
        ("MechPrefab", name => DrumMajor.Build(name, Livery.Guest), ["gun_left", "gun_right", "Bip01 Footsteps"]),
        ("DogPrefab", name => Poodle.Build(name, Livery.Guest), ["Bip01 L Hand", "Bip01 Footsteps"]),
        ("MechCityPrefab", name => Peacock.Build(name, Livery.Guest), ["Object02", "Object03", "Bip01 Footsteps"]),
        ("MonsterTrollPrefab", name => FireGuest.Build(name, Livery.Guest), ["Bip01_L_Hand", "Bip01_R_Hand", "Bip01 Footsteps"]),
        ("GargoylePrefab", name => Gargoyle.Build(name, Livery.Guest), ["Bip01 L Hand", "Bip01 R Hand", "Bip01 Footsteps"]),
        ("Chimera2_Jungle_Prefab", name => TwoFaces.Build(name, Livery.Guest), ["Object05", "Object04", "Bip01 Footsteps"]),
        ("EnemyBallPrefab", name => RollingHead.Build(name, Livery.Guest), ["Boule"]),
        ("WurmPrefab", name => Worm.Build(name, Livery.Guest), ["bone01", "bone14"]),
        ("Wurm2Prefab", name => Worm.Build(name, Livery.Host), ["bone01", "bone14"]),
    ];

    public void Register(ContentCatalog catalog)
    {
        foreach (var (name, build, parts) in All)
        {
            catalog.Model(name, () => Repertoire.Widen(Repertoire.WithLeap(build(name), name).Build(7, 9, 64, .2f), name));
            if (parts.Length > 0) catalog.ExpectParts(name, parts);
        }
    }
}
