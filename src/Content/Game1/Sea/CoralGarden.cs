/*
 * Plants the sea bed from the reef to beyond the abyss. Plant builds a few meshes of each kind
 * once, then scatters them; the ground rules handed to Scatter return null where nothing may grow
 * and otherwise what Rest gives. Corals are modelled about one unit high in grey, so the placement
 * size is nearly their height, and Tinted colours a copy for each spot. One random generator
 * passes through corals, stones, grass and kelp in that order, so a changed draw shifts what
 * follows.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.SeaSite;

namespace Tarvik.Content;

/// <summary>Corals, stones, grass and kelp on the bed, and what grows in the deep instead.</summary>
internal static class CoralGarden
{
    public static void Plant(SeaSite site)
    {
        // The second number is the fineness: forks, roundness, or the count of pipes and ribs. The
        // large set gets more of it than the small one below.
        Mesh[] large = [Branches(1, 3), Branches(2, 3), Brain(4, 1), Pipes(6, 6), Pipes(7, 5), Table(8, 1), Table(11, 1), Fan(9, 9), Fan(10, 7)];
        Mesh[] small = [Branches(1, 1), Branches(2, 2), Branches(3, 1), Brain(4, 1), Brain(5, 1), Pipes(6, 3), Pipes(7, 3), Table(8, 0), Fan(9, 5), Fan(10, 5)];
        var random = new Random(5);
        var near = new Slices(site.Room, 60, 260);
        foreach (var p in Scatter.Points(8, 30000, new(-190, -120), new(190, Level5.Abyss - 100), 10, CoralGround))
        {
            bool isLarge = random.Next(7) == 0;
            // Large corals are 14 to 26 high and small ones 5 to 12, before Tallest caps them at
            // their place.
            float size = isLarge ? 14 + 12 * random.NextSingle() : 5 + 7 * random.NextSingle();
            // Colours keep together in beds.
            int bed = (int)(3.4f + 3.4f * SpatialNoise.At(p.X / 40, 6, p.Z / 40)) + random.Next(3);
            var kinds = isLarge ? large : small;
            // The modulo keeps the bed number inside the palette, whatever its length.
            var coral = Tinted(kinds[random.Next(kinds.Length)], SeaPaints.Corals[bed % SeaPaints.Corals.Length]);
            (isLarge ? site.Small : near).Add(coral, SeaBed.Bent(p) - Vector3.UnitY * .5f, random.Next(360), MathF.Min(size, Tallest(p.X, p.Z)));
        }
        // The reef's old ones, as high as houses.
        Mesh[] old = [Branches(21, 4), Brain(22, 2), Pipes(23, 8), Table(24, 2), Table(25, 2), Fan(26, 11)];
        // These are 24 to 48 high and not capped by Tallest; instead the rule keeps their feet at
        // least 30 outside the half width of the way.
        foreach (var p in Scatter.Points(9, 1500, new(-220, -120), new(220, Level5.Kelp + 60), 34, (x, z) => MathF.Abs(x) < Way.SectionAt(z).Half + 30 ? null : Rest(x, z, 45)))
        {
            var color = SeaPaints.Corals[random.Next(SeaPaints.Corals.Length)];
            site.Small.Add(
                Tinted(old[random.Next(old.Length)], color), SeaBed.Bent(p) - Vector3.UnitY * 2, random.Next(360),
                24 + 24 * random.NextSingle());
        }
        Stones(site, random);
        Grass(near, random);
        // Corals and grass both go into these slices, so they are finished after the last of the
        // grass is added.
        near.Finish();
        KelpForest(site, random);
    }

    private static float? CoralGround(float aside, float z)
    {
        float off = MathF.Abs(aside);
        float bed = SpatialNoise.At(aside / 34, 4, z / 34);
        // Thick on the reef, in patches among the ruins and wrecks.
        float least = z < Level5.Kelp ? -.35f : z < Level5.City ? .05f : .25f;
        // The middle 36 on each side stay bare, and up to 60 the noise must be .25 higher. On the
        // reef a value of -.2 thus grows coral at 70 but not at 50.
        return off < 36 || bed < least + (off < 60 ? .25f : 0) ? null : Rest(aside, z, 45);
    }

    private static void Stones(SeaSite site, Random random)
    {
        var stones = new Mesh[6];
        for (int i = 0; i < stones.Length; i++)
        {
            // Two shapes for each level of detail: 0 and 1 get level 2, 2 and 3 level 1, 4 and 5
            // level 0. The choice by size in the scatter loop relies on this order.
            stones[i] = Skin.Boulder(SeaPaints.Boulder, i + 60, new(1.4f, 1, 1.2f), 2 - i / 2).ToMesh();
            // The patch of bed is there just to shade the stone from below and is not kept.
            Occlusion.Bake([stones[i], Skin.Ground(SeaPaints.Bed, (_, _) => -.3f, -4, 4, -4, 4, 2).ToMesh()], 2, 24, .3f);
        }
        // Beyond the abyss stones lie in patches, where the noise reaches .2; before it they may
        // lie wherever Rest allows.
        foreach (var p in Scatter.Points(31, 2000, new(-230, -150), new(230, 5900), 26, (x, z) => z > Level5.Abyss + 200 && SpatialNoise.At(x / 60, 1, z / 60) < .2f ? null : Rest(x, z)))
        {
            // The cube makes big stones rare: a draw of .5 gives 2 + 9 * .125 = 3.1, and a size
            // above 8 needs a draw above .87.
            float size = MathF.Min(2 + 9 * MathF.Pow(random.NextSingle(), 3), Tallest(p.X, p.Z) * .85f);
            site.Small.Add(
                stones[(size > 8 ? 0 : size > 3.4f ? 2 : 4) + random.Next(2)], SeaBed.Bent(p) + Vector3.UnitY * size * .2f,
                random.Next(360), size);
        }
    }

    private static void Grass(Slices near, Random random)
    {
        var tufts = new Mesh[4];
        for (int i = 0; i < tufts.Length; i++)
        {
            var cards = new Cards(SeaPaints.Grass, i);
            // The tufts shift from pure green to three quarters of the way to brown.
            cards.Tuft(default, 5, 3, 13 + 3 * i, .28f, Vector3.Lerp(SeaPaints.GreenWeed, SeaPaints.BrownWeed, i / 4f));
            tufts[i] = cards.ToMesh();
        }
        // Before the kelp the noise must reach .42, later just .12, so grass is sparse on the reef
        // and thicker further on.
        foreach (var p in Scatter.Points(17, 14000, new(-170, -120), new(170, Level5.Abyss - 250), 9, (x, z) => SpatialNoise.At(x / 34, 14, z / 34) < (z < Level5.Kelp - 100 ? .42f : .12f) || MathF.Abs(x) < 36 ? null : Rest(x, z, 40)))
        {
            near.Add(
                tufts[random.Next(4)], SeaBed.Bent(p) - Vector3.UnitY * .6f, random.Next(360),
                MathF.Min(.8f + 1.1f * random.NextSingle(), Tallest(p.X, p.Z) / 19), SurfaceKind.Foliage);
        }
    }

    /// <summary>Stems as high as towers, in groves with aisles between them.</summary>
    private static void KelpForest(SeaSite site, Random random)
    {
        Mesh[] plants = [Kelp(1, 105), Kelp(2, 150), Kelp(3, 190), Kelp(4, 130)];
        foreach (var p in Scatter.Points(23, 9000, new(-280, Level5.Kelp - 130), new(280, Level5.City + 130), 19, KelpGround))
        {
            site.Large.Add(
                plants[random.Next(4)], SeaBed.Bent(p) - Vector3.UnitY, random.Next(360), .8f + .5f * random.NextSingle(),
                SurfaceKind.Foliage);
        }
        // A second, thinner planting of smaller stems, .5 to .8 of their size, stays at least 118
        // from the middle and so frames the way outside the forest too.
        foreach (var p in Scatter.Points(24, 700, new(-260, 80), new(260, Level5.Fleet + 500), 46, (x, z) => MathF.Abs(x) < 118 || SpatialNoise.At(x / 50, 2, z / 50) < .1f ? null : Rest(x, z)))
        {
            site.Large.Add(
                plants[random.Next(4)], SeaBed.Bent(p) - Vector3.UnitY, random.Next(360), .5f + .3f * random.NextSingle(),
                SurfaceKind.Foliage);
        }
    }

    private static float? KelpGround(float aside, float z)
    {
        // Measured from the edge of the way, not from its middle, so the aisle follows the width
        // of the section.
        float off = MathF.Abs(aside) - Way.SectionAt(z).Half;
        float grove = SpatialNoise.At(aside / 46, 11, z / 46);
        // The first 11 beyond the edge stay free. Up to 30 the noise must reach .1, further out
        // -.1, so a value of 0 grows kelp at 40 but not at 20.
        return off < 11 || grove < (off < 30 ? .1f : -.1f) ? null : Rest(aside, z);
    }

    /// <summary>A wavy stem with broad leaves on both sides; it is loose at the top and fast at the root.</summary>
    private static Mesh Kelp(int seed, float height)
    {
        var random = new Random(seed);
        var cards = new Cards(SeaPaints.Kelp, seed);
        for (int stem = 0; stem < 2; stem++)
        {
            // The two stems lean about 120 degrees apart, and each ends at 70 to 100 percent of
            // the given height.
            float phase = random.NextSingle() * 6, lean = stem * 2.1f, top = height * (.7f + .3f * random.NextSingle());
            Vector3 On(float y) =>
                new(
                    MathF.Cos(lean) * (2.5f + y * .06f) + 3 * MathF.Sin(y / 21 + phase), y,
                    MathF.Sin(lean) * (2.5f + y * .06f) + 3 * MathF.Cos(y / 25 + phase));
            // Grows from .25 at the root to 1 at the full height. It is measured by height, not by
            // top, so a shorter stem ends a little below 1.
            float Loose(Vector3 p) => Math.Clamp(.25f + .75f * p.Y / height, .25f, 1);
            const float piece = 23;
            for (float y = 0; y < top; y += piece)
            {
                var turn = new Vector3(MathF.Cos(y * .09f + phase), 0, MathF.Sin(y * .09f + phase));
                var tint = Vector3.Lerp(SeaPaints.GreenWeed, SeaPaints.BrownWeed, .2f + .5f * random.NextSingle())
                    * (.34f + .62f * y / height);
                // Each piece reaches 8 percent into the next, which hides the gaps where straight
                // pieces meet on a curved stem.
                Vector3 low = On(y), high = On(y + piece * 1.08f);
                cards.Quad((low + high) / 2, turn * 4, (high - low) / 2, tint, _ => Vector3.Normalize(turn + Vector3.UnitY), Loose);
                // The lowest piece carries no leaf. The tint above is drawn before this, so the
                // random sequence does not depend on it.
                if (y < piece) continue;
                var outward = new Vector3(-turn.Z, 0, turn.X) * (stem % 2 * 2 - 1);
                var leaf = Vector3.Normalize(outward + Vector3.UnitY * .35f) * 11;
                // Centre and half length are the same vector, so the leaf starts at the stem and
                // ends 22 away.
                cards.Quad(low + leaf, Vector3.Normalize(Vector3.Cross(leaf, turn)) * 3.2f, leaf, tint * 1.1f, _ => Vector3.UnitY, Loose);
            }
        }
        return cards.ToMesh();
    }

    // ---------- corals, about one unit high, in white ----------

    /// <summary>Every branch forks until it is thin.</summary>
    private static Mesh Branches(int seed, int depth)
    {
        var random = new Random(seed);
        var coral = new Skin(SeaPaints.Coral);
        // Adds one branch and calls itself for two or three thinner ones until left is 0. Depth 3
        // gives 15 to 40 branches, and a path of .36 + .28 + .22 + .17, about 1 unit. One more
        // level can triple the tips.
        void Grow(Vector3 from, Vector3 way, float length, float width, int left)
        {
            var to = from + way * length;
            // The last two generations are thin enough for three sides.
            coral.Add(Skin.Sweep(SeaPaints.Coral, left > 1 ? 5 : 3, (t, _) => width * (1 - .3f * t), from, to));
            if (left == 0) return;
            int forks = 2 + (random.Next(3) == 0 ? 1 : 0);
            float start = random.NextSingle() * 6;
            for (int i = 0; i < forks; i++)
            {
                float angle = start + i * MathF.Tau / forks;
                Grow(
                    to, Vector3.Normalize(way + new Vector3(MathF.Cos(angle), .25f, MathF.Sin(angle)) * .62f), length * .78f, width * .7f,
                    left - 1);
            }
        }
        Grow(default, Vector3.UnitY, .36f, .08f, depth);
        return Grown(coral);
    }

    /// <summary>
    /// Noise dents the ball, then the warp cuts it flat underneath at -.15 and presses it to .72 of
    /// its height, so it sits on the bed.
    /// </summary>
    private static Mesh Brain(int seed, int level) =>
        Grown(Skin.Blob(SeaPaints.Coral, level, d => .55f * (1 + .12f * SpatialNoise.At(d.X * 2 + seed, d.Y * 2, d.Z * 2)))
        .Warp(p => new(p.X, MathF.Max(p.Y, -.15f) * .72f, p.Z)));

    private static Mesh Pipes(int seed, int count)
    {
        var random = new Random(seed);
        var coral = new Skin(SeaPaints.Coral);
        for (int i = 0; i < count; i++)
        {
            float angle = i * 1.3f, length = .5f + .5f * random.NextSingle();
            var foot = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * (i == 0 ? 0 : .2f);
            // The last point of the path lies below the one before, so the tube turns back into
            // itself with a smaller radius and leaves a hollow mouth.
            coral.Add(
                Skin.Sweep(
                    SeaPaints.Coral, 5, (t, _) => t > .95f ? .06f : .08f + .06f * t, foot, foot * 1.5f + Vector3.UnitY * length,
                    foot * 1.5f + Vector3.UnitY * length * .8f));
        }
        return Grown(coral);
    }

    /// <summary>A thin stem under broad plates.</summary>
    private static Mesh Table(int seed, int level)
    {
        var coral = Skin.Sweep(SeaPaints.Coral, 5, (t, _) => .09f + .05f * t, default, Vector3.UnitY * .55f);
        for (int i = 0; i < 2 + level; i++)
        {
            // Plates get smaller upwards, with radii .55, .45, .35, and sit .15 apart from .42 on.
            // The seed only turns their offsets around the stem; their outlines stay the same.
            float angle = i * 2.2f + seed, radius = .55f - .1f * i;
            coral.Add(Skin.Blob(SeaPaints.Coral, level, d => radius * (1 + .16f * SpatialNoise.At(d.X * 3 + i, 1, d.Z * 3)))
                .Warp(p => new(p.X + .25f * MathF.Cos(angle), p.Y * .12f + .42f + .15f * i, p.Z + .25f * MathF.Sin(angle))));
        }
        return Grown(coral);
    }

    /// <summary>Ribs side by side in one plane.</summary>
    private static Mesh Fan(int seed, int ribs)
    {
        var random = new Random(seed);
        var coral = new Skin(SeaPaints.Coral);
        for (int k = 0; k < ribs; k++)
        {
            // Spreads the ribs evenly from -4 to 4, which is about 55 degrees to each side. It
            // needs at least two ribs, since one would divide zero by zero.
            float i = 8f * k / (ribs - 1) - 4;
            float angle = i * .24f, length = .95f - .035f * i * i + .1f * random.NextSingle();
            coral.Add(
                Skin.Sweep(
                    SeaPaints.Coral, 3, (t, _) => .5f / ribs * (1 - .5f * t), default,
                    new(MathF.Sin(angle * .6f) * length * .5f, MathF.Cos(angle * .6f) * length * .5f, .03f * (k % 2)),
                    new(MathF.Sin(angle) * length, MathF.Cos(angle) * length, .05f)));
        }
        return Grown(coral);
    }

    private static Mesh Grown(Skin coral)
    {
        // Brightness climbs from .62 at the foot to 1 at about .9 high. Tinted later reads this
        // grey, with the baked shade, as its light.
        var mesh = coral.ToMesh((p, _) => (Vector3.One * (.62f + .38f * Math.Clamp(p.Y * 1.1f, 0, 1)), 0));
        Occlusion.Bake([mesh], .35f, 24, .3f);
        return mesh;
    }

    private static Mesh Tinted(Mesh white, Vector3 color)
    {
        // The grey mesh is shared by many corals, so its vertices are copied before they are
        // coloured. The indices do not change and stay shared.
        var vertices = (Vertex[])white.Vertices.Clone();
        // By reference, so that the colour is written into the array and not into a copy of the
        // vertex.
        foreach (ref var v in vertices.AsSpan())
        {
            // One channel is enough, as Grown writes grey. The blend towards white starts near a
            // light of .62 and reaches .22 at full light.
            float light = v.Color.R / 255f;
            // Tips are paler.
            v.Color = Mesh.Pack(Vector3.Lerp(color * light, Vector3.One, .22f * Math.Clamp(light * 2.6f - 1.6f, 0, 1)), v.Color.A / 255f);
        }
        return new Mesh(vertices, white.Indices);
    }
}
