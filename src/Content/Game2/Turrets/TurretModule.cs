/*
 * Enters the builders of turrets, launchers, mines, towers and way marks into the content catalog
 * under fixed string names. Register hands over functions rather than finished models, so it
 * builds no geometry itself. It also tells the catalog which named parts some of those models are
 * expected to have. Shaded and Node are shared helpers that turn a solid into a mesh with baked
 * shade and wrap it as a model node.
 */
using System.Numerics;
using Tarvik.Content.Game2.Enemies;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>What the masked army has left standing along the levels: guns, launchers, mines.</summary>
public sealed class TurretModule : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("L3Turret05Prefab", () => Singers.Solo("L3Turret05Prefab", Livery.Guest));
        catalog.Model("L5Turret04Prefab", () => Singers.Duet("L5Turret04Prefab", Livery.Host));
        catalog.Model("L5FThrower01Prefab", () => Singers.Chandelier("L5FThrower01Prefab", Livery.Host));
        catalog.Model("L3FThrower02Prefab", () => Singers.Flower("L3FThrower02Prefab", Livery.Guest, 8));
        catalog.Model("L5Turret08Prefab", () => Singers.Flower("L5Turret08Prefab", Livery.Host, 12));
        catalog.Model("MissleLanchPrefab", () => Singers.Quivers("MissleLanchPrefab", Livery.Guest));
        catalog.Model("EnemyMinePrefab", () => Lanterns.Mine("EnemyMinePrefab", Livery.Guest));
        catalog.Model("L5Base03Prefab", Lanterns.Carousel);
        catalog.Model("L5CTower01Prefab", () => Listeners.Build("L5CTower01Prefab", 300, 5));
        catalog.Model("L5CTower03Prefab", () => Listeners.Build("L5CTower03Prefab", 380, 7));
        catalog.Model("BigAntennaPrefab", GreatFan.Build);
        catalog.Model("SnowBallPrefab", SnowBall.Build);
        // These names repeat the keys registered above, so renaming a model means changing both
        // places.
        foreach (string name in (string[])["L3Turret05Prefab", "L5Turret04Prefab", "L5FThrower01Prefab", "L3FThrower02Prefab", "L5Turret08Prefab"]) catalog.ExpectParts(name, "TheCannon");
        catalog.ExpectParts("MissleLanchPrefab", "Cannon");
        catalog.ExpectParts("L5Base03Prefab", "ChildrenRotate", "LaserEnemy1", "LaserEnemy2");
        catalog.ExpectParts("L5CTower01Prefab", "Head");
        catalog.ExpectParts("L5CTower03Prefab", "Head");
        catalog.Texture("GroundGate", Curtains.Fence);
        // The post and the arrow skip Shaded: WayMarks joins an unbaked solid surface and a glow
        // surface in one node.
        catalog.Model("GroundGatePost", WayMarks.Post);
        catalog.Model("MountMark", WayMarks.Arrow);
        catalog.Texture("LightCurtain", Curtains.Ray);
    }

    /// <summary>
    /// The mesh is baked in place and alone, so other nodes of the model add no shade to it.
    /// </summary>
    internal static Mesh Shaded(Solid solid, float reach)
    {
        var mesh = Mesh.From(solid, 0, .12f);
        Occlusion.Bake([mesh], reach, 24, .2f);
        return mesh;
    }

    /// <summary>
    /// A null shape gives a node without a mesh, and reach then goes unused; a null turn means no
    /// rotation, and scale is fixed at one.
    /// </summary>
    internal static NodeData Node(string name, int parent, Vector3 at, Solid? shape, float reach, Quaternion? turn = null) =>
        new(name, parent, at, turn ?? Quaternion.Identity, Vector3.One, shape == null ? null : Shaded(shape, reach).ToData());
}
