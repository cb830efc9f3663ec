/*
 * Plants firs and strews boulders over the canyon's ground. Plant and Strew scatter places as a
 * distance beside the centre line and a z; a ground function gives each a height or refuses it
 * with null, and the line's own x is added only afterwards. FirGround and StoneGround choose by
 * region, river and noise, and both leave the height to LevelGround. The meshes gather in Slices,
 * which are finished after the last one is added.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Firs and boulders on the snow.</summary>
internal static class CanyonWoods
{
    private const float DetailReach = 300;

    private static readonly Course Course = Level4.Course;

    public static void Plant(Arrangement room)
    {
        Fir[] firs = [Fir.Grow(1, 34), Fir.Grow(2, 46), Fir.Grow(3, 26, 1.15f), Fir.Grow(4, 56, .85f)];
        var cores = new Slices(room, 120);
        var boughs = new Slices(room, 60, DetailReach);
        var random = new Random(7);
        foreach (var foot in Scatter.Points(6, 14000, new(-360, Level4.Valley), new(360, Level4.Edge - 80), 17.5f, FirGround))
        {
            var at = foot with { X = foot.X + Course.CenterAt(foot.Z).X };
            // Both loops draw from one seeded Random, so one draw more or less here changes the
            // firs that come after.
            var fir = firs[random.Next(firs.Length)];
            float turn = random.Next(360), scale = .75f + .55f * random.NextSingle();
            bool isNear = MathF.Abs(foot.X) < 215;
            cores.Add(fir.Core, at, turn, scale);
            if (isNear) boughs.Add(fir.Boughs, at, turn, scale, SurfaceKind.Foliage);
        }
        // In the corridor only young ones, which nothing flies into.
        foreach (var foot in Scatter.Points(16, 2600, new(-105, Level4.Valley + 20), new(105, Level4.Gorge), 15, (x, z) => MathF.Abs(x - Level4.RiverAt(z)) < 27 || SpatialNoise.At(x / 45, 8, z / 45) < .05f ? null : LevelGround(Course.CenterAt(z).X + x, z)))
        {
            // Grown to 26 and scaled by .16 to .32, these stand about 4 to 8 high. They get no
            // core, so nothing stands in for the boughs beyond DetailReach.
            boughs.Add(
                firs[2].Boughs, foot with { X = foot.X + Course.CenterAt(foot.Z).X }, random.Next(360), .16f + .16f * random.NextSingle(),
                SurfaceKind.Foliage);
        }
        cores.Finish();
        boughs.Finish();
        Strew(room);
    }

    private static void Strew(Arrangement room)
    {
        var stones = new Mesh[6];
        for (int i = 0; i < stones.Length; i++)
        {
            stones[i] = Skin.Boulder(CanyonPaints.Boulder, i + 20, new(1.35f, 1, 1.15f), 2 - i / 2).ToMesh();
            // This ground serves the bake alone: it darkens the stone from below and isn't added
            // to the room.
            var ground = Skin.Ground(CanyonPaints.Rock, (_, _) => -.3f, -4, 4, -4, 4, 2).ToMesh();
            Occlusion.Bake([stones[i], ground], 2, 24, .3f);
        }
        var slices = new Slices(room, 120, 700);
        var random = new Random(3);
        foreach (var foot in Scatter.Points(31, 4200, new(-150, Level4.Valley + 30), new(150, Level4.Edge - 40), 25, StoneGround))
        {
            // The cube makes big stones rare: a draw of .5 gives size 3, and only draws above
            // about .88 give more than 7.5. The meshes lie in pairs by size, the big ones first,
            // and Next(2) picks one of a pair.
            float size = 2 + 8 * MathF.Pow(random.NextSingle(), 3);
            var stone = stones[(size > 7.5f ? 0 : size > 3.2f ? 2 : 4) + random.Next(2)];
            slices.Add(stone, foot + new Vector3(Course.CenterAt(foot.Z).X, size * .2f, 0), random.Next(360), size);
        }
        slices.Finish();
    }

    /// <summary>Firs stand in groves, thick in the valley, sparse elsewhere; never in the corridor or on walls.</summary>
    private static float? FirGround(float aside, float z)
    {
        float off = MathF.Abs(aside);
        var section = Course.SectionAt(z);
        if (z is > Level4.Glacier - 60 and < Level4.Fortress + 40) return null;
        bool isValley = z < Level4.Gorge - 60;
        float room = CanyonRock.RoomAt(z);
        float grove = SpatialNoise.At(aside / 70, 5, z / 70);
        if (off < section.Half + 12 || MathF.Abs(aside - Level4.RiverAt(z)) < 34) return null;
        // In the valley distance helps: 100 beside the line the noise must reach about -.04, from
        // 260 on only about -.42. Elsewhere it must reach .05 at any distance.
        if (isValley ? grove + MathF.Min(off, 260) / 420 < .2f : grove < .05f) return null;
        return off < room + 20 ? LevelGround(section.Center.X + aside, z) : null;
    }

    private static float? StoneGround(float aside, float z)
    {
        if (z is > Level4.Glacier - 60 and < Level4.Fortress + 40 || MathF.Abs(aside - Level4.RiverAt(z)) < 20) return null;
        return SpatialNoise.At(aside / 40, 2, z / 40) < -.1f ? null : LevelGround(Course.CenterAt(z).X + aside, z);
    }

    /// <summary>The height of the land there, unless it is a wall or under one.</summary>
    private static float? LevelGround(float x, float z)
    {
        float y = Course.GroundAt(x, z);
        // Distance is negative inside rock. Less than 9 to the nearest rock, measured 14 over the
        // ground, means a wall or an overhang.
        if (CanyonRock.Distance(new(x, y + 14, z)) < 9) return null;
        // The land as it is modelled: a little off where it meets walls.
        for (float off = 8; off > -6; off -= .5f)
        {
            // The search goes down by half units and takes the first height inside the rock, so
            // that things stand slightly in the ground and not over it. If nothing is met down to
            // 5.5 under the course's ground, the place is refused.
            if (CanyonRock.Distance(new(x, y + off, z)) < 0) return y + off;
        }
        return null;
    }
}
