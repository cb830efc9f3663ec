using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Old stonework, whole or in ruins. With a natural paint, moss, sand or snow settles on it by itself.</summary>
/// <param name="blocks">Laid stones.</param>
/// <param name="carved">Smooth pieces: drums, capitals, the wedges of arches.</param>
public sealed class Masonry(Paint blocks, Paint carved)
{
    /// <summary>A column with base, drums that are slightly out of line, and a capital.</summary>
    /// <param name="whole">Below 1 it is broken off at that share of its height.</param>
    /// <param name="drums">Their height, in radii.</param>
    public Solid Column(int seed, float height, float radius, float whole = 1, int sides = 10, float drums = 2.4f)
    {
        var random = new Random(seed);
        var column = Solid.Box(blocks, radius * .12f, 0, radius * .3f, 0, radius * 3.1f, radius * .6f, radius * 3.1f);
        column.Add(Solid.Prism(carved, sides, radius * 1.35f, radius * 1.2f, radius * .5f, radius * .12f).Move(0, radius * .6f, 0));
        float y = radius * 1.1f, top = height * whole;
        while (y < top - radius)
        {
            float drum = MathF.Min(radius * drums, top - y);
            float slim = 1 - .16f * y / height;
            column.Add(Solid.Prism(carved, sides, radius * slim, radius * (slim - .02f), drum, radius * .09f)
                .RotY(random.Next(36))
                .Move((random.NextSingle() - .5f) * radius * .12f, y, (random.NextSingle() - .5f) * radius * .12f));
            y += drum;
        }
        if (whole < 1) return column;
        return column.Add(
            Solid.Prism(carved, sides, radius * .85f, radius * 1.25f, radius * .6f, radius * .1f).Move(0, y, 0),
            Solid.Box(blocks, radius * .12f, 0, y + radius * .95f, 0, radius * 2.9f, radius * .7f, radius * 2.9f));
    }

    /// <summary>A round arch of wedge stones between two angles (degrees), in the plane z = 0 about the origin.</summary>
    public Solid Arch(float inner, float outer, float depth, int stones, float from = 0, float to = 180, int seed = 1)
    {
        var random = new Random(seed);
        var arch = new Solid();
        for (int i = 0; i < stones; i++)
        {
            float a = (from + (to - from) * (i + .03f) / stones) * MathF.PI / 180;
            float b = (from + (to - from) * (i + .97f) / stones) * MathF.PI / 180;
            float rim = outer * (1 + .025f * random.NextSingle()) * (i == stones / 2 ? 1.06f : 1);
            float half = depth / 2 * (1 + .08f * random.NextSingle());
            Vector3 At(float angle, float radius, float z) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius, z);
            arch.Add(Solid.Hull(
                carved, MathF.Min(.5f, (outer - inner) * .06f),
                At(a, inner, -half), At(b, inner, -half), At(a, rim, -half), At(b, rim, -half),
                At(a, inner, half), At(b, inner, half), At(a, rim, half), At(b, rim, half)));
        }
        return arch;
    }

    /// <summary>A flat arch along x that carries a walk with battlements; some of them are gone. The origin is its middle.</summary>
    /// <param name="thickness">From its line to the underside, and up to the walk.</param>
    public Solid Bridge(int seed, float length, float thickness, float width)
    {
        const int stones = 16;
        float half = length / 2;
        var bridge = new Solid();
        float Rise(float x) => thickness * (.6f - 1.2f * x * x / (half * half));
        for (int i = 0; i < stones; i++)
        {
            float a = half * (2f * i / stones - 1), b = half * (2f * (i + 1) / stones - 1) - .4f;
            bridge.Add(Solid.Hull(
                carved, .7f,
                new(a, Rise(a) - thickness, -width / 2), new(b, Rise(b) - thickness, -width / 2), new(a, Rise(a) - thickness, width / 2), new(b, Rise(b) - thickness, width / 2),
                new(a, thickness, -width / 2), new(b, thickness, -width / 2), new(a, thickness, width / 2), new(b, thickness, width / 2)));
            if (i % 2 == 1) continue;
            foreach (int side in (int[])[-1, 1])
            {
                if (SpatialNoise.At(i * 1.7f, side * 3.3f, seed) > -.35f)
                    bridge.Add(Solid.Box(blocks, .5f, (a + b) / 2, thickness + 4, side * (width / 2 - 2), b - a, 9, 4));
            }
        }
        return bridge;
    }

    /// <summary>A wall along x whose top has crumbled.</summary>
    /// <param name="ruin">Share of the height that is lost in places.</param>
    /// <param name="piece">Length of the pieces between which the top steps up and down.</param>
    public Solid Wall(int seed, float width, float height, float depth, float ruin, float piece = 13, float bevel = .6f)
    {
        var wall = new Solid();
        int pieces = Math.Max(1, (int)(width / piece));
        float length = width / pieces;
        for (int i = 0; i < pieces; i++)
        {
            float x = -width / 2 + (i + .5f) * length;
            float top = height * (1 - ruin * Math.Clamp(.5f + .9f * SpatialNoise.At(x / 31, seed, 1), 0, 1));
            if (top < height * .06f) continue;
            float fall = (SpatialNoise.At(x / 9, seed, 6)) * height * ruin * .2f;
            wall.Add(Solid.Hull(
                blocks, bevel,
                new(x - length / 2, 0, -depth * .56f), new(x + length / 2, 0, -depth * .56f), new(x - length / 2, 0, depth * .56f), new(x + length / 2, 0, depth * .56f),
                new(x - length / 2, top - fall, -depth / 2), new(x + length / 2, top + fall, -depth / 2), new(x - length / 2, top - fall, depth / 2), new(x + length / 2, top + fall, depth / 2)));
        }
        return wall;
    }

    /// <summary>A round tower with a wider crown and battlements, or what is left of it.</summary>
    public Solid Tower(int seed, float radius, float height, float whole = 1, int sides = 12)
    {
        var random = new Random(seed);
        var tower = Solid.Lathe(
            blocks, sides, (radius * 1.16f, 0), (radius * 1.02f, height * .12f), (radius * .94f, height * whole), (0, height * whole));
        if (whole < 1)
        {
            for (int i = 0; i < 5; i++)
            {
                float angle = random.NextSingle() * 360;
                tower.Add(
                    Solid.Block(
                        blocks, .6f, (radius * .7f, height * whole - 1, 0, radius * .42f, radius * .7f),
                        (radius * .72f, height * whole + radius * (.2f + .8f * random.NextSingle()), 0, radius * .3f, radius * .34f))
                    .RotY(angle));
            }
            return tower;
        }
        tower.Add(
            Solid.Lathe(
                carved, sides, (radius * .94f, height - radius * .5f), (radius * 1.2f, height - radius * .12f),
                (radius * 1.2f, height + radius * .1f), (0, height + radius * .1f)));
        for (int i = 0; i < sides; i += 2)
        {
            tower.Add(
                Solid.Box(blocks, .4f, radius * 1.06f, height + radius * .26f, 0, radius * .26f, radius * .4f, radius * .44f)
                .RotY((i + .5f) * 360f / sides));
        }
        return tower;
    }
}
