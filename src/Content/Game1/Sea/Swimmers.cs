/*
 * Fills the water with life that moves in closed loops. Release runs four independent steps; each
 * builds its meshes once, walks along z with its own fixed random seed, and hands the room a mesh
 * with a path. The paths for AddMoving are functions of share, which turn it into an angle of
 * share times a full circle, so the pose at 1 equals the pose at 0 and the loop has no jump.
 * Random values are drawn before the function is made, never inside it, so a path stays the same
 * however often it is asked. Bubbles instead repeat a pattern by height.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.SeaSite;

namespace Tarvik.Content;

/// <summary>Shoals that circle, jellyfish, a whale over the city, and bubbles.</summary>
internal static class Swimmers
{
    public static void Release(SeaSite site)
    {
        Shoals(site);
        Jellyfish(site);
        Whales(site);
        Bubbles(site);
    }

    private static void Shoals(SeaSite site)
    {
        MeshData[] shoals =
        [
            Shoal(1, SeaPaints.Silver, SeaPaints.GoldFin, 150, 1.5f).ToData(), Shoal(2, SeaPaints.GoldFin, SeaPaints.Silver, 90, 1.8f).ToData(),
            Shoal(3, SeaPaints.BlueFish, SeaPaints.GoldFin, 130, 1.5f).ToData(), Shoal(4, SeaPaints.Silver, SeaPaints.BlueFish, 60, 2.1f).ToData(),
        ];
        var random = new Random(8);
        // The next shoal follows after 92 to 141, to either side, 48 to 137 from the middle. The
        // order of the draws below decides the whole scene.
        for (float z = 60; z < Level5.Abyss; z += 92 + random.Next(50))
        {
            int side = random.Next(2) * 2 - 1;
            float aside = side * (48 + random.Next(90)), height = 62 + random.Next(70), start = random.NextSingle() * MathF.Tau;
            bool isRight = random.Next(2) == 0;
            var at = At(aside, height, z);
            float rise = 4 + random.Next(8);
            site.Room.AddMoving(shoals[random.Next(4)], share =>
            {
                // The mesh is an arc around its own origin, so turning it about at carries the
                // fish along their circle. Start spreads the shoals over different places of it,
                // and the sine lifts and lowers them by rise once in each round.
                float angle = start + (isRight ? share : -share) * MathF.Tau;
                return (at + Vector3.UnitY * rise * MathF.Sin(share * MathF.Tau), Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle + (isRight ? 0 : MathF.PI)));
            }, 2 + random.Next(2), 12, 560);
        }
    }

    /// <summary>Fish on an arc of a circle around the origin, which they swim along to the right.</summary>
    private static Mesh Shoal(int seed, Paint body, Paint fins, int count, float size)
    {
        var random = new Random(seed);
        // The sum of two draws less 1 lies between -1 and 1 and is mostly near 0, so the shoal is
        // dense in the middle and thin at its edges.
        float Spread() => random.NextSingle() + random.NextSingle() - 1;
        var fish = new Solid();
        for (int i = 0; i < count; i++)
        {
            // The arc reaches .75 radians to either side, with radii from 26 to 74 and heights up
            // to 17 above and below.
            float angle = .75f * Spread(), radius = 50 + 24 * Spread(), height = 17 * Spread();
            // The nose is at z 2 and the tail fin at -2.7, so an unturned fish looks along z. The
            // turn below relies on that.
            var one = Solid.Hull(body, 0, new(-.3f, 0, 0), new(.3f, 0, 0), new(0, .8f, .1f), new(0, -.7f, 0), new(0, 0, 2), new(0, .1f, -1.7f));
            one.Add(Solid.Hull(fins, 0, new(-.06f, 0, -1.4f), new(.06f, 0, -1.4f), new(0, 1, -2.7f), new(0, -1, -2.7f)));
            // Clockwise seen from above: what looks ahead turns right.
            fish.Add(
                one.Scale(size * 1.2f).RotY(angle * 57.3f + 12 * Spread())
                .Move(-MathF.Cos(angle) * radius, height, MathF.Sin(angle) * radius));
        }
        return Mesh.From(fish);
    }

    private static void Jellyfish(SeaSite site)
    {
        MeshData[] jellies = [Jelly(new(.25f, .85f, 1)), Jelly(new(1, .35f, .8f)), Jelly(new(.5f, 1, .7f))];
        var random = new Random(5);
        // Every 210 before the fleet and every 64 from there on. The stretch between city and
        // fleet is skipped before any draw, so it uses up no random numbers.
        for (float z = Level5.Kelp + 60; z < 5000; z += z < Level5.Fleet ? 210 : 64)
        {
            if (z is > Level5.City and < Level5.Fleet) continue;
            // Measured from the edge of the way at this z, not from its middle. The least distance
            // of 22 leaves room for the sway of 7 and the bell's radius of 9.
            float aside = (random.Next(2) * 2 - 1) * (Way.SectionAt(z).Half + 22 + random.Next(80)), height = 70 + random.Next(90),
                phase = random.NextSingle() * MathF.Tau;
            var at = At(aside, height, z);
            site.Room.AddMoving(jellies[random.Next(3)], share =>
            {
                float angle = share * MathF.Tau;
                // Phase shifts the sway and one tilt against the rise and fall, so the jellyfish
                // do not all trace the same curve. Angle enters with whole multiples only; another
                // factor would break the loop.
                return (at + new Vector3(7 * MathF.Sin(angle + phase), 15 * MathF.Sin(angle), 7 * MathF.Cos(angle + phase)),
                    Quaternion.CreateFromYawPitchRoll(angle, .14f * MathF.Sin(angle + phase), .14f * MathF.Cos(angle)));
            }, 3, 12, 600);
        }
    }

    /// <summary>A bell of light with threads.</summary>
    private static MeshData Jelly(Vector3 light)
    {
        // The square root turns linear light into a paint's colour, as Site.Light does: .25
        // becomes .5.
        var bell = Solid.Lathe(new Paint(Vector3.SquareRoot(light), 0, 0, .30f), 14, (7.6f, -1.5f), (9, 0), (8.6f, 3.5f), (6.4f, 7), (3, 9), (0, 9.6f));
        bell.Add(Solid.Lathe(new Paint(Vector3.SquareRoot(light), 0, 0, .44f), 8, (0, 1), (2.6f, 2.4f), (3, 4.6f), (0, 6.4f)));
        var threads = new Solid();
        for (int i = 0; i < 7; i++)
        {
            // Lengths go 20, 28, 36 and start again. The longest thread hangs about 37 below the
            // bell's origin, which limits how low a jellyfish may float.
            float angle = i * MathF.Tau / 7, length = 20 + i % 3 * 8;
            Vector3 foot = new(MathF.Cos(angle) * 6.5f, -1, MathF.Sin(angle) * 6.5f);
            threads.Add(
                Solid.Tube(
                    new Paint(Vector3.SquareRoot(light), 0, 0, .34f), t => .45f - .36f * t, 4,
                    Solid.Curve(
                        3, foot, foot * .8f - Vector3.UnitY * length * .5f + new Vector3(1.6f, 0, 1),
                        foot * .9f - Vector3.UnitY * length)));
        }
        return Mesh.ToData((SurfaceKind.Glow, Mesh.From(bell)), (SurfaceKind.Glow, Mesh.From(threads)));
    }

    private static void Whales(SeaSite site)
    {
        var whale = Whale().ToData();
        // The middles are 720 apart and each path reaches 250 along z either way, so the two
        // rounds do not touch.
        foreach (var (z, start) in ((float, float)[])[(1980, 0), (2700, 2.4f)])
        {
            var middle = At(0, 196, z);
            site.Room.AddMoving(whale, share =>
            {
                float angle = start + share * MathF.Tau;
                // An ellipse, 190 across and 250 along. The yaw comes from the path's own
                // derivative, so the nose leads: at angle 0 the whale is at x -190 and looks along
                // z, a quarter later it is at z 250 and looks along x. The 190 and 250 must match
                // in both places. The fixed roll tips its back toward the middle.
                return (middle + new Vector3(-MathF.Cos(angle) * 190, 10 * MathF.Sin(angle * 2), MathF.Sin(angle) * 250),
                    Quaternion.CreateFromYawPitchRoll(MathF.Atan2(190 * MathF.Sin(angle), 250 * MathF.Cos(angle)), 0, -.16f));
            }, 1, 48);
        }
    }

    private static Mesh Whale()
    {
        // From the nose back: place, half width, half height, middle.
        (float Z, float Wide, float High, float Y)[] rings = [(62, 2, 2, -2), (56, 9, 7, -1), (40, 14, 12, 0), (14, 16, 14, 0), (-16, 12, 11, 2), (-44, 6, 6, 4), (-66, 2, 2.6f, 6)];
        var whale = new Skin(SeaPaints.Whale);
        // A plain tube of radius 1 with one ring of points at each z of the table; the warp then
        // gives each ring its own width, height and middle.
        var body = Skin.Sweep(SeaPaints.Whale, 14, (t, _) => 1, Array.ConvertAll(rings, r => new Vector3(0, 0, r.Z)));
        whale.Add(body.Warp(p =>
        {
            // Finds the ring by its z, so each point of the sweep must lie in a ring's plane. One
            // in between would give index -1 and throw. At z -44 a top point of y 1 becomes 1 * 6
            // + 4 = 10.
            int i = Array.FindIndex(rings, r => MathF.Abs(r.Z - p.Z) < .01f);
            return new(p.X * rings[i].Wide, p.Y * rings[i].High + rings[i].Y, p.Z);
        }));
        // Flat in section: full width where the cosine is 1 or -1, a quarter of it between. With
        // wide 6 that is 6 by 1.5 at the foot, shrinking to a fifth at the tip.
        Skin Fin(Vector3 foot, Vector3 middle, Vector3 tip, float wide) =>
            Skin.Sweep(SeaPaints.Whale, 6, (t, a) => wide * (1 - .8f * t) * (.25f + .75f * MathF.Abs(MathF.Cos(a))), foot, middle, tip);
        foreach (int side in (int[])[-1, 1])
        {
            whale.Add(Fin(new(side * 11, -6, 26), new(side * 26, -12, 14), new(side * 36, -14, 0), 6));
            whale.Add(Fin(new(0, 6, -62), new(side * 12, 7, -70), new(side * 22, 7, -82), 5));
        }
        // The blend depends on the normal alone: faces that look down turn pale, the back keeps
        // the paint.
        return whale.ToMesh((p, n) => (Vector3.Lerp(SeaPaints.Whale.Color, Vector3.One * .8f, Field.Step(.1f, -.7f, n.Y)), .1f));
    }

    private static void Bubbles(SeaSite site)
    {
        const float repeat = 30;
        var random = new Random(6);
        var bubbles = new Air();
        for (int i = 0; i < 9; i++)
        {
            Vector3 at = new(5 * (random.NextSingle() - .5f), repeat * i / 9, 5 * (random.NextSingle() - .5f));
            float radius = .25f + .6f * MathF.Pow(random.NextSingle(), 2);
            // Five equal copies stacked 30 apart. Because the pattern repeats, a rise of exactly
            // repeat ends in the same picture and can start over unseen.
            for (int k = 0; k < 5; k++) bubbles.Mote(at + Vector3.UnitY * repeat * k, radius, new(.7f, 1, 1), .5f);
        }
        var column = bubbles.ToMesh().ToData(SurfaceKind.Glow);
        for (float z = 80; z < 5300; z += 75 + random.Next(80))
        {
            float aside = (random.Next(2) * 2 - 1) * (30 + random.Next(110));
            // Starts one repeat below the ground, so that the lower end of the column is still not
            // above it after a full rise.
            site.Room.AddRising(column, Foot(aside, z) - Vector3.UnitY * repeat, repeat, 20, 330);
        }
    }
}
