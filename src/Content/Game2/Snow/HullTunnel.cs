using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// The two long tunnels run through tankers that lie end to end under the ice: rib after rib, a green lamp at each, and
/// frost that has grown in through the seams. One section is a bay between two ribs.
/// </summary>
public static class HullTunnel
{
    /// <summary>The terrain's tunnels repeat their section at this step.</summary>
    public const float Bay = 100;

    /// <summary>Half the hull's outline from the keel to the middle of the deck, around the course's line.</summary>
    private static readonly Vector2[] Outline = [new(0, -106), new(64, -104), new(104, -86), new(126, -44), new(132, 20), new(124, 78), new(70, 92), new(0, 96)];

    public static ModelData Section()
    {
        var mesh = Kit.Mesh.Join(Shaded(new Solid().Add(Plating(), Rib(), Keel(), Girders(), Hatch())), Shaded(Frost()));
        // Daylight that has come through the ice above, and falls on the gangway.
        var air = new Air().Shaft(new Vector3(-62, 100, 54), new Vector3(30, -96, 54), 40, 60, Daylight, .09f, 2);
        air.Disc(new Vector3(26, -81, 54), Vector3.UnitY, 56, Daylight, 1.1f, sides: 12);
        air.Disc(new Vector3(106, 60, 0), -Vector3.UnitZ, 30, new Vector3(.25f, 1, .62f), .30f, sides: 10);
        var data = Kit.Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, air.ToMesh()));
        return ModelData.Of("Tunnel bay", data);
    }

    /// <summary>
    /// The ridge of pack ice in which the ships lie; from outside nothing else of them is seen but the ends. It rests on the frozen sea.
    /// </summary>
    /// <param name="length">Of the tunnel.</param>
    public static ModelData Ridge(float length)
    {
        const float halfWidth = 430, foot = -240, height = 480, inset = 40;
        float middle = length / 2, halfLength = middle + Bay - inset;
        float Mass(Vector3 p)
        {
            float across = MathF.Abs(p.X) / halfWidth, up = MathF.Max(0, p.Y - foot) / height, along = MathF.Abs(p.Z - middle) / halfLength;
            float off = MathF.Cbrt(MathF.Pow(across, 3) + MathF.Pow(up, 3) + MathF.Pow(along, 24)) - 1;
            // Slabs that the sea has pushed up and over each other.
            float slabs = 46 * SpatialNoise.At(MathF.Floor((p.Z + p.Y * .7f + p.X * .3f) / 130) * 3.7f, MathF.Floor((p.X - p.Y * .4f) / 170) * 2.3f, 5);
            float ice = off * 330 + 70 * SpatialNoise.Layers(p.X / 210, p.Y / 260, p.Z / 210, 3) + slabs;
            float hull = MathF.Max(MathF.Abs(p.X) - 146, MathF.Abs(p.Y + 5) - 118);
            return MathF.Max(ice, -hull);
        }
        var ridge = Kit.Skin.Field(SnowPaints.Cliff, Mass, new(-620, foot - 30, -160), new(620, 420, length + 260), 32);
        ridge.Simplify(_ => 14, _ => 320);
        var mesh = ridge.ToMesh(
            (p, _) => (Vector3.Lerp(SnowPaints.OldIce, SnowPaints.Cliff.Color, Math.Clamp((p.Y - foot) / height, 0, 1)), 1));
        Occlusion.Bake([mesh], 220, 24, .3f);
        return ModelData.Of("Ridge", mesh.ToData());
    }

    private static readonly Vector3 Daylight = new(.62f, 1, .95f);

    /// <summary>One of the two leaves of a bulkhead door, which part along x. Both share the pivot in their middle.</summary>
    /// <param name="side">-1 is the left leaf.</param>
    public static ModelData Leaf(int side)
    {
        var leaf = Box(SnowPaints.Frame, 1.5f, side * 52, -4, 0, 104, 176, 10);
        leaf.Plate(-Vector3.UnitZ, 9, 3, SnowPaints.Skin, SnowPaints.Frame);
        leaf.Add(Box(SnowPaints.Signal, 1, side * 6, -4, -8, 12, 176, 8).Stripes(-Vector3.UnitZ, .8f, 13, SnowPaints.Inside));
        for (int i = 0; i < 3; i++)
        {
            float y = -62 + i * 56;
            leaf.Add(Block(SnowPaints.Frame, 1.4f, (side * 56, y - 8, -9, 78, 9), (side * 56, y + 8, -8, 78, 5)));
            leaf.Add(Box(SnowPaints.GreenLamp, .3f, side * 88, y + 22, -7, 8, 3, 3));
        }
        // Half of a wheel as tall as the door is on each leaf: shut, they make one ring.
        leaf.Add(
            Doorway.HalfRing(SnowPaints.Signal, side, 62, 74, 5).Move(0, 0, -14),
            Doorway.HalfRing(SnowPaints.Signal, side, 26, 32, 5).Move(0, 0, -14));
        for (int i = 0; i < 3; i++) leaf.Add(Box(SnowPaints.Signal, 0, side * 44, 0, 0, 36, 5, 4).RotZ(side * (i - 1) * 50).Move(0, 0, -14));
        return ModelData.Of(side < 0 ? "Door left" : "Door right", Site.Shaded(leaf, 14).ToData());
    }

    /// <summary>The wall that the door stands in; it closes the hull around it.</summary>
    public static ModelData Bulkhead()
    {
        var wall = new Solid();
        foreach (int side in (int[])[-1, 1])
            wall.Add(Box(SnowPaints.Skin, 1, side * 122, -4, 6, 40, 210, 18).Plate(-Vector3.UnitZ, 4, 2, SnowPaints.Frame));
        wall.Add(Box(SnowPaints.Skin, 1, 0, 96, 6, 280, 28, 18), Box(SnowPaints.Skin, 1, 0, -102, 6, 280, 24, 18));
        wall.Add(Box(SnowPaints.Signal, 1, 0, 84, -5, 212, 5, 6), Box(SnowPaints.Signal, 1, -104, -4, -5, 5, 180, 6), Box(SnowPaints.Signal, 1, 104, -4, -5, 5, 180, 6));
        for (int i = 0; i < 7; i++) wall.Add(Box(SnowPaints.GreenLamp, .4f, -78 + i * 26, 97, -4, 10, 4, 3));
        return ModelData.Of("Bulkhead", Site.Shaded(wall, 20).ToData());
    }

    private static Kit.Mesh Shaded(Solid solid)
    {
        var mesh = Kit.Mesh.From(solid, 60, .1f);
        Occlusion.Bake([mesh], 30, 32, .2f);
        return mesh;
    }

    /// <summary>The shell, seen from inside.</summary>
    private static Solid Plating()
    {
        var shell = new Solid();
        var group = new SmoothGroup();
        for (int i = 0; i + 1 < Outline.Length; i++)
        {
            var (low, high) = (Outline[i], Outline[i + 1]);
            shell.Faces.Add(new Face([new(high, 0), new(low, 0), new(low, Bay), new(high, Bay)], SnowPaints.Skin, group));
            shell.Faces.Add(
                new Face(
                    [new(-low.X, low.Y, 0), new(-high.X, high.Y, 0), new(-high.X, high.Y, Bay), new(-low.X, low.Y, Bay)], SnowPaints.Skin,
                    group));
        }
        return shell;
    }

    private static Solid Rib()
    {
        var rib = new Solid();
        for (int i = 0; i + 1 < Outline.Length; i++)
        {
            var (low, high) = (Outline[i], Outline[i + 1]);
            Vector2 inLow = low * (i == 0 ? 1 : .86f), inHigh = high * .86f;
            if (i == 0) inLow = new(0, -91);
            rib.Add(
                Hull(
                    SnowPaints.Frame, 1, new(low, 0), new(high, 0), new(low, 9), new(high, 9), new(inLow, 1), new(inHigh, 1), new(inLow, 8),
                    new(inHigh, 8)));
        }
        rib.Both();
        return rib.Add(Box(SnowPaints.GreenLamp, 0, 107, 60, 3, 4, 11, 5));
    }

    /// <summary>A loading hatch whose lid is gone: the ice over it lets the day in.</summary>
    private static Solid Hatch()
    {
        var hatch = Box(SnowPaints.ClearIce, 0, -62, 96, 54, 46, 4, 46);
        foreach (int side in (int[])[-1, 1])
        {
            hatch.Add(Box(SnowPaints.Frame, 0, -62 + side * 26, 91, 54, 6, 12, 58));
            hatch.Add(Box(SnowPaints.Frame, 0, -62, 91, 54 + side * 26, 46, 12, 6));
        }
        return hatch;
    }

    /// <summary>A gangway along the keel, with one red line that runs to the door.</summary>
    private static Solid Keel()
    {
        var keel = Box(SnowPaints.Frame, .8f, 0, -88, Bay / 2, 40, 5, Bay - 2);
        keel.Add(Box(SnowPaints.Signal, .2f, 0, -85, Bay / 2, 7, 1, Bay - 8));
        foreach (int side in (int[])[-1, 1])
        {
            keel.Add(
                Tube(SnowPaints.Rust, 5, 7, new(side * 40, -90, 0), new(side * 40, -90, Bay)),
                Tube(SnowPaints.Signal, 2.6f, 5, new(side * 54, -90, 0), new(side * 54, -90, Bay)));
        }
        return keel;
    }

    private static Solid Girders()
    {
        var girders = new Solid();
        foreach (int side in (int[])[-1, 1])
        {
            girders.Add(Box(SnowPaints.Frame, .8f, side * 124, -12, Bay / 2, 9, 5, Bay));
            girders.Add(Tube(SnowPaints.Rust, 4, 6, new(side * 106, 74, 0), new(side * 106, 74, Bay)));
            girders.Add(Tube(Palette.Cable, 1.2f, 4, new(side * 92, 82, 0), new(side * 92, 76, Bay / 2), new(side * 92, 82, Bay)));
        }
        return girders;
    }

    private static Solid Drift(float x, float z, float halfWidth, float halfDepth, float height) =>
        Lathe(SnowPaints.Snow, 11, (1.25f, -.3f), (1, .05f), (.72f, .42f), (.36f, .80f), (0, 1)).Scale(halfWidth, height, halfDepth).Move(x, -100 + MathF.Abs(x) * .06f, z);

    /// <summary>Ice that came through the seams and hangs from the ribs.</summary>
    private static Solid Frost()
    {
        var frost = new Solid();
        var random = new Random(12);
        for (int i = 0; i < 5; i++)
        {
            float x = -92 + i * 13 + random.Next(6), length = 12 + random.Next(30);
            frost.Add(Tube(SnowPaints.OldFrost, t => (1 - t) * 3.4f + .2f, 4, new(x, 88 - MathF.Abs(x) * .10f, 26 + i % 2 * 56), new(x, 84 - length, 26 + i % 2 * 56)));
        }
        // Snow that has sifted in under the hatch, and along the left bilge.
        frost.Add(Drift(78, 54, 40, 30, 26), Drift(96, 22, 26, 22, 20), Drift(-84, 20, 30, 34, 17), Drift(-96, 70, 22, 26, 24));
        return frost;
    }
}
