using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// The splash that a fallen star threw up: a jet that still carries the star, and around it a crown of eight arms. The
/// games put it together from one heart, eight arms and sometimes a ring, all with the same pivot, at scale 2.
/// </summary>
internal static class Castle
{
    private const float StarHeight = 408;

    private static readonly Splash.Rib[] Arm =
    [
        new(188, -40, 78, 12), new(212, 50, 86, 10), new(232, 138, 70, 9), new(230, 226, 38, 12), new(206, 318, 28, 13),
        new(172, 404, 22, 12), new(148, 490, 17, 11), new(154, 574, 12, 9), new(186, 642, 7, 6), new(212, 678, 3.4f, 3.4f),
    ];

    /// <summary>Lower fingers that rise where two arms meet.</summary>
    private static readonly Splash.Rib[] Finger =
        [new(204, -30, 16, 9), new(224, 60, 16, 9), new(241, 132, 11, 7), new(258, 196, 6, 5), new(282, 250, 3.4f, 3.4f), new(300, 278, 2, 2)];

    /// <summary>The jet with the star, bridges to the arms, waves around the foot.</summary>
    public static ModelData Heart()
    {
        var jet = Splash.Jet(16, 3, (176, -20), (104, 6), (58, 66), (35, 150), (25, 236), (22, 300), (33, 342), (26, 352));
        var glass = new List<Mesh> { Splash.DrawnOut(jet, 0, 420), Splash.Painted(Ripples(), 0, 110) };
        for (int i = 0; i < 8; i++) glass.Add(Splash.Painted(Bridge().Apply(Matrix4x4.CreateRotationY(i * MathF.PI / 4)), 0, 420));

        var solid = Mesh.Join([.. glass, Mesh.From(Cup().Add(Barges()), 0, .2f)]);
        Occlusion.Bake([solid], 120, 32, .2f);

        var star = Skin.Blob(Star, 2, _ => 40).Move(new Vector3(0, StarHeight, 0)).ToMesh();
        var halo = Splash.Halo(new Vector3(0, StarHeight, 0), 560, new Vector3(1, .45f, .13f), .9f, 1, .25f, .18f, .125f);
        var trail = new Air().Shaft(new Vector3(0, StarHeight, 0), new Vector3(0, 3600, 0), 22, 6, new Vector3(1, .50f, .16f), 1.5f, 2).ToMesh();
        return new ModelData(
            [
                new NodeData("L5Castle", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, solid.ToData()),
                new NodeData(AlienModels.Glow, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.ToData((SurfaceKind.Solid, star), (SurfaceKind.Glow, Mesh.Join(halo, trail)))),
                new NodeData("LIGHT", 0, new Vector3(0, StarHeight, 0), Quaternion.Identity, Vector3.One, Lamp: new LampData(new Vector3(22, 12.5f, 5), 1500)),
            ],
            []);
    }

    /// <summary>One eighth of the crown. Eight of them close to a wall with arches between the arms.</summary>
    public static ModelData Decoration()
    {
        var arm = Splash.Sheet(10, 3, Arm);
        var glass = new List<Mesh>
        {
            Splash.DrawnOut(arm, 0, 700),
            Splash.Painted(Splash.Drop(new Vector3(0, 694, 221), 11), 0, 800),
            Splash.Painted(Splash.Drop(new Vector3(0, 736, 240), 6, 1.2f, 0), 0, 800),
            Splash.DrawnOut(Splash.Sheet(6, 2, Finger).Add(Splash.Drop(new Vector3(0, 289, 306), 6.5f, 1.1f, 0)).Apply(Matrix4x4.CreateRotationY(MathF.PI / 8)), 0, 420),
        };
        var solid = Mesh.Join([.. glass, Mesh.From(Gallery().Add(Gate(), Lift()), 0, .2f), Mesh.From(Windows())]);
        Occlusion.Bake([solid], 90, 32, .2f);
        return ModelData.Of("L5CastleDeco", Mesh.ToData((SurfaceKind.Solid, solid)));
    }

    /// <summary>The ring of those who came later: it hangs around the crown and drinks the star's light.</summary>
    public static ModelData Ring()
    {
        var ring = Solid.Lathe(IronPlain, 40, (300, -10), (318, -22), (340, -16), (346, -9));
        ring.Add(Solid.Lathe(IronLit, 40, (342, -9), (342, 9)));
        ring.Add(Solid.Lathe(IronPlain, 40, (346, 9), (336, 18), (312, 22), (300, 10)));
        ring.Add(Solid.Lathe(Window, 40, (302, 3.5f), (302, -3.5f)));
        for (int i = 0; i < 8; i++)
        {
            var fin = Solid.Blade(
                IronPlain, 9, 1.4f, t => 40 - 33 * t,
                Solid.Curve(3, new Vector2(322, -6), new Vector2(352, -44), new Vector2(356, -96), new Vector2(338, -150)));
            fin.Add(
                Solid.Blade(
                    IronPlain, 7, 1.2f, t => 24 - 19 * t, Solid.Curve(2, new Vector2(330, 6), new Vector2(358, 36), new Vector2(372, 78))));
            ring.Add(fin.RotY(i * 45));
        }
        ring.RotX(9).Move(0, 330, 0);
        var solid = Mesh.From(ring, 0, .2f);
        Occlusion.Bake([solid], 60, 32, .2f);
        return ModelData.Of("L5CastleRing", Mesh.ToData((SurfaceKind.Solid, solid)));
    }

    /// <summary>Frozen rings of waves around the foot.</summary>
    private static Skin Ripples()
    {
        var profile = new List<(float, float)>();
        for (float radius = 470; radius > 168; radius -= 17)
            profile.Add((radius, -9 + (470 - radius) * .09f * (.5f + .5f * MathF.Cos((radius - 200) / 92 * MathF.Tau))));
        return Splash.Jet(28, 1, [.. profile]);
    }

    private static Skin Bridge() =>
        Skin.Sweep(Glass, 5, (_, _) => 3.6f, Solid.Curve(2, new Vector3(0, 148, 26), new Vector3(0, 176, 120), new Vector3(0, 160, 226)));

    /// <summary>Iron claws that hold the star on its jet.</summary>
    private static Solid Cup()
    {
        var cup = Solid.Lathe(Iron, 12, (20, 306), (40, 320), (46, 336), (40, 350), (20, 352));
        for (int i = 0; i < 4; i++)
        {
            var claw = Solid.Blade(
                IronPlain, 7, 1.2f, t => 13 - 9 * t,
                Solid.Curve(3, new Vector2(38, 330), new Vector2(66, 372), new Vector2(68, 418), new Vector2(44, 456)));
            cup.Add(claw.RotY(i * 90 + 22.5f));
        }
        return cup;
    }

    /// <summary>
    /// An eighth of the iron gallery that runs from arm to arm, with a spire over the arm: the later masters' battlements.
    /// </summary>
    private static Solid Gallery()
    {
        var gallery = Solid.Box(IronLit, 0, 0, 322, 206, 172, 15, 13);
        gallery.Add(Solid.Box(IronPlain, 1.5f, 0, 332, 206, 178, 5, 20));
        gallery.Add(Solid.Box(IronPlain, 1.5f, 0, 312, 206, 176, 5, 17));
        gallery.Add(Solid.SymHull(IronPlain, 1.2f, new(30, 306, 212), new(30, 338, 212), new(22, 300, 232), new(16, 346, 230)));
        gallery.Add(Solid.Hull(IronPlain, .8f, new(-7, 340, 214), new(7, 340, 214), new(-7, 340, 232), new(7, 340, 232), new(0, 452, 262), new(1.4f, 452, 262), new(0, 450, 265)));
        return gallery.Add(Solid.Box(Window, 0, 0, 323, 232, 26, 5, 3));
    }

    /// <summary>Boats that carry starlight in jars to the tube.</summary>
    private static Solid Barges()
    {
        var barges = new Solid();
        foreach (var (turn, outward, way) in new[] { (14f, 352f, 70f), (61, 398, 96), (205, 372, 80), (296, 430, 110) })
        {
            var barge = Solid.SymHull(IronPlain, .8f, new(5, 0, -15), new(8, 7, -18), new(7, 7, 10), new(0, 9, 24), new(0, 0, 16), new(4, 0, 8));
            barge.Add(Solid.Lathe(Window, 8, (0, 7), (5, 8), (6, 13), (3, 19), (0, 20)).Move(0, 0, -3));
            barge.Add(Solid.Box(IronPlain, .4f, 0, 15, -13, 9, 14, 5));
            barges.Add(barge.RotY(way).Move(0, 2, outward).RotY(turn));
        }
        return barges;
    }

    /// <summary>A lit gate at the foot of the arm, with a quay in the sea before it.</summary>
    private static Solid Gate()
    {
        Vector2[] Pointed(float width, float height) =>
            [new(-width, 0), new(width, 0), new(width * 1.1f, height * .5f), new(width * .6f, height * .82f), new(0, height), new(-width * .6f, height * .82f), new(-width * 1.1f, height * .5f)];
        var gate = Solid.Extrude(IronPlain, 9, 1.2f, Pointed(14, 58)).Move(0, -8, 0);
        gate.Add(Solid.Extrude(Window, 11, 0, Pointed(9.5f, 46)).Move(0, -6, 0));
        gate.RotX(7).Move(0, 4, 218);
        gate.Add(Solid.Box(IronPlain, 1.5f, 0, 2, 246, 54, 9, 58));
        foreach (int side in (int[])[-1, 1])
        {
            gate.Add(Solid.Box(IronPlain, .4f, side * 22, 14, 270, 2.4f, 20, 2.4f));
            gate.Add(Solid.Box(Window, 0, side * 22, 25, 270, 4, 4, 4));
        }
        return gate;
    }

    /// <summary>The rail of a lift from the gate up to the gallery.</summary>
    private static Solid Lift()
    {
        Vector3 On(Splash.Rib rib) => new(0, rib.Y, rib.Out + rib.HalfDepth + 2.5f);
        Vector3[] way = [.. Splash.Smoothed(Arm, 2).Where(r => r.Y is > 50 and < 316).Select(On)];
        var lift = Solid.Tube(IronPlain, 2.6f, 4, way);
        for (int stop = 1; stop < way.Length; stop += 2)
        {
            lift.Add(
                Solid.Box(IronPlain, .8f, way[stop] + Vector3.UnitZ * 3, new Vector3(15, 7, 9)),
                Solid.Box(Window, 0, way[stop] + new Vector3(0, 0, 7), new Vector3(9, 2.6f, 3)));
        }
        return lift;
    }

    /// <summary>Lit slits in rows along the wall and up the arm: they say how large it is.</summary>
    private static Solid Windows()
    {
        var windows = new Solid();
        void Slit(float angle, float y, float outward, float width, float height)
        {
            float low = y - height, high = y + height, top = outward + .6f;
            var slit = new Solid();
            slit.Faces.Add(
                new Face(
                    [new(-width, low, outward), new(width, low, outward), new(width, high, top), new(-width, high, top)], Window,
                    new SmoothGroup()));
            windows.Add(slit.RotY(angle));
        }
        for (int i = -5; i <= 5; i++)
        {
            if (i != 0 && i % 4 != 3) Slit(i * 3.6f, 62, 225.5f, 1.5f, 5);
            if (Math.Abs(i) < 5 && i % 3 != 1) Slit(i * 3.6f, 96, 232.5f, 1.5f, 5);
        }
        for (int i = 0; i < 6; i++)
        {
            if (i != 2) Slit(-3.4f + i * .3f, 150 + i * 22, 242.5f - MathF.Max(0, i - 2) * 4, 1.4f, 5);
            if (i % 3 != 1) Slit(3.4f - i * .3f, 150 + i * 22, 242.5f - MathF.Max(0, i - 2) * 4, 1.4f, 5);
        }
        return windows;
    }
}
