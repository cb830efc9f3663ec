/*
 * Thins out a mesh by repeatedly merging the two ends of a side into one point. Each point carries
 * a sum of the planes of the triangles it stands for, which tells how far a new place would be
 * from the starting surface. A run collects these planes, fixes the borders and then makes a
 * number of passes with limits that widen; only afterwards is the result read, without the dead
 * triangles and unused points. Within a pass, points near a merge are locked, because the
 * neighbour lists are made only at its start.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Content.Kit;

/// <summary>Fewer triangles where a surface is flat or far from where it is seen.</summary>
public sealed partial class Skin
{
    /// <summary>
    /// Merges neighbouring points as long as the surface stays near where it was. Open borders stay as they are.
    /// </summary>
    /// <param name="tolerance">How far the surface may move at a place.</param>
    /// <param name="longest">Sides grow no longer than that, at a place: baked shade is only stored in corners.</param>
    public Skin Simplify(Func<Vector3, float> tolerance, Func<Vector3, float> longest)
    {
        // The simplifier works on copies, which is why the lists can be cleared and refilled
        // below.
        var work = new Simplifier(Points, Indices, tolerance, longest);
        work.Run();
        var (points, indices) = work.Result();
        Points.Clear();
        Points.AddRange(points);
        Indices.Clear();
        Indices.AddRange(indices);
        return this;
    }

    /// <summary>The mean squared distance from planes, as a function of the point.</summary>
    private struct Quadric
    {
        /// <summary>
        /// The coefficients of (normal · p + d)² when multiplied out, summed over the planes;
        /// planes counts them for the mean.
        /// </summary>
        private double xx, xy, xz, xd, yy, yz, yd, zz, zd, dd, planes;

        public static Quadric Of(Vector3 normal, Vector3 on)
        {
            // d makes normal · p + d zero on the plane. The normal must have length 1 for the
            // result to be a distance.
            double x = normal.X, y = normal.Y, z = normal.Z, d = -(x * on.X + y * on.Y + z * on.Z);
            return new Quadric { xx = x * x, xy = x * y, xz = x * z, xd = x * d, yy = y * y, yz = y * z, yd = y * d, zz = z * z, zd = z * d, dd = d * d, planes = 1 };
        }

        public void Add(in Quadric q)
        {
            (xx, xy, xz, xd) = (xx + q.xx, xy + q.xy, xz + q.xz, xd + q.xd);
            (yy, yz, yd) = (yy + q.yy, yz + q.yz, yd + q.yd);
            (zz, zd, dd, planes) = (zz + q.zz, zd + q.zd, dd + q.dd, planes + q.planes);
        }

        /// <summary>
        /// Dividing by the count keeps this a squared length that can be compared with a squared
        /// tolerance: at y = 2, the planes y = 0 and y = 4 give (4 + 4) / 2 = 4. Without any plane
        /// it would be 0 / 0.
        /// </summary>
        public readonly double At(Vector3 p) =>
            (xx * p.X * p.X + 2 * xy * p.X * p.Y + 2 * xz * p.X * p.Z + 2 * xd * p.X
            + yy * p.Y * p.Y + 2 * yz * p.Y * p.Z + 2 * yd * p.Y + zz * p.Z * p.Z + 2 * zd * p.Z + dd) / planes;
    }

    /// <summary>Goes over all triangles again and again, merging the ends of sides whose merging does little harm.</summary>
    private sealed class Simplifier
    {
        private const int Passes = 30;

        private readonly Vector3[] points;
        private readonly int[] corners;
        /// <summary>
        /// Limits belong to the place where a point started; they are not asked again when a merge
        /// moves it.
        /// </summary>
        private readonly float[] allowed;
        private readonly float[] lengths;
        private readonly Quadric[] quadrics;
        private readonly bool[] isFixed;
        /// <summary>
        /// One entry for each triangle, that is for three corners. Dead triangles keep their place
        /// in corners, so triangle numbers stay valid throughout.
        /// </summary>
        private readonly bool[] isGone;
        private readonly bool[] isTouched;
        private int[] around = [];
        private int[] firsts = [];

        public Simplifier(List<Vector3> points, List<int> indices, Func<Vector3, float> tolerance, Func<Vector3, float> longest)
        {
            this.points = [.. points];
            corners = [.. indices];
            allowed = new float[points.Count];
            lengths = new float[points.Count];
            quadrics = new Quadric[points.Count];
            isFixed = new bool[points.Count];
            isTouched = new bool[points.Count];
            isGone = new bool[indices.Count / 3];
            // Both functions are called from many threads.
            Parallel.For(0, points.Count, i =>
            {
                allowed[i] = tolerance(this.points[i]);
                lengths[i] = longest(this.points[i]);
            });
        }

        public void Run()
        {
            for (int i = 0; i < corners.Length; i += 3)
            {
                // A triangle's plane goes to all three corners with the same weight, whatever its
                // area.
                var quadric = Quadric.Of(Normal(points[corners[i]], points[corners[i + 1]], points[corners[i + 2]]), points[corners[i]]);
                for (int k = 0; k < 3; k++) quadrics[corners[i + k]].Add(quadric);
            }
            FindBorders();
            // The neighbour lists must be made anew before the locks are lifted, as a locked point
            // is one whose list may be out of date.
            for (int pass = 1; pass <= Passes; pass++)
            {
                ListNeighbours();
                Array.Clear(isTouched);
                // Gentle merges first, or they would be spoilt by coarse ones beside them.
                float share = MathF.Pow((float)pass / Passes, 2);
                // Share scales squared values, so pass 15 of 30, with a share of .25, allows half
                // the tolerance and half the side length; the last pass allows both in full.
                for (int t = 0; t < isGone.Length; t++)
                {
                    if (!isGone[t]) TryMerge(t, share);
                }
            }
        }

        public (List<Vector3> Points, List<int> Indices) Result()
        {
            var places = new int[points.Length];
            var kept = new List<Vector3>();
            var indices = new List<int>();
            for (int i = 0; i < corners.Length; i++)
            {
                if (isGone[i / 3]) continue;
                // Holds the new index plus one, so that 0 can mean not yet kept: the first point
                // gets place 1 and index 0.
                ref int place = ref places[corners[i]];
                if (place == 0)
                {
                    kept.Add(points[corners[i]]);
                    place = kept.Count;
                }
                indices.Add(place - 1);
            }
            return (kept, indices);
        }

        private void TryMerge(int triangle, float share)
        {
            for (int k = 0; k < 3; k++)
            {
                int a = corners[triangle * 3 + k], b = corners[triangle * 3 + (k + 1) % 3];
                // One fixed end is enough to refuse, so border points neither move nor take in
                // others.
                if (isFixed[a] || isFixed[b] || isTouched[a] || isTouched[b]) continue;
                // Only the limits of a count here, but a side between two triangles that turn the
                // same way is also tried from its other end.
                if (Vector3.DistanceSquared(points[a], points[b]) > lengths[a] * lengths[a] * share) continue;
                var quadric = quadrics[a];
                quadric.Add(quadrics[b]);
                double limit = allowed[a] * allowed[a] * share;
                // The candidates are both ends and the middle. On a tie a's own place wins, so
                // points on flat ground tend to stay put.
                var (best, error) = (points[a], quadric.At(points[a]));
                foreach (var place in (ReadOnlySpan<Vector3>)[points[b], (points[a] + points[b]) / 2])
                {
                    double e = quadric.At(place);
                    if (e < error) (best, error) = (place, e);
                }
                // Both ends must be checked, since the triangles around a and those around b
                // change shape alike.
                if (error > limit || Flips(a, b, best) || Flips(b, a, best)) continue;
                Merge(a, b, best, quadric);
                return;
            }
        }

        private void Merge(int a, int b, Vector3 to, in Quadric quadric)
        {
            points[a] = to;
            quadrics[a] = quadric;
            foreach (int t in Around(b))
            {
                if (isGone[t]) continue;
                var triangle = corners.AsSpan(t * 3, 3);
                // A triangle with both ends collapses to a line and dies; the others are handed
                // over from b to a. As b was not locked, its list is current and IndexOf finds it.
                if (triangle.Contains(a)) isGone[t] = true;
                else triangle[triangle.IndexOf(b)] = a;
                // Lists of neighbours are only made anew with the next pass.
                foreach (int corner in triangle) isTouched[corner] = true;
            }
            // The triangles that a had before are reshaped, too, so their corners are locked as
            // well.
            foreach (int t in Around(a))
            {
                if (isGone[t]) continue;
                foreach (int corner in corners.AsSpan(t * 3, 3)) isTouched[corner] = true;
            }
        }

        /// <summary>Whether a triangle at one end would turn over or fall flat.</summary>
        private bool Flips(int end, int other, Vector3 to)
        {
            foreach (int t in Around(end))
            {
                if (isGone[t]) continue;
                var triangle = corners.AsSpan(t * 3, 3);
                // This triangle disappears with the merge, so its shape does not matter.
                if (triangle.Contains(other)) continue;
                int k = triangle.IndexOf(end);
                if (k < 0) continue;
                Vector3 b = points[triangle[(k + 1) % 3]], c = points[triangle[(k + 2) % 3]];
                // The sides that are dragged along may reach twice the point's length, whatever
                // the pass: with a length of 1, a side of 2 still passes.
                if (Vector3.DistanceSquared(b, to) > 4 * lengths[end] * lengths[end]) return true;
                var before = Normal(points[end], b, c);
                var after = Normal(to, b, c);
                // Refuses a triangle that would turn by more than 60°.
                if (Vector3.Dot(before, after) < .5f) return true;
                // This is twice the area, or the side from b to c times the height above it. The
                // test below thus refuses heights under .12 of that side: .24 for a side of 2.
                float height = Vector3.Cross(b - to, c - to).Length();
                if (height < .12f * Vector3.DistanceSquared(b, c)) return true;
            }
            return false;
        }

        private void FindBorders()
        {
            var sides = new Dictionary<(int, int), int>();
            for (int i = 0; i < corners.Length; i++)
            {
                // Steps to the next corner within the same triangle: corner 4 leads to 5, and 5
                // back to 3.
                int a = corners[i], b = corners[i - i % 3 + (i + 1) % 3];
                CollectionsMarshal.GetValueRefOrAddDefault(sides, (Math.Min(a, b), Math.Max(a, b)), out _)++;
            }
            foreach (var ((a, b), count) in sides)
            {
                // A side inside a closed surface has two triangles; one means an open border,
                // three or more a place where sheets meet. Points are told apart by index, so a
                // seam of doubled points counts as a border.
                if (count != 2) isFixed[a] = isFixed[b] = true;
            }
        }

        private void ListNeighbours()
        {
            firsts = new int[points.Length + 1];
            for (int i = 0; i < corners.Length; i++)
            {
                // Counts go one place further on, so that the running sum turns them into starts:
                // points with 2, 0 and 3 triangles give 0, 2, 2, 5, and the last point's triangles
                // lie at 2 to 4.
                if (!isGone[i / 3]) firsts[corners[i] + 1]++;
            }
            for (int i = 1; i < firsts.Length; i++) firsts[i] += firsts[i - 1];
            around = new int[firsts[^1]];
            var next = (int[])firsts.Clone();
            for (int i = 0; i < corners.Length; i++)
            {
                if (!isGone[i / 3]) around[next[corners[i]]++] = i / 3;
            }
        }

        /// <summary>
        /// Shows the state at the start of the pass: it can hold triangles that died since and
        /// lacks those taken over in a merge.
        /// </summary>
        private ReadOnlySpan<int> Around(int point) => around.AsSpan(firsts[point], firsts[point + 1] - firsts[point]);

        private static Vector3 Normal(Vector3 a, Vector3 b, Vector3 c)
        {
            var area = Vector3.Cross(b - a, c - a);
            float length = area.Length();
            // A triangle without area has no direction; straight up avoids a division by zero that
            // would spoil the sums of its corners.
            return length > 1e-9f ? area / length : Vector3.UnitY;
        }
    }
}
