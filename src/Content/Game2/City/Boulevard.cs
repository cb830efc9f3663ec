using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;

namespace Tarvik.Content.Game2.City;

/// <summary>Kerbs, lanes and trees of one crossing with the halves of its four arms: it stands on the level's ground every 3000 units.</summary>
internal static class Boulevard
{
    public const float Grid = 3000;
    public const float KerbAside = 380;
    public const float FrontAside = 506;
    private const float PavementHeight = 13;
    private const float RoadHeight = 4;

    public static ModelData Crossing()
    {
        var ground = new Solid();
        var wood = new Solid();
        var crowns = new Grove(31);
        var farCrowns = new Grove(32);
        AddRing(ground);
        for (int arm = 0; arm < 4; arm++)
        {
            var paving = new Solid();
            // Two blocks' pavements meet at each corner of the crossing.
            paving.Add(Raised(Pavement, KerbAside, FrontAside + 40, KerbAside, Grid / 2));
            paving.Add(Raised(Pavement, FrontAside + 40, Grid / 2, KerbAside, FrontAside + 40));
            AddLanes(paving);
            ground.Add(paving.RotY(arm * 90));
            for (float z = 610; z < Grid / 2; z += 215)
            {
                foreach (float x in (ReadOnlySpan<float>)[-1, 1])
                {
                    var foot = Vector3.Transform(new Vector3(x * (KerbAside + 48), PavementHeight, z), Matrix4x4.CreateRotationY(arm * MathF.PI / 2));
                    wood.Add(Solid.Lathe(Bark, 5, (8, 0), (5, 34), (4, 70)).Move(foot));
                    crowns.Crown(foot + Vector3.UnitY * 98, 50, 14);
                    farCrowns.Crown(foot + Vector3.UnitY * 90, 56, 3);
                }
            }
        }
        var trees = Mesh.ToData((SurfaceKind.Solid, Mesh.From(wood)), (SurfaceKind.Foliage, crowns.ToMesh()));
        return new ModelData(
        [
            new NodeData("Crossing", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.From(ground).ToData()),
            new NodeData("Trees", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, trees, Plain: farCrowns.ToMesh().ToData(SurfaceKind.Foliage), PlainFrom: 3400),
            new NodeData("Twigs", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, crowns.Twigs().ToData(SurfaceKind.Foliage), HouseBlock.TwigReach),
        ], []);
    }

    /// <summary>A band of blue tiles in the middle, edged with brass, and a pair of tram rails on each side of it.</summary>
    private static void AddLanes(Solid road)
    {
        const float from = 420, to = Grid / 2;
        road.Add(Sheet(Inlay, -22, 22, from, to, RoadHeight + .5f));
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            road.Add(Strip(Brass, side * 27, 5, from, to));
            foreach (float x in (ReadOnlySpan<float>)[88, 128]) road.Add(Strip(Steel, side * x, 4, from, to));
            road.Add(Strip(White, side * 250, 7, from, to));
        }
        for (int i = 0; i < 13; i++) road.Add(Sheet(White, -350 + i * 56, -322 + i * 56, 420, 520, RoadHeight + .8f));
    }

    private static void AddRing(Solid ground)
    {
        const int steps = 24;
        void Band(Paint paint, float inner, float outer)
        {
            for (int i = 0; i < steps; i++)
            {
                Vector3 At(int k, float radius) => new(MathF.Sin(k * MathF.Tau / steps) * radius, RoadHeight + .6f, MathF.Cos(k * MathF.Tau / steps) * radius);
                ground.Faces.Add(new Face([At(i, inner), At(i, outer), At(i + 1, outer), At(i + 1, inner)], paint, new SmoothGroup()));
            }
        }
        Band(Inlay, 120, 190);
        Band(Brass, 196, 204);
        Band(Inlay, 330, 350);
    }

    private static Solid Strip(Paint paint, float x, float width, float z0, float z1) => Sheet(paint, x - width / 2, x + width / 2, z0, z1, RoadHeight + .7f);

    private static Solid Sheet(Paint paint, float x0, float x1, float z0, float z1, float y)
    {
        var solid = new Solid();
        solid.Faces.Add(new Face([new(x0, y, z0), new(x0, y, z1), new(x1, y, z1), new(x1, y, z0)], paint, new SmoothGroup()));
        return solid;
    }

    private static Solid Raised(Paint paint, float x0, float x1, float z0, float z1) => Solid.Crate(Stone, x0, 0, z0, x1, PavementHeight, z1, paint);
}
