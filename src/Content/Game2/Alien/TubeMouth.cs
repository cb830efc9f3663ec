/*
 * Builds the tube's entrance: a crown of glass petals and thorns laid on its side, an iron ring, a
 * bed of glass and the river of light in it. Parts of the crown are made around the y axis and
 * Lying turns them around the tube's. River and Banks both follow RiverMiddle and RiverAt, which
 * keeps the light in its bed; StarRiver steers by RiverMiddle too, so a change there moves all
 * three.
 */
using System.Numerics;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// "SkateEnterPrefab": the last crown lies on its side. It drinks a river of starlight from the sea, and the way leads into
/// it; at its other end it faces the arena.
/// </summary>
internal static class TubeMouth
{
    /// <summary>
    /// The z at which the ring lies and the crown is rooted. Lying turns height into -z, so a petal
    /// point 560 high ends at z = -1160.
    /// </summary>
    private const float Begin = -600;

    /// <summary>From here on the tube's own light flows.</summary>
    private const float RiverEnd = Begin + 320;

    /// <summary>The sea seen from the height at which the tube's pieces stand.</summary>
    private const float Sea = AlienLand.Level - 300;

    /// <summary>
    /// Widths are arc lengths around the axis. At 268 out, elevenths of the circle are 153 apart
    /// and a petal is 168 wide, so neighbours overlap at the root; at 404 it is 231 against 124,
    /// and gaps open.
    /// </summary>
    private static readonly Splash.Rib[] Petal =
        [new(268, -60, 84, 22), new(276, 60, 84, 16), new(318, 220, 86, 13), new(404, 380, 62, 12), new(520, 500, 34, 11), new(660, 560, 18, 9), new(790, 540, 9, 7), new(862, 500, 4, 4)];

    private static readonly Splash.Rib[] Thorn =
        [new(262, 40, 22, 12), new(300, 180, 18, 10), new(378, 340, 10, 7), new(470, 430, 5, 5), new(524, 456, 2.4f, 2.4f)];

    public static ModelData Build()
    {
        var glass = new List<Mesh>();
        // Made once in the petal's own frame, then laid down with the same turn as each petal, so
        // the windows stay on the glass.
        var lights = Mesh.From(Lights());
        for (int i = 0; i < 11; i++)
        {
            // Below, where the river comes in, a petal is missing.
            if (i != 0) glass.Add(Glassy(Splash.Sheet(10, 3, Petal).Add(Splash.Drop(new Vector3(0, 490, 884), 17)), i * 360f / 11));
            if (i != 0) glass.Add(lights.Apply(Lying(i * 360f / 11)));
            glass.Add(Glassy(Splash.Sheet(6, 2, Thorn).Add(Splash.Drop(new Vector3(0, 462, 540), 9)), (i + .5f) * 360 / 11));
        }
        foreach (int side in (int[])[-1, 1])
            glass.Add(Splash.DrawnOut(Splash.Jet(12, 2, (190, -30), (92, 10), (52, 90), (44, 180), (70, 250), (60, 290)), -30, 420).Move(new Vector3(side * 240, Sea, Begin + 130)));
        var iron = Solid.Lathe(IronPlain, 36, (258, 24), (292, 34), (318, 14), (318, -14), (292, -34), (258, -24));
        iron.Add(Solid.Lathe(TubeMark, 36, (256, 9), (256, -9)));
        for (int i = 0; i < 22; i++) iron.Add(Solid.Box(Window, 0, 0, 36, 300, 20, 4, 9).RotY(i * 360f / 22 + 8));
        var solid = Mesh.Join([.. glass, Mesh.From(iron.RotX(-90).Move(0, SkateTube.Middle, Begin), 0, .15f), Banks(), SkateTube.Bed()]);
        // Glow and river stay out of this mesh, so the bake covers only what is solid.
        Occlusion.Bake([solid], 200, 32, .2f);
        var glow = Splash.Halo(new Vector3(0, SkateTube.Middle - 30, Begin + 420), 235, new Vector3(1, .48f, .15f), .09f, .8f, .42f);
        // The three strips meet along the middle line. Away from it a narrower one curves up
        // faster and lies over the wider: 34 aside, the narrowest is about 5.4 up and the widest
        // 1.7.
        var river = Mesh.Join(River(112, 0xFF9A36), River(70, 0xFFC46A), River(34, 0xFFF0D0));
        // The stream and the lamp name node 0 as their parent, so the entrance has to stay first.
        return new ModelData(
            [
                new NodeData("SkateEnter", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.ToData((SurfaceKind.Solid, solid), (SurfaceKind.Glow, glow))),
                new NodeData(SkateTube.Stream, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, river.ToData()),
                new NodeData("LIGHT", 0, new Vector3(0, SkateTube.Middle, Begin + 120), Quaternion.Identity, Vector3.One, Lamp: new LampData(new Vector3(13, 7.5f, 4), 800)),
            ],
            []);
    }

    /// <summary>From around the y axis to around the tube's own.</summary>
    private static Matrix4x4 Lying(float turn) =>
        Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(-MathF.PI / 2)
        * Matrix4x4.CreateTranslation(0, SkateTube.Middle, Begin);

    /// <summary>Dark all over: here the river, the gate and the windows shine.</summary>
    private static Mesh Glassy(Skin skin, float turn) => Splash.DrawnOut(skin, 60, 3400).Apply(Lying(turn));

    /// <summary>Rows of windows on the side of a petal that whoever comes sees.</summary>
    private static Solid Lights()
    {
        var lights = new Solid();
        // Finer than the 3 steps of the glass itself: this number sets how closely the windows
        // follow each other, not the petal's shape. The loop reads up to ribs[21], so it needs at
        // least 22 ribs.
        var ribs = Splash.Smoothed(Petal, 4);
        for (int i = 5; i < 21; i++)
        {
            var (rib, next) = (ribs[i], ribs[i + 1]);
            var along = Vector2.Normalize(new Vector2(next.Out - rib.Out, next.Y - rib.Y));
            // Degrees away from upright: 0 where the spine rises straight, 45 where it goes out as
            // fast as up.
            float lean = MathF.Atan2(along.X, along.Y) * 180 / MathF.PI;
            // Gives five, three or one window across, as the petal narrows.
            int rows = rib.HalfWidth > 55 ? 2 : rib.HalfWidth > 26 ? 1 : 0;
            for (int k = -rows; k <= rows; k++)
            {
                // Leaves windows dark in a fixed pattern. For i = 5 the remainders for k from -2
                // to 2 are 5, 1, 4, 0 and 3, so the second and third are skipped.
                if ((i * 5 + k * 3) % 7 is 1 or 4) continue;
                // Follows the rounded inner face, 1.5 in front of it. The root holds for k up to
                // 2, where it is about .72; at 3 it would be taken of -.08 and give NaN.
                float inward = -rib.HalfDepth * MathF.Sqrt(1 - .12f * k * k) - 1.5f;
                var window = new Solid();
                window.Faces.Add(
                    new Face(
                        [new(2.5f, -7, inward), new(-2.5f, -7, inward), new(-2.5f, 7, inward), new(2.5f, 7, inward)], Window,
                        new SmoothGroup()));
                // The window leans about its own middle before it moves out to the spine. The last
                // turn is k * 19 units of arc in degrees, so columns keep their spacing however
                // far out the rib is.
                lights.Add(window.RotX(lean).Move(0, rib.Y, rib.Out).RotY(k * 19 * 57.3f / rib.Out));
            }
        }
        return lights;
    }

    /// <summary>How high the river runs: level on the sea, then up into the tube.</summary>
    private static float RiverAt(float z) => float.Lerp(Sea + 4, 4, Field.Step(-1500, Begin - 40, z));

    /// <summary>Where it runs, seen from the tube.</summary>
    public static float RiverMiddle(float z) => -760 * Field.Step(-1300, -3600, z);

    private static Mesh River(float half, int color)
    {
        const int steps = 48, parts = 6;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (int j = 0; j <= steps; j++)
        {
            float z = float.Lerp(-3900, RiverEnd, (float)j / steps);
            for (int i = 0; i <= parts; i++)
            {
                float t = 2f * i / parts - 1;
                // Opacity falls to zero at both rims and both ends, so no edge of the strip shows.
                // The rims curve up with the bed: the widest strip is 19.9 up at 112 aside, where
                // the glass is at 15.
                vertices.Add(new Vertex
                {
                    Position = new Vector3(RiverMiddle(z) + half * t, RiverAt(z) + half * t * t * .16f + 2, z),
                    Normal = Vector3.UnitY,
                    Tangent = Vector3.UnitX,
                    Uv = new Vector2(z / 600, t * .5f + .5f),
                    Color = Mesh.Pack(Paint.Hex(color), (1 - MathF.Pow(MathF.Abs(t), 1.6f)) * Field.Step(-3900, -3100, z) * Field.Step(RiverEnd, Begin, z)),
                });
                // Rows hold seven vertices, so the first quad is 0, 7, 8 and 0, 8, 1. The last row
                // and column only close quads and start none.
                int a = j * (parts + 1) + i, b = a + parts + 1;
                if (i < parts && j < steps) indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
            }
        }
        return new Mesh([.. vertices], [.. indices]);
    }

    /// <summary>The glass bed in which the river climbs.</summary>
    private static Mesh Banks()
    {
        const int steps = 22;
        // Left to right across the bed; rims at 134 enclose the widest strip of the river, which
        // reaches 112.
        ReadOnlySpan<(float X, float Y)> profile = [(-170, -60), (-158, 16), (-134, 26), (-90, 4), (0, -6), (90, 4), (134, 26), (158, 16), (170, -60)];
        var skin = new Skin(Glass);
        for (int j = 0; j <= steps; j++)
        {
            float z = float.Lerp(-2900, Begin + 30, (float)j / steps);
            // Its end sinks into the sea.
            float sunk = 90 * Field.Step(-2000, -2800, z);
            foreach (var (x, y) in profile) skin.Points.Add(new Vector3(RiverMiddle(z) + x, RiverAt(z) + y - sunk, z));
        }
        for (int j = 0; j < steps; j++)
        {
            for (int i = 0; i + 1 < profile.Length; i++)
            {
                // The profile is open, so the last of its nine points is not joined back to the
                // first, unlike in Splash.JoinLoops.
                int a = j * profile.Length + i, b = a + profile.Length;
                skin.Indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
            }
        }
        return Splash.Painted(skin, Sea - 60, 240);
    }
}
