/*
 * Fills the deep with a skeleton to fly through, vents, glowing cracks and clusters of light.
 * Build scatters places in straight course coordinates, a ground function answers each with a
 * height or null, and SeaBed.Bent carries the result into the world. Vents and creatures are
 * meshes built once and added many times, while a fissure is built anew in its place. One Random
 * runs through the three scatters, so a changed number of draws in one alters what follows.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.SeaSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>The deep: hot vents, worms and sea pens that glow, and the bones of something that was larger than any ship.</summary>
internal static class DeepLife
{
    private static readonly Vector3 Fire = new(2.6f, .8f, .16f);
    private static readonly Vector3 Cold = new(.12f, 1.2f, 1.8f);
    private static readonly Vector3 Rose = new(1.5f, .2f, 1.1f);

    public static void Build(SeaSite site)
    {
        Skeleton(site);
        var random = new Random(11);
        Mesh[] vents = [Vent(1, 34), Vent(2, 48), Vent(3, 26)];
        Mesh[] glowing = [Worms(1), Worms(2), Pens(3), Pens(4)];
        foreach (var p in Scatter.Points(41, 2600, new(-400, Level5.Abyss - 420), new(400, 5900), 60, VentGround))
        {
            var foot = SeaBed.Bent(p) - Vector3.UnitY * 2;
            // Behind the beast nothing may stand high.
            float size = MathF.Abs(p.X) < 300 && p.Z > 4500 ? .6f : .9f + .9f * random.NextSingle();
            site.Large.Add(vents[random.Next(3)], foot, random.Next(360), size);
            site.Light(foot + Vector3.UnitY * 24 * size, Fire, 130 * MathF.Sqrt(size), 20 * size);
        }
        // In the arena the ground itself has opened.
        foreach (var p in Scatter.Points(42, 300, new(-230, 4220), new(230, 5700), 190, (x, z) => Rest(x, z)))
        {
            // Cut gets no place, because Fissure has already bent its points into the world; p
            // itself is still straight and is bent for the light.
            site.Large.Cut(Fissure(p, random));
            site.Light(SeaBed.Bent(p) + Vector3.UnitY * 18, Fire, 190, 34);
        }
        int lamps = 0;
        foreach (var p in Scatter.Points(43, 9000, new(-330, Level5.Fleet + 700), new(330, 5700), 27, GlowGround))
        {
            int kind = random.Next(4);
            // Tallest keeps the corridor free. At its edge it returns 8.5, so size is held to 8.5
            // / 21, about .4. From some 7 units outside, .8 comes through.
            float size = MathF.Min(.8f + 1.2f * random.NextSingle(), Tallest(p.X, p.Z) / 21);
            site.Small.Add(glowing[kind], SeaBed.Bent(p) - Vector3.UnitY, random.Next(360), size);
            if (lamps++ % 4 == 0) site.Light(SeaBed.Bent(p) + Vector3.UnitY * 12, kind < 2 ? Rose : Cold, 80, 16);
        }
    }

    /// <summary>
    /// Asks for more than 22 units beside the corridor, then lets noise thin the vents into fields.
    /// Rest may still answer null, which also leaves the place empty.
    /// </summary>
    private static float? VentGround(float aside, float z)
    {
        bool isFree = MathF.Abs(aside) > Way.SectionAt(z).Half + 22;
        return isFree && SpatialNoise.At(aside / 120, 3, z / 120) > -.1f ? Rest(aside, z) : null;
    }

    /// <summary>
    /// The first edge given to Step is the higher one, so the threshold falls from .6 at z 3760 to
    /// .1 at 4080: few lights at first, many in the deep.
    /// </summary>
    private static float? GlowGround(float aside, float z) =>
        MathF.Abs(aside) < 22 || SpatialNoise.At(aside / 50, 8, z / 50) < .1f + .5f * Field.Step(Level5.Abyss, Level5.Fleet + 700, z)
        ? null
        : Rest(aside, z);

    /// <summary>One flies in between its ribs, along the spine.</summary>
    private static void Skeleton(SeaSite site)
    {
        int number = 0;
        for (float z = 4010; z < 4260; z += 35, number++)
        {
            var section = Way.SectionAt(z);
            // A fifth more than the corridor plus 6 keeps the bones outside the way: a Half of 125
            // gives 156, before shrink scales the width by .99 to 1.07.
            float half = section.Half * 1.2f + 6, top = (section.Top - section.Bottom) * 1.2f + 6;
            float shrink = 1.03f + .04f * MathF.Sin(number * 1.9f);
            var bones = new Skin(SeaPaints.Bone);
            foreach (int side in (int[])[-1, 1])
            {
                // Two ribs are broken off.
                int last = number == 2 && side > 0 ? 5 : number == 5 && side < 0 ? 4 : 9;
                var rib = new Vector3[last + 1];
                for (int i = 0; i <= last; i++)
                {
                    // From 1.55 at the foot to 0 at the spine. It stays just under a quarter turn,
                    // since a cosine below zero raised to .55 would give NaN.
                    float angle = (1 - i / 9f) * 1.55f;
                    // Nearly a box, for what flies under them.
                    float wide = MathF.Pow(MathF.Sin(angle), .55f), up = MathF.Pow(MathF.Cos(angle), .55f);
                    // Filled from the back, so index 0 lies nearest the spine and the last index
                    // is the foot. The power .55 swells the curve: at 45 degrees .71 becomes .83.
                    rib[last - i] = new(side * half * wide * shrink, -14 + (top + 14) * up, 14 * MathF.Sin(angle));
                }
                // A whole rib thickens from 3.4 at the spine to 8.8 at the foot. A broken one is
                // reversed, so it thins from 5 at the foot to 3.5 at the break.
                bones.Add(
                    Skin.Sweep(
                        SeaPaints.Bone, 7, (t, _) => last < 9 ? 5 - 1.5f * t : 3.4f + 5.4f * t, last < 9 ? [.. rib.Reverse()] : rib));
            }
            bones.Add(Skin.Blob(SeaPaints.Bone, 2, d => 11 + 4 * MathF.Abs(d.Y)).Move(new(0, top + 4, 0)));
            bones.Add(
                Skin.Sweep(SeaPaints.Bone, 6, (t, _) => 5 - 3.5f * t, new(0, top + 8, 0), new(0, top + 30, -6), new(0, top + 42, -16)));
            var mesh = bones.ToMesh();
            Occlusion.Bake([mesh], 18, 20, .3f);
            site.Large.Add(mesh, At(0, 0, z));
        }
    }

    /// <summary>Chimneys of mineral around a glowing throat.</summary>
    private static Mesh Vent(int seed, float height)
    {
        var random = new Random(seed);
        var rock = new Skin(SeaPaints.VentRock);
        var magma = new Skin(SeaPaints.Magma);
        for (int i = 0; i < 4; i++)
        {
            float angle = i * 1.9f + seed, tall = height * (i == 0 ? 1 : .3f + .4f * random.NextSingle()), radius = 3 + tall * .11f;
            var foot = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * (i == 0 ? 0 : 9 + 5 * random.NextSingle());
            var lean = new Vector3(random.NextSingle() - .5f, 0, random.NextSingle() - .5f) * tall * .2f;
            // The last point turns back to 3 units below the top, which folds the rim into the
            // throat.
            rock.Add(Skin.Sweep(SeaPaints.VentRock, 8, (t, a) => radius * (1.7f - 1.1f * t) * (1 + .22f * SpatialNoise.At(a * 2, t * 6, seed + i)),
                foot - Vector3.UnitY * 4, foot + lean * .3f + Vector3.UnitY * tall * .3f, foot + lean * .7f + Vector3.UnitY * tall * .7f,
                foot + lean + Vector3.UnitY * tall, foot + lean + Vector3.UnitY * (tall - 3)));
            // The ball's .56 fits inside the rim's .6, and with its centre .25 of a radius below
            // the top it stands out by .31.
            magma.Add(Skin.Blob(SeaPaints.Magma, 1, _ => radius * .56f).Move(foot + lean + Vector3.UnitY * (tall - radius * .25f)));
        }
        var mesh = Mesh.Join(rock.ToMesh(), magma.ToMesh());
        Occlusion.Bake([mesh], 9, 24, .3f);
        return mesh;
    }

    /// <summary>A glowing crack in the ground that wanders and branches, in its place.</summary>
    private static Mesh Fissure(Vector3 from, Random random)
    {
        var crack = new Solid();
        // Walks in straight coordinates and bends each point as it is stored. Only runs of more
        // than 5 steps may branch, and a branch gets 2 to 4, so the recursion ends one level down.
        void Run(Vector3 at, float heading, float width, int steps)
        {
            var path = new List<Vector3>();
            for (int i = 0; i <= steps; i++)
            {
                path.Add(SeaBed.Bent(at with { Y = (Rest(at.X, at.Z) ?? at.Y) + .2f }));
                if (i > 1 && i < steps - 1 && steps > 5 && random.Next(3) == 0)
                    Run(at, heading + (random.Next(2) * 2 - 1) * .9f, width * .6f, 2 + random.Next(3));
                heading += 1.3f * (random.NextSingle() - .5f);
                at += new Vector3(MathF.Sin(heading), 0, MathF.Cos(heading)) * (7 + 8 * random.NextSingle());
            }
            crack.Add(
                Solid.Tube(
                    SeaPaints.Magma, t => width * (.3f + MathF.Sin(MathF.PI * t)) * (.7f + .5f * random.NextSingle()), 4, [.. path]));
        }
        float start = random.NextSingle() * MathF.Tau;
        Run(from, start, 1.5f, 9);
        Run(from, start + 2.8f, 1.5f, 8);
        return Mesh.From(crack);
    }

    private static Mesh Worms(int seed)
    {
        var random = new Random(seed);
        var worms = new Solid();
        for (int i = 0; i < 6; i++)
        {
            // Steps of 2.4 radians, with a distance that grows as the square root, spread the six
            // evenly from 0 to 3.6 units off the middle.
            float angle = i * 2.4f, off = 1.6f * MathF.Sqrt(i), tall = 8 + 11 * random.NextSingle();
            Vector3 foot = new(MathF.Cos(angle) * off, -1, MathF.Sin(angle) * off), top = foot * 1.9f + Vector3.UnitY * (tall + 2);
            worms.Add(Solid.Tube(SeaPaints.Bone, .7f, 4, foot, top));
            worms.Add(Solid.Lathe(seed == 1 ? SeaPaints.GlowPink : SeaPaints.GlowGreen, 5, (.7f, 0), (1.6f, 1.8f), (0, 4.4f)).Move(top));
        }
        return Shaded(worms, 4);
    }

    /// <summary>Feathers of light.</summary>
    private static Mesh Pens(int seed)
    {
        var random = new Random(seed);
        var pens = new Solid();
        for (int i = 0; i < 3; i++)
        {
            float tall = 14 + 12 * random.NextSingle();
            var pen = Solid.Tube(SeaPaints.GlowBlue, t => .5f - .4f * t, 4, new(0, -1, 0), new(0, tall, 0));
            for (int k = 2; k < 8; k++)
            {
                // Barbs are longest at mid-height: 2.96 at k = 2 and 7, 4.53 at 4 and 5.
                float y = tall * k / 8, wide = 4.6f * MathF.Sin(MathF.PI * k / 9f);
                foreach (int side in (int[])[-1, 1])
                {
                    pen.Add(
                        Solid.Hull(
                            SeaPaints.GlowBlue, 0, new(0, y, .15f), new(0, y, -.15f), new(0, y + 1.2f, 0), new(side * wide, y + 3.4f, 0)));
                }
            }
            // Leaning comes before turning, so the three fall apart in different directions; the
            // other way round they would lean to the same side.
            pens.Add(pen.RotZ(16 * (random.NextSingle() - .5f) + 9).RotY(i * 120 + random.Next(50)));
        }
        return Mesh.From(pens);
    }
}
