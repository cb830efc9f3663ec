/*
 * Turns a distance function into a mesh by placing one point in each grid cell that the surface
 * crosses and joining those points with quads. The function is first sampled at the grid points,
 * block by block on several threads. Two passes on the calling thread then read the samples: one
 * makes the points and notes their numbers by cell, the other looks for grid edges whose ends
 * differ in sign and links the four cells around them. Samples and cells share one index, a cell
 * being known by its lowest corner.
 */
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Surfaces of distance fields.</summary>
public sealed partial class Skin
{
    /// <summary>Samples are taken in blocks of this many cells a side; a block far from the surface is sampled once.</summary>
    private const int BlockSize = 6;

    /// <summary>The surface of a distance field within a box, in cells of one size.</summary>
    /// <param name="distance">Negative inside; must not grow faster than the true distance. Called from many threads.</param>
    public static Skin Field(Paint paint, Func<Vector3, float> distance, Vector3 low, Vector3 high, float cell)
    {
        // Counts sample points, one more than the whole cells that fit: a box 1 wide with cells of
        // .3 gets 3 + 1 = 4 samples, the last at .9.
        int nx = (int)((high.X - low.X) / cell) + 1;
        int ny = (int)((high.Y - low.Y) / cell) + 1;
        int nz = (int)((high.Z - low.Z) / cell) + 1;
        int Index(int x, int y, int z) => (z * ny + y) * nx + x;
        Vector3 World(float x, float y, float z) => low + new Vector3(x, y, z) * cell;
        float[] samples = Sampled(distance, nx, ny, nz, Index, World, cell);

        // One point in every cell that the surface passes through: the mean of where it crosses the cell's edges.
        var skin = new Skin(paint);
        var points = new int[samples.Length];
        Array.Fill(points, -1);
        Span<float> corners = stackalloc float[8];
        for (int z = 0; z + 1 < nz; z++)
        {
            for (int y = 0; y + 1 < ny; y++)
            {
                for (int x = 0; x + 1 < nx; x++)
                {
                    int inside = 0;
                    for (int k = 0; k < 8; k++)
                    {
                        // Bits 0, 1 and 2 of k are the steps in x, y and z, an order that Crossing
                        // relies on: corner 5 lies at (1, 0, 1).
                        corners[k] = samples[Index(x + (k & 1), y + (k >> 1 & 1), z + (k >> 2))];
                        if (corners[k] < 0) inside++;
                    }
                    // With all corners on one side nothing crosses, and Crossing would divide by a
                    // count of zero. Such a cell keeps its -1.
                    if (inside is 0 or 8) continue;
                    points[Index(x, y, z)] = skin.Points.Count;
                    var place = new Vector3(x, y, z) + Crossing(corners);
                    skin.Points.Add(World(place.X, place.Y, place.Z));
                }
            }
        }

        // One quad around every edge of the grid that the surface crosses.
        void Around(bool isInside, int a, int b, int c, int d)
        {
            if (a < 0 || b < 0 || c < 0 || d < 0) return;
            // The four cells come counterclockwise as seen from the higher end of the edge. That
            // end is outside if the lower one is inside; otherwise the order is reversed, so that
            // the quad still faces outwards.
            if (isInside) skin.Quad(a, b, c, d);
            else skin.Quad(a, d, c, b);
        }
        // Starts at 1 because a quad also takes in cells one step lower. Edges that begin on a
        // side of the box get no quad, so a surface that runs into the box ends open there.
        for (int z = 1; z + 1 < nz; z++)
        {
            for (int y = 1; y + 1 < ny; y++)
            {
                for (int x = 1; x + 1 < nx; x++)
                {
                    bool isInside = samples[Index(x, y, z)] < 0;
                    if (isInside != samples[Index(x + 1, y, z)] < 0)
                    {
                        Around(
                            isInside, points[Index(x, y - 1, z - 1)], points[Index(x, y, z - 1)], points[Index(x, y, z)],
                            points[Index(x, y - 1, z)]);
                    }
                    if (isInside != samples[Index(x, y + 1, z)] < 0)
                    {
                        Around(
                            isInside, points[Index(x - 1, y, z - 1)], points[Index(x - 1, y, z)], points[Index(x, y, z)],
                            points[Index(x, y, z - 1)]);
                    }
                    if (isInside != samples[Index(x, y, z + 1)] < 0)
                    {
                        Around(
                            isInside, points[Index(x - 1, y - 1, z)], points[Index(x, y - 1, z)], points[Index(x, y, z)],
                            points[Index(x - 1, y, z)]);
                    }
                }
            }
        }
        return skin;
    }

    private static float[] Sampled(
        Func<Vector3, float> distance, int nx, int ny, int nz, Func<int, int, int, int> index, Func<float, float, float, Vector3> world,
        float cell)
    {
        var samples = new float[nx * ny * nz];
        // Each block writes only its own layers of z, so the threads never touch the same sample.
        Parallel.For(0, (nz + BlockSize - 1) / BlockSize, block =>
        {
            int z0 = block * BlockSize;
            for (int y0 = 0; y0 < ny; y0 += BlockSize)
            {
                for (int x0 = 0; x0 < nx; x0 += BlockSize)
                {
                    const float half = BlockSize / 2f;
                    float middle = distance(world(x0 + half, y0 + half, z0 + half));
                    // The limit is 9 cells. Even a sample one cell outside the block is at most 4
                    // × √3, about 6.9 cells, from the middle, so no sign can change in between.
                    // The repeated value therefore never enters a crossing.
                    bool isFar = MathF.Abs(middle) > BlockSize * cell * 1.5f;
                    for (int z = z0; z < Math.Min(nz, z0 + BlockSize); z++)
                    {
                        for (int y = y0; y < Math.Min(ny, y0 + BlockSize); y++)
                        {
                            for (int x = x0; x < Math.Min(nx, x0 + BlockSize); x++)
                                samples[index(x, y, z)] = isFar ? middle : distance(world(x, y, z));
                        }
                    }
                }
            }
        });
        return samples;
    }

    private static Vector3 Crossing(ReadOnlySpan<float> corners)
    {
        var sum = Vector3.Zero;
        int count = 0;
        for (int a = 0; a < 8; a++)
        {
            for (int bit = 1; bit < 8; bit <<= 1)
            {
                int b = a | bit;
                // Where a already has the bit, a equals b; skipping that visits each of the 12
                // edges once, from its lower end.
                if (a == b || corners[a] < 0 == corners[b] < 0) continue;
                // The signs differ, so the divisor is not zero: -1 and 3 give -1 / -4 = .25, a
                // quarter of the way from a to b.
                float t = corners[a] / (corners[a] - corners[b]);
                sum += Vector3.Lerp(new Vector3(a & 1, a >> 1 & 1, a >> 2), new Vector3(b & 1, b >> 1 & 1, b >> 2), t);
                count++;
            }
        }
        return sum / count;
    }
}
