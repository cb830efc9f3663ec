using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>What stands in streets and on roofs, and what hangs between the houses.</summary>
internal static class StreetThings
{
    private static readonly Paint Lamp = new(0xFFB040, .5f, 0, .6f);

    /// <summary>Two rails on stone posts; the street lies on its -z side.</summary>
    public static ModelData GuardRail()
    {
        const float half = 395;
        var rail = new Solid();
        for (int i = 0; i <= 10; i++) rail.Add(Crate(Stone, -half + i * 77 - 5, -14, -5, -half + i * 77 + 15, 16, 7));
        foreach (float y in (ReadOnlySpan<float>)[2, 12]) rail.Add(Box(Steel, 0, 0, y, -7, half * 2, 5, 3));
        return WithLeaves("GuardRailS", rail, new Grove(52).Drift(new(-half, -10.5f, -26), new(half, -10.5f, -26), 30, 60, 17));
    }

    /// <summary>Put up in haste, and quickly broken: boards in warning paint on trestles, with a lamp.</summary>
    public static ModelData Barrier()
    {
        var barrier = new Solid();
        foreach (float y in (ReadOnlySpan<float>)[13, 24])
        {
            barrier.Add(
                Box(White, .6f, 0, y, 0, 92, 8, 3).Stripes(-Vector3.UnitZ, .8f, 14, Vermilion).Stripes(Vector3.UnitZ, .8f, 14, Vermilion));
        }
        foreach (float x in (ReadOnlySpan<float>)[-36, 36])
        {
            barrier.Add(Tube(Iron, 1.4f, 4, new(x, 0, -11), new(x, 31, 0)), Tube(Iron, 1.4f, 4, new(x, 0, 11), new(x, 31, 0)));
            barrier.Add(Box(Lamp, .8f, x, 33.5f, 0, 5, 5, 5));
        }
        return Single("barrier", barrier);
    }

    /// <summary>Three pieces that fly off. The drum's origin lies 7.69 above its bottom.</summary>
    public static ModelData Barrel()
    {
        var lower = Lathe(Vermilion, 12, (0, 0), (6.6f, 0), (7.2f, .6f), (7.2f, 4.4f), (7.7f, 4.9f), (7.2f, 5.4f), (7.2f, 7.6f));
        var upper = Lathe(Vermilion, 12, (7.2f, 7.6f), (7.2f, 9.8f), (7.7f, 10.3f), (7.2f, 10.8f), (7.2f, 14.6f));
        upper.Add(Lathe(White, 12, (7.25f, 6.4f), (7.25f, 8.8f)));
        var lid = Lathe(Vermilion, 12, (7.2f, 14.6f), (6.7f, 15.4f), (6.2f, 14.8f), (0, 14.8f));
        lid.Add(Prism(Iron, 6, 1.4f, 1.4f, 1, .2f).Move(3.4f, 14.6f, 0));
        return Pieces("Barrel", ("Lower", lower.Move(0, -7.69f, 0)), ("Upper", upper.Move(0, -7.69f, 0)), ("Lid", lid.Move(0, -7.69f, 0)));
    }

    /// <summary>One side of a landing deck, 341 along z. The level halves its height.</summary>
    public static ModelData RoofFence()
    {
        const float half = 170.5f, height = 62;
        var fence = new Solid();
        for (int i = 0; i <= 5; i++)
        {
            float z = -half + i * half * 2 / 5;
            fence.Add(Box(Stone, .8f, 0, height / 2, Math.Clamp(z, -half + 4, half - 4), 8, height + 6, 8));
            if (i < 5) AddPanel(fence, z, half * 2 / 5, height);
        }
        fence.Add(Box(Brass, .6f, 0, height, 0, 5, 4, half * 2), Box(Iron, 0, 0, 8, 0, 3, 4, half * 2));
        // The level halves only the height, so leaves at its foot stay as they are.
        return WithLeaves("RoofFence", fence, new Grove(51).Drift(new(0, 5.4f, -half), new(0, 5.4f, half), 52, 110, 10));
    }

    /// <summary>Bars that part like a fan.</summary>
    private static void AddPanel(Solid fence, float z, float width, float height)
    {
        for (int k = 1; k < 6; k++)
        {
            float spread = (k - 3) / 3f;
            var foot = new Vector3(0, 8, z + width / 2 + spread * width * .18f);
            var top = new Vector3(0, height, z + width / 2 + spread * width * .62f);
            fence.Add(Tube(Iron, 1.1f, 4, foot, top));
        }
    }

    /// <summary>A line across the street with pennants in the wind, 1000 wide.</summary>
    public static ModelData Cable()
    {
        const float half = 506, sag = 70;
        const int steps = 14;
        var line = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float t = i * 2f / steps - 1;
            line[i] = new Vector3(t * half, sag * (t * t - 1), 0);
        }
        var cable = Tube(Iron, 1.8f, 3, line);
        for (int i = 1; i < steps; i++)
        {
            var paint = i % 4 == 2 ? White : i % 2 == 0 ? Cloth : Vermilion;
            float length = i % 4 == 2 ? 34 : 52;
            float blown = 9 + i * 5 % 7;
            Vector3 a = line[i] + new Vector3(-13, -2, 0), b = line[i] + new Vector3(13, -2, 0);
            Vector3 c = line[i] + new Vector3(2, -length, blown);
            cable.Faces.Add(new Face([a, b, c], paint, new SmoothGroup()));
            cable.Faces.Add(new Face([c, b, a], paint, new SmoothGroup()));
        }
        return Single("CableA", cable.Add(PaperBalloon.Pair(half, 36, 14)));
    }

    /// <summary>A cloth as high as ten floors, hung from a brass rod and a large balloon; it looks towards -z.</summary>
    public static ModelData Banner()
    {
        var rod = Tube(Brass, 4, 5, new(-62, 0, -14), new(62, 0, -14));
        foreach (float x in (ReadOnlySpan<float>)[-58, 58]) rod.Add(Tube(Iron, 1, 3, new(x, 2, -14), new(x * .3f, 56, -14)));
        rod.Add(PaperBalloon.Of(Vermilion, Cloth, 74).Move(0, 60, -14));
        Vector2[] outline = [new(-50, -4), new(50, -4), new(50, -330), new(0, -290), new(-50, -330)];
        var banner = new Solid();
        banner.Add(Extrude(Vermilion, 2, 0, outline).Move(0, 0, -14));
        banner.Add(Sun(Cloth).Move(0, -110, -16));
        banner.Add(Extrude(Cloth, 1, 0, [new(-42, -226), new(42, -226), new(42, -236), new(-42, -236)]).Move(0, 0, -15.6f));
        return Pieces("PancarteV", ("Rod", rod), ("SignAd", banner));
    }

    /// <summary>The city's sign: half a sun over a leaf.</summary>
    private static Solid Sun(Paint paint)
    {
        var sign = new Solid();
        for (int i = 0; i < 7; i++)
        {
            float angle = (i - 3) * 28 * MathF.PI / 180;
            var (sin, cos) = MathF.SinCos(angle);
            Vector2 along = new(sin, cos), side = new(cos, -sin);
            sign.Add(Extrude(paint, 1, 0, [along * 17 - side * 4, along * 40 - side * 1, along * 40 + side * 1, along * 17 + side * 4]));
        }
        sign.Add(Extrude(paint, 1, 0, [new(-13, 0), new(-9, 9), new(0, 13), new(9, 9), new(13, 0)]));
        sign.Add(Extrude(paint, 1, 0, [new(0, -62), new(-17, -34), new(-11, -12), new(0, -6), new(11, -12), new(17, -34)]));
        return sign;
    }

    /// <summary>Air for the houses: two round grilles on a chest, and the shaft that it sits on, which some houses swallow.</summary>
    public static ModelData Vent()
    {
        var vent = Box(Verdigris, 2, 0, 20, 0, 84, 40, 46);
        vent.Add(Lathe(Stone, 8, (34, -244), (26, -226), (20, -200), (20, -8), (27, 0)));
        foreach (float x in (ReadOnlySpan<float>)[-20, 20])
        {
            vent.Add(Lathe(Iron, 12, (17, 40), (17, 46), (14, 46), (14, 41), (0, 41)).Move(x, 0, 0));
            vent.Add(Box(Brass, .3f, x, 45, 0, 28, 1.5f, 3), Box(Brass, .3f, x, 45, 0, 3, 1.5f, 28));
        }
        return Single("aeration", vent);
    }

    /// <summary>A brass lid, 40 across, with an underside: it flies.</summary>
    public static ModelData ManHole() =>
        Pieces("ManHole", ("futa", Lathe(Brass, 16, (0, 0), (20, 0), (20, 1.6f), (17, 2.2f), (16, 1.4f), (9, 1.4f), (8, 2.2f), (0, 2.2f))));

    private static ModelData WithLeaves(string name, Solid solid, Grove leaves) =>
        ModelData.Of(name, Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(solid)), (SurfaceKind.Foliage, leaves.ToMesh())));

    private static ModelData Pieces(string name, params (string Name, Solid Shape)[] pieces) =>
        new([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One),
            .. pieces.Select(p => new NodeData(p.Name, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, Kit.Mesh.From(p.Shape).ToData()))], []);

    private static ModelData Single(string name, Solid solid) =>
        ModelData.Of(name, Kit.Mesh.From(solid).ToData());
}
