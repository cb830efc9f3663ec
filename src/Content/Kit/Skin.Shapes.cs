/*
 * Builds skins from formulas: a grid of ground, a tube of rings along a path, and spheres whose
 * radius varies with the direction. Points are laid down first in a fixed order, and the triangles
 * are then numbered by arithmetic on that order, so the two steps must change together. A boulder
 * is a blob whose radius is cut by random planes, and a blob takes its directions and triangles
 * from a subdivided solid of twenty faces. The functions passed in are called on the calling
 * thread.
 */
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Ground, trunks and boulders.</summary>
public sealed partial class Skin
{
    /// <summary>Ground over x and z.</summary>
    /// <param name="stretch">Lets the cells grow with the distance from x = 0, where the course runs.</param>
    public static Skin Ground(
        Paint paint, Func<float, float, float> height, float x0, float x1, float z0, float z1, float cell, float stretch = 0)
    {
        // Columns must rise from x0 to x1 for the quads to lie side by side, which needs x0 < 0 <
        // x1.
        var columns = new List<float>();
        // The step grows with x: a cell of 1 and a stretch of .5 give 0, 1, 2.5, 4.75. The column
        // at x1 is added apart, so the ground ends exactly there, often with a narrower strip.
        for (float x = 0; x < x1; x += cell * (1 + stretch * MathF.Abs(x))) columns.Add(x);
        columns.Add(x1);
        // Starts at -cell because column 0 exists already; inserting at the front keeps the order
        // rising.
        for (float x = -cell; x > x0; x -= cell * (1 + stretch * MathF.Abs(x))) columns.Insert(0, x);
        columns.Insert(0, x0);

        var skin = new Skin(paint);
        int width = columns.Count;
        // Rows keep an even step and stop at the last whole cell: from 0 to 10 with cells of 3
        // they lie at 0, 3, 6 and 9.
        int rows = (int)((z1 - z0) / cell) + 1;
        for (int j = 0; j < rows; j++)
        {
            float z = z0 + j * cell;
            foreach (float x in columns) skin.Points.Add(new Vector3(x, height(x, z), z));
        }
        for (int j = 0; j + 1 < rows; j++)
        {
            for (int i = 0; i + 1 < width; i++)
            {
                int corner = j * width + i;
                // Going along z first and then x makes the quad face up.
                skin.Quad(corner, corner + width, corner + width + 1, corner + 1);
            }
        }
        return skin;
    }

    /// <summary>A soft tube along a path, closed at its end: trunks, branches, kelp, worms.</summary>
    /// <param name="radius">From the place along the path (0 to 1) and the angle around it: gives roots, ribs and lobes.</param>
    public static Skin Sweep(Paint paint, int sides, Func<float, float, float> radius, params Vector3[] path)
    {
        var skin = new Skin(paint);
        var frame = new PathFrame(path, Vector3.UnitZ);
        for (int i = 0; i < path.Length; i++)
        {
            frame.MoveTo(i);
            for (int k = 0; k < sides; k++)
            {
                float angle = k * MathF.Tau / sides;
                var outward = frame.Side * MathF.Cos(angle) + frame.Up * MathF.Sin(angle);
                // The path needs at least two points, as the place along it is i / (path.Length -
                // 1).
                skin.Points.Add(path[i] + outward * radius((float)i / (path.Length - 1), angle));
            }
        }
        for (int i = 0; i + 1 < path.Length; i++)
        {
            for (int k = 0; k < sides; k++)
            {
                // The last side joins up with point 0 of its ring, so no point is stored twice.
                int j = (k + 1) % sides;
                skin.Quad(i * sides + k, i * sides + j, (i + 1) * sides + j, (i + 1) * sides + k);
            }
        }
        // Only the end is closed, by a fan around the last path point; the start stays open. The
        // fan is flat unless radius shrinks to 0 at place 1.
        int tip = skin.Points.Count;
        skin.Points.Add(path[^1]);
        int last = (path.Length - 1) * sides;
        for (int k = 0; k < sides; k++) skin.Indices.AddRange([last + k, last + (k + 1) % sides, tip]);
        return skin;
    }

    /// <summary>A sphere of 20 × 4^level triangles whose radius depends on the direction.</summary>
    public static Skin Blob(Paint paint, int level, Func<Vector3, float> radius)
    {
        var (directions, indices) = Sphere(level);
        var skin = new Skin(paint);
        // Points keep the order of the directions, so the sphere's indices fit unchanged.
        foreach (var direction in directions) skin.Points.Add(direction * radius(direction));
        skin.Indices.AddRange(indices);
        return skin;
    }

    /// <summary>A sphere cut by random planes, so that it has broad faces and soft edges.</summary>
    public static Skin Boulder(Paint paint, int seed, Vector3 size, int level = 2)
    {
        var random = new Random(seed);
        float Any() => random.NextSingle() - .5f;
        var cuts = new (Vector3 Normal, float Distance)[13];
        // The planes lie .62 to .92 from the centre of a sphere of radius 1. The order of the
        // random calls decides the shape, so changing it changes the boulder of a given seed.
        for (int i = 0; i < cuts.Length; i++)
            cuts[i] = (Vector3.Normalize(new Vector3(Any(), Any(), Any())), .62f + .3f * random.NextSingle());
        return Blob(paint, level, direction =>
        {
            float radius = 1;
            foreach (var (normal, distance) in cuts)
            {
                float cosine = Vector3.Dot(direction, normal);
                // Along a direction, a plane is met at distance / cosine: one at .7 is met at .7
                // head on, but at 1.4 under 60°, beyond the sphere. Planes behind or almost
                // parallel would give negative or huge radii and are skipped. Plain "Field" would
                // mean this class's own method, hence "Kit.Field".
                if (cosine > .05f) radius = Kit.Field.Join(radius, distance / cosine, .10f);
            }
            return radius * (1 + .05f * SpatialNoise.At(direction.X * 3 + seed, direction.Y * 3, direction.Z * 3));
        }).Warp(p => p * size);
    }

    private static (List<Vector3> Directions, int[] Indices) Sphere(int level)
    {
        // The golden ratio makes all sides of the solid equally long, 2 before the corners are
        // normalized.
        float g = (1 + MathF.Sqrt(5)) / 2;
        List<Vector3> points =
        [
            new(-1, g, 0), new(1, g, 0), new(-1, -g, 0), new(1, -g, 0), new(0, -1, g), new(0, 1, g),
            new(0, -1, -g), new(0, 1, -g), new(g, 0, -1), new(g, 0, 1), new(-g, 0, -1), new(-g, 0, 1),
        ];
        points = points.ConvertAll(Vector3.Normalize);
        int[] indices =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        // Each level splits a triangle into four: level 2 gives 320 triangles. Level 0 leaves the
        // twenty.
        for (; level > 0; level--)
        {
            var middles = new Dictionary<(int, int), int>();
            int Middle(int a, int b)
            {
                // The smaller index comes first, so both triangles at a side find the same middle
                // point and no crack opens.
                var side = (Math.Min(a, b), Math.Max(a, b));
                if (middles.TryGetValue(side, out int known)) return known;
                points.Add(Vector3.Normalize(points[a] + points[b]));
                return middles[side] = points.Count - 1;
            }
            var finer = new List<int>(indices.Length * 4);
            for (int i = 0; i < indices.Length; i += 3)
            {
                int a = indices[i], b = indices[i + 1], c = indices[i + 2];
                int ab = Middle(a, b), bc = Middle(b, c), ca = Middle(c, a);
                // Three corner triangles and the one in the middle, turned the same way as the
                // triangle they replace.
                finer.AddRange([a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca]);
            }
            indices = [.. finer];
        }
        return (points, indices);
    }
}
