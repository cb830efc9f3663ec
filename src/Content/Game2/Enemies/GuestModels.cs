/*
 * Enters the flying, walking and rolling enemies of game two into the content catalogue. One table
 * pairs each model name with a delegate that builds its rig in a chosen livery, a key into the
 * repertoire and the part names to expect. Register walks that table once and passes on a deferred
 * build for each row, so the delegates run only when such a build is called.
 */
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>The army of game two by the names that the game loads.</summary>
public sealed class GuestModels : IContentModule
{
    /// <param name="Manners">Whose repertoire widens its motions; flyers need none.</param>
    /// <param name="Parts">That the game looks for.</param>
    private sealed record Guest(string Name, Func<string, Rig> Build, string Manners = "", params string[] Parts);

    /// <summary>
    /// The parts are a params tail behind an optional string. A row with parts but no repertoire
    /// must therefore write out the empty third argument, as HelicoPrefab does, or its first part
    /// name would be taken for Manners. Part names have to match those that the builders add to
    /// their rigs.
    /// </summary>
    private static readonly Guest[] All =
    [
        new("SharkPrefab", name => Shark.Build(name, Livery.Guest)),
        new("MantaPrefab", name => Manta.Build(name, Livery.Guest)),
        new("CrabPrefab", name => CrabPod.Build(name, Livery.Guest)),
        new("SfBigShip", name => Ships.Bud(name, Livery.Guest)),
        new("SfHover", name => Ships.Parasol(name, Livery.Guest)),
        new("SfShip1", name => Ships.Dragonfly(name, Livery.Guest)),
        new("HelicoPrefab", name => Gunship.Build(name, Livery.Guest), "", "Heli02Prop"),
        new("L3Fighter12Prefab", name => DesertFlyers.Moon(name, Livery.Guest)),
        new("L3Bomber02Prefab", name => DesertFlyers.Feast(name, Livery.Guest)),

        new("RaptorPrefab", name => Raptor.Build(name, Livery.Guest), "Raptor", "Bip01 L Hand", "Bip01 R Hand"),
        new("RaptorPrefab2", name => Raptor.Build(name, Livery.Host), "Raptor", "Bip01 L Hand", "Bip01 R Hand"),
        new("TrooperPrefab", name => Trooper.Build(name, Livery.Guest), "Trooper", "Bip01 R Hand"),
        new("Trooper2Prefab", name => Trooper.Build(name, Livery.Host), "Trooper", "Bip01 R Hand"),
        new("CrawlerPrefab", name => WalkingTable.Build(name, Livery.Guest), "Crawler", "Bip01"),
        new("MechPrefab", name => DrumMajor.Build(name, Livery.Guest), "Mech", "gun_left", "gun_right", "Bip01 Footsteps"),
        new("DogPrefab", name => Poodle.Build(name, Livery.Guest), "Dog", "Bip01 L Hand", "Bip01 Footsteps"),
        new("MechCityPrefab", name => Peacock.Build(name, Livery.Guest), "MechCity", "Object02", "Object03", "Bip01 Footsteps"),
        new("MonsterTrollPrefab", name => FireGuest.Build(name, Livery.Guest), "MonsterTroll", "Bip01_L_Hand", "Bip01_R_Hand", "Bip01 Footsteps"),
        new("GargoylePrefab", name => Gargoyle.Build(name, Livery.Guest), "Gargoyle", "Bip01 L Hand", "Bip01 R Hand", "Bip01 Footsteps"),
        new("Chimera2_Jungle_Prefab", name => TwoFaces.Build(name, Livery.Guest), "Chimera", "Object05", "Object04", "Bip01 Footsteps"),
        new("EnemyBallPrefab", name => RollingHead.Build(name, Livery.Guest), "", "Boule"),
        new("WurmPrefab", name => Worm.Build(name, Livery.Guest), "Wurm", "bone01", "bone14"),
        new("Wurm2Prefab", name => Worm.Build(name, Livery.Host), "Wurm", "bone01", "bone14"),
    ];

    public void Register(ContentCatalog catalog)
    {
        foreach (var (name, build, manners, parts) in All)
        {
            // Manners is needed twice: WithLeap works on the rig before it is built, Widen on the
            // built result. The loop variables are new in each round, so each delegate keeps its
            // own row.
            catalog.Model(name, () => Repertoire.Widen(Repertoire.WithLeap(build(name), manners).Build(7, 9, 64, .2f), manners));
            // A row without parts holds an empty array, not null, and expects nothing.
            if (parts.Length > 0) catalog.ExpectParts(name, parts);
        }
    }
}
