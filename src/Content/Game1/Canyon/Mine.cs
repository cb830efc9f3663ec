/*
 * Furnish builds each shape once as a mesh, then sets many copies of it along z through site.Large
 * and site.Small and adds the lights beside them. The other methods make geometry about their own
 * origin and place nothing in the hall. Arches and tracks follow a fixed step, while the crystals
 * on floor and walls are strewn from a seeded random sequence.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.CanyonSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>The hall that the course begins in: steel ribs, lamps, tracks, and the crystals that were dug for.</summary>
internal static class Mine
{
    /// <summary>
    /// Spacing of the arches and also the length of a track piece, so that the rails meet end to
    /// end.
    /// </summary>
    private const float RibStep = 62;

    private static readonly Vector3 LampLight = new(6.2f, 3.1f, 1.1f);
    private static readonly Vector3 CrystalLight = new(.25f, 1.1f, 1.9f);

    public static void Furnish(CanyonSite site)
    {
        var rib = Shaded(Rib(), 12);
        var track = Shaded(Track(RibStep), 2);
        var cart = Shaded(Cart(), 2.5f);
        site.Large.Add(Shaded(Threshold(), 3), At(0, 0, Level4.Valley - 25));
        Mesh[] crystals = [Crystals(1), Crystals(2), Crystals(3)];
        int number = 0;
        for (float z = -220; z < Level4.Valley - 12; z += RibStep, number++)
        {
            var middle = At(0, 0, z);
            site.Large.Add(rib, middle);
            // Half a step on, a piece reaches from this arch to the next. Its height comes from
            // the hall's middle, not from the ground at the side.
            foreach (int side in (int[])[-1, 1]) site.Small.Add(track, Foot(side * 66, z + RibStep / 2) with { Y = middle.Y + .6f });
            // Every second arch gets lights, 124 apart. They sit at x 76, just under the lamps
            // that Rib hangs there.
            if (number % 2 == 0)
            {
                site.Light(At(-76, 156, z), LampLight, 240, 13);
                site.Light(At(76, 156, z), LampLight, 240, 13);
            }
        }
        // The fixed seed repeats the same layout; one draw more or less in the loop shifts all
        // clusters after it.
        var random = new Random(2);
        for (float z = -180; z < Level4.Valley - 40; z += 26 + random.Next(20))
        {
            int side = random.Next(2) * 2 - 1;
            // One in three sits 30 to 79 up the wall. The value 1 stands for the floor, which the
            // tests for less than 5 below rely on.
            float height = random.Next(3) == 0 ? 30 + random.Next(50) : 1;
            // Never nearer than 21 beyond the section's half width, even where the rock comes
            // closer.
            float wall = MathF.Max(WallAt(z, side, height + 4), Way.SectionAt(z).Half + 21);
            var at = height < 5 ? Foot(side * (wall - 5), z) : At(side * (wall + 1), height, z);
            float size = 1 + .9f * random.NextSingle();
            // On walls they grow toward the hall.
            var lean = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, side * (height < 5 ? .25f : 1.15f));
            // The order matters: the cluster spins about its own axis before it leans, so the spin
            // can't turn the lean away from the hall.
            site.Large.Add(
                crystals[random.Next(3)],
                Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(random.Next(6)) * Matrix4x4.CreateFromQuaternion(lean)
                * Matrix4x4.CreateTranslation(at));
            if (random.Next(2) == 0) site.Light(at + new Vector3(-side * 14, 12, 0), CrystalLight, 95);
        }
        // Aside 66 is where the tracks lie. Load picks the crystal mesh and also its turn, so
        // equal meshes look alike in each cart.
        foreach (var (aside, z, load) in ((float, float, int)[])[(66, -60, 0), (66, -38, 1), (-66, 90, 2), (-66, 112, 0), (-66, 134, 1), (66, 250, 2), (-66, 330, 0), (-66, 352, 1)])
        {
            var foot = Foot(aside, z) with { Y = At(0, 1.2f, z).Y };
            site.Small.Add(cart, foot);
            site.Small.Add(crystals[load], foot + Vector3.UnitY * 6, 40 * load, .55f);
        }
    }

    /// <summary>A steel arch under the rock, with its two hanging lamps.</summary>
    private static Solid Rib()
    {
        // One half from below the floor up to the crown at x 0; Both adds the other.
        Vector3[] bend = [new(134, -6, 0), new(134, 74, 0), new(131, 122, 0), new(116, 156, 0), new(84, 178, 0), new(42, 190, 0), new(0, 193, 0)];
        var half = new Solid();
        for (int i = 0; i + 1 < bend.Length; i++)
        {
            half.Add(Solid.Tube(CanyonPaints.Rust, 2.6f, 4, bend[i], bend[i + 1]));
            half.Add(Solid.Box(CanyonPaints.Iron, .3f, bend[i + 1], new(8, 8, 7)));
        }
        half.Add(Solid.Box(CanyonPaints.Iron, .6f, 134, 0, 0, 15, 14, 15));
        half.Add(Solid.Box(CanyonPaints.Rust, .4f, 134, 24, 0, 9, 30, 9).Stripes(-Vector3.UnitZ, .4f, 5, Palette.YellowLine));
        // At x 76 the arch is about 180 high, so the cable starts inside it and ends within the
        // shade.
        half.Add(Solid.Tube(Palette.Cable, .35f, 4, new(76, 180, 0), new(76, 165, 0)));
        half.Add(Solid.Lathe(CanyonPaints.Iron, 8, (4.6f, 161), (1.2f, 166), (0, 166)).Move(76, 0, 0));
        half.Add(Solid.Lathe(Palette.Lamp, 8, (0, 158.6f), (3, 159.6f), (3.4f, 161), (0, 161)).Move(76, 0, 0));
        return half.Both();
    }

    /// <summary>Planks across the whole mouth, where the snow begins.</summary>
    private static Solid Threshold()
    {
        var random = new Random(3);
        var planks = new Solid();
        for (float z = -19; z < 20; z += 4.6f)
        {
            for (float x = -128; x < 128; x += 32)
            {
                float lift = random.NextSingle() * .7f;
                planks.Add(Solid.Crate(CanyonPaints.Timber, x + .4f, -4, z - 2.1f, x + 31.6f, 1.2f + lift, z + 2.1f));
            }
        }
        return planks;
    }

    /// <summary>
    /// With length 62 the last sleeper lies at 26.9 and the next piece's first at 35, so the
    /// spacing stays nearly even over the seam.
    /// </summary>
    private static Solid Track(float length)
    {
        var track = new Solid();
        for (float z = -length / 2 + 4; z < length / 2; z += 7.7f)
            track.Add(Solid.Crate(CanyonPaints.Timber, -7.5f, -.6f, z - 1.4f, 7.5f, .3f, z + 1.4f));
        foreach (int side in (int[])[-1, 1])
            track.Add(Solid.Crate(Palette.Steel, side * 4.6f - .45f, .3f, -length / 2, side * 4.6f + .45f, 1.4f, length / 2));
        return track;
    }

    private static Solid Cart()
    {
        var cart = Solid.Block(CanyonPaints.Rust, .4f, (0, 3, 0, 8, 13), (0, 9.5f, 0, 12, 18)).Plate(Vector3.UnitY, .7f, -3, Palette.Dark);
        cart.Add(Solid.Box(CanyonPaints.Iron, .2f, 0, 2.6f, 0, 9, 1.4f, 17));
        foreach (int x in (int[])[-1, 1])
        {
            // The wheels stand over the rails at 4.6; the .6 is half their thickness and centres
            // them.
            foreach (int z in (int[])[-1, 1]) cart.Add(Solid.Prism(CanyonPaints.Iron, 10, 2, 2, 1.2f, .2f).RotZ(90).Move(x * 4.6f + .6f, 2, z * 5));
        }
        return cart;
    }

    /// <summary>Six-sided spikes that lean apart.</summary>
    private static Mesh Crystals(int seed)
    {
        var random = new Random(seed);
        var cluster = new Solid();
        for (int i = 0; i < 7; i++)
        {
            float height = i == 0 ? 19 : 6 + 9 * random.NextSingle(), radius = height * .13f + .5f;
            // Roots go down to -3 so that a leaning spike still starts in the ground. Spikes 1 to
            // 6 lean 16 to 46 degrees and are spread round the nearly upright first.
            cluster.Add(Solid.Lathe(i % 3 == 1 ? CanyonPaints.PaleCrystal : CanyonPaints.Crystal, 6, (radius * .8f, -3), (radius, height * .68f), (0, height))
                .RotX(i == 0 ? 4 : 16 + 30 * random.NextSingle()).RotY(i * 60 + random.Next(30)));
        }
        return Shaded(cluster, 4, 0, .5f);
    }
}
