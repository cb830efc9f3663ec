/*
 * Builds a tree of boxes over the triangles of one or more meshes and finds what a ray meets in
 * it. The constructor copies the triangles into one list; Grow divides that into up to four groups
 * per branch, with Halve choosing the cuts, and LeafOf packs groups of four or fewer. Trace then
 * walks the finished arrays with a stack of its own, nearest boxes first. It only reads them, so
 * several threads may trace at once, as Occlusion does. Positions moved in a mesh later do not
 * reach the tree.
 */
using System.Numerics;
using System.Runtime.Intrinsics;

namespace Tarvik.Content.Kit;

/// <summary>Triangles in a tree of boxes, to be asked what a ray meets. Boxes and triangles are tested four at a time.</summary>
public sealed class RayTree
{
    /// <summary>
    /// Both the children of a branch and the triangles of a leaf, matched to the four floats of a
    /// Vector128. LeafOf slices its rows by literal multiples of four, so this cannot change alone.
    /// </summary>
    private const int Wide = 4;
    private const int Bins = 16;

    private readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2, Vector3 Low, Vector3 High)
    {
        /// <summary>
        /// The centre of the box, not of the triangle. Halve sorts by it, so each triangle falls on
        /// just one side of a cut.
        /// </summary>
        public Vector3 Middle => (Low + High) / 2;
    }

    /// <summary>Up to four children: boxes, and for each the number of a branch or, with a minus, of a leaf.</summary>
    private struct Branch
    {
        /// <summary>
        /// Lane i of each vector belongs to child i, so one instruction tests all four boxes.
        /// </summary>
        public Vector128<float> LowX, LowY, LowZ, HighX, HighY, HighZ;
        /// <summary>
        /// Leaf n is stored as ~n: leaf 0 becomes -1, which leaves 0 free for the root branch.
        /// </summary>
        public Vector128<int> Children;
        /// <summary>
        /// Bit i is set when lane i holds a child; three children give binary 111. It masks out
        /// hits on empty lanes.
        /// </summary>
        public uint Used;
    }

    /// <summary>Up to four triangles; those that are missing have no area.</summary>
    private struct Leaf
    {
        /// <summary>
        /// One corner and the two edges that leave it. Zero edges give a zero determinant, which
        /// Trace rejects.
        /// </summary>
        public Vector128<float> CornerX, CornerY, CornerZ, X1, Y1, Z1, X2, Y2, Z2;
    }

    private readonly List<Branch> growing = [];
    private readonly List<Leaf> growingLeaves = [];
    private readonly Branch[] branches;
    private readonly Leaf[] leaves;

    public RayTree(params IEnumerable<Mesh> meshes)
    {
        var list = new List<Triangle>();
        foreach (var mesh in meshes)
        {
            for (int i = 0; i < mesh.Indices.Length; i += 3)
            {
                var a = mesh.Vertices[mesh.Indices[i]].Position;
                var b = mesh.Vertices[mesh.Indices[i + 1]].Position;
                var c = mesh.Vertices[mesh.Indices[i + 2]].Position;
                list.Add(new Triangle(a, b - a, c - a, Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))));
            }
        }
        // Without triangles there is no root, and Trace answers with reach at once.
        if (list.Count > 0) Grow([.. list]);
        branches = [.. growing];
        leaves = [.. growingLeaves];
        growing = [];
        growingLeaves = [];
    }

    /// <summary>The nearest hit within reach, or reach itself; tells whether a face was met from behind.</summary>
    public float Trace(Vector3 origin, Vector3 direction, float reach, out bool fromBehind) =>
        Trace(origin, direction, reach, anyHit: false, out fromBehind);

    /// <summary>
    /// A miss returns reach itself and a hit is always nearer, hence the strict comparison. The
    /// search ends at the first hit found, which need not be the nearest.
    /// </summary>
    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach) => Trace(origin, direction, reach, anyHit: true, out _) < reach;

    /// <summary>
    /// Distances are multiples of the direction's length, so they are in units only when the
    /// direction has length 1.
    /// </summary>
    private float Trace(Vector3 origin, Vector3 direction, float reach, bool anyHit, out bool fromBehind)
    {
        fromBehind = false;
        if (branches.Length == 0) return reach;
        Vector128<float> ox = Vector128.Create(origin.X), oy = Vector128.Create(origin.Y), oz = Vector128.Create(origin.Z);
        Vector128<float> dx = Vector128.Create(direction.X), dy = Vector128.Create(direction.Y), dz = Vector128.Create(direction.Z);
        Vector128<float> ix = Vector128.Create(1 / NotZero(direction.X)), iy = Vector128.Create(1 / NotZero(direction.Y)),
            iz = Vector128.Create(1 / NotZero(direction.Z));
        // A branch takes one entry off and puts up to four on, so each level adds at most three:
        // 128 entries last for 42 levels.
        Span<(int Child, float Enter)> open = stackalloc (int, float)[128];
        open[0] = (0, 0);
        int count = 1;
        float nearest = reach;
        while (count > 0)
        {
            var (index, enter) = open[--count];
            // A hit found since this entry was pushed may lie nearer than its box.
            if (enter >= nearest) continue;
            if (index >= 0)
            {
                ref readonly var branch = ref branches[index];
                // Where the ray crosses the two planes of each box on each axis. From x = 0 with
                // direction .5, a box from 1 to 3 gives 2 and 6; a negative direction swaps them,
                // which the minimum and maximum below undo.
                Vector128<float> x0 = (branch.LowX - ox) * ix, x1 = (branch.HighX - ox) * ix;
                Vector128<float> y0 = (branch.LowY - oy) * iy, y1 = (branch.HighY - oy) * iy;
                Vector128<float> z0 = (branch.LowZ - oz) * iz, z1 = (branch.HighZ - oz) * iz;
                // The ray is in a box from its last entry to its first exit. Zero as the lower
                // limit lets a ray start inside a box; nearest as the upper limit drops boxes
                // beyond the best hit.
                var near = Vector128.MaxNative(
                    Vector128.MaxNative(Vector128.MinNative(x0, x1), Vector128.MinNative(y0, y1)),
                    Vector128.MaxNative(Vector128.MinNative(z0, z1), Vector128<float>.Zero));
                var far = Vector128.MinNative(
                    Vector128.MinNative(Vector128.MaxNative(x0, x1), Vector128.MaxNative(y0, y1)),
                    Vector128.MinNative(Vector128.MaxNative(z0, z1), Vector128.Create(nearest)));
                uint hits = Vector128.LessThanOrEqual(near, far).ExtractMostSignificantBits() & branch.Used;
                int from = count;
                for (; hits != 0; hits &= hits - 1)
                {
                    int i = BitOperations.TrailingZeroCount(hits);
                    float at = near.GetElement(i);
                    // The nearest comes last, to be looked at first: what it hits often spares the others.
                    int place = count++;
                    // Sorts only the entries of this branch, farthest at the bottom: 5, 2, 3
                    // becomes 5, 3, 2.
                    while (place > from && open[place - 1].Enter < at)
                    {
                        open[place] = open[place - 1];
                        place--;
                    }
                    open[place] = (branch.Children.GetElement(i), at);
                }
                continue;
            }
            ref readonly var leaf = ref leaves[~index];
            // The Möller–Trumbore test on four triangles: u and v place the hit along the two
            // edges, and both are needed before the distance counts.
            Vector128<float> hx = dy * leaf.Z2 - dz * leaf.Y2, hy = dz * leaf.X2 - dx * leaf.Z2, hz = dx * leaf.Y2 - dy * leaf.X2;
            var determinant = leaf.X1 * hx + leaf.Y1 * hy + leaf.Z1 * hz;
            var scale = Vector128<float>.One / determinant;
            Vector128<float> sx = ox - leaf.CornerX, sy = oy - leaf.CornerY, sz = oz - leaf.CornerZ;
            var u = scale * (sx * hx + sy * hy + sz * hz);
            Vector128<float> qx = sy * leaf.Z1 - sz * leaf.Y1, qy = sz * leaf.X1 - sx * leaf.Z1, qz = sx * leaf.Y1 - sy * leaf.X1;
            var v = scale * (dx * qx + dy * qy + dz * qz);
            var distance = scale * (leaf.X2 * qx + leaf.Y2 * qy + leaf.Z2 * qz);
            // The determinant test discards missing triangles and rays parallel to a face, whose
            // scale is useless. The least distance keeps a ray from meeting the surface it starts
            // on.
            var hit = Vector128.GreaterThanOrEqual(Vector128.Abs(determinant), Vector128.Create(1e-9f))
                & Vector128.GreaterThanOrEqual(u, Vector128<float>.Zero) & Vector128.GreaterThanOrEqual(v, Vector128<float>.Zero)
                & Vector128.LessThanOrEqual(u + v, Vector128<float>.One) & Vector128.GreaterThan(distance, Vector128.Create(1e-4f))
                & Vector128.LessThan(distance, Vector128.Create(nearest));
            for (uint met = hit.ExtractMostSignificantBits(); met != 0; met &= met - 1)
            {
                int i = BitOperations.TrailingZeroCount(met);
                // The mask was made with the old nearest. If lanes hit at 3 and 7, the 3 is taken
                // first and the 7 must then be refused.
                if (distance.GetElement(i) >= nearest) continue;
                nearest = distance.GetElement(i);
                // The determinant is negative when the ray runs along the normal, the cross
                // product of edge 1 and edge 2, so the winding of the corners decides.
                fromBehind = determinant.GetElement(i) < 0;
                if (anyHit) return nearest;
            }
        }
        return nearest;
    }

    /// <summary>
    /// Keeps the reciprocal finite: zero times infinity would be NaN in the box test.
    /// </summary>
    private static float NotZero(float x) => x == 0 ? 1e-9f : x;

    /// <summary>
    /// Reorders its part in place and returns the number of the branch made for it. The part must
    /// not be empty.
    /// </summary>
    private int Grow(Span<Triangle> part)
    {
        Span<(int First, int End)> groups = stackalloc (int, int)[Wide];
        groups[0] = (0, part.Length);
        int count = 1;
        while (count < Wide)
        {
            int largest = -1;
            float most = 0;
            for (int i = 0; i < count; i++)
            {
                var (first, end) = groups[i];
                if (end - first <= Wide) continue;
                float cost = Area(part[first..end]) * (end - first);
                // The first candidate is taken even at cost 0, so groups whose boxes have no area
                // are still divided.
                if (largest >= 0 && cost <= most) continue;
                (largest, most) = (i, cost);
            }
            if (largest < 0) break;
            var (from, to) = groups[largest];
            int middle = from + Halve(part[from..to]);
            groups[largest] = (from, middle);
            groups[count++] = (middle, to);
        }
        // The place is reserved before the children grow, which makes the root number 0. The
        // branch is filled in by number once their numbers are known.
        int me = growing.Count;
        growing.Add(default);
        Span<float> low = stackalloc float[3 * Wide], high = stackalloc float[3 * Wide];
        Span<int> children = stackalloc int[Wide];
        for (int i = 0; i < count; i++)
        {
            var group = part[groups[i].First..groups[i].End];
            var (a, b) = BoxOf(group);
            // One row per axis, one column per child: y of child 2 goes to 1 * 4 + 2 = 6, and each
            // row loads as one vector.
            for (int k = 0; k < 3; k++) (low[k * Wide + i], high[k * Wide + i]) = (a[k], b[k]);
            children[i] = group.Length <= Wide ? ~LeafOf(group) : Grow(group);
        }
        growing[me] = new Branch
        {
            LowX = Vector128.Create<float>(low), LowY = Vector128.Create<float>(low[Wide..]), LowZ = Vector128.Create<float>(low[(2 * Wide)..]),
            HighX = Vector128.Create<float>(high), HighY = Vector128.Create<float>(high[Wide..]), HighZ = Vector128.Create<float>(high[(2 * Wide)..]),
            Children = Vector128.Create<int>(children), Used = (1u << count) - 1,
        };
        return me;
    }

    private int LeafOf(ReadOnlySpan<Triangle> group)
    {
        // Nine rows of four, one per component. Edge1.Y of triangle 2 goes to (3 + 1) * 4 + 2 =
        // 18, which is lane 2 of the row read from 16.
        Span<float> values = stackalloc float[9 * Wide];
        for (int i = 0; i < group.Length; i++)
        {
            var t = group[i];
            for (int k = 0; k < 3; k++)
                (values[k * Wide + i], values[(3 + k) * Wide + i], values[(6 + k) * Wide + i]) = (t.Corner[k], t.Edge1[k], t.Edge2[k]);
        }
        growingLeaves.Add(new Leaf
        {
            CornerX = Vector128.Create<float>(values), CornerY = Vector128.Create<float>(values[4..]), CornerZ = Vector128.Create<float>(values[8..]),
            X1 = Vector128.Create<float>(values[12..]), Y1 = Vector128.Create<float>(values[16..]), Z1 = Vector128.Create<float>(values[20..]),
            X2 = Vector128.Create<float>(values[24..]), Y2 = Vector128.Create<float>(values[28..]), Z2 = Vector128.Create<float>(values[32..]),
        });
        return growingLeaves.Count - 1;
    }

    private static (Vector3 Low, Vector3 High) BoxOf(ReadOnlySpan<Triangle> group)
    {
        // Starts inside out, so the first triangle sets both corners.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly var t in group) (low, high) = (Vector3.Min(low, t.Low), Vector3.Max(high, t.High));
        return (low, high);
    }

    private static float Area(Vector3 low, Vector3 high)
    {
        var d = high - low;
        // Half the surface of the box, which is enough because costs are only compared.
        return d.X * d.Y + d.Y * d.Z + d.Z * d.X;
    }

    private static float Area(ReadOnlySpan<Triangle> group)
    {
        var (low, high) = BoxOf(group);
        return Area(low, high);
    }

    /// <summary>Sorts a group into two whose boxes rays will meet least often; returns where the second begins.</summary>
    private static int Halve(Span<Triangle> group)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly var t in group) (low, high) = (Vector3.Min(low, t.Middle), Vector3.Max(high, t.Middle));
        var extent = high - low;
        int bestAxis = -1, bestBin = 0;
        float best = float.MaxValue;
        Span<(Vector3 Low, Vector3 High, int Count)> bins = stackalloc (Vector3, Vector3, int)[Bins];
        Span<float> before = stackalloc float[Bins];
        for (int axis = 0; axis < 3; axis++)
        {
            // An axis on which all middles agree cannot part them, and would divide by zero below.
            if (extent[axis] <= 0) continue;
            // Just under 16 bins, so the highest middle lands at 15.998, in bin 15, and not past
            // the end.
            float scale = Bins * 0.9999f / extent[axis];
            bins.Fill((new Vector3(float.MaxValue), new Vector3(float.MinValue), 0));
            foreach (ref readonly var t in group)
            {
                ref var bin = ref bins[(int)((t.Middle[axis] - low[axis]) * scale)];
                bin = (Vector3.Min(bin.Low, t.Low), Vector3.Max(bin.High, t.High), bin.Count + 1);
            }
            var (a, b, n) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0);
            for (int i = 0; i < Bins - 1; i++)
            {
                (a, b, n) = (Vector3.Min(a, bins[i].Low), Vector3.Max(b, bins[i].High), n + bins[i].Count);
                // The cost of bins 0 to i as one group: area, for how often rays meet it, times
                // triangles to test. MaxValue marks a side with none.
                before[i] = n == 0 ? float.MaxValue : Area(a, b) * n;
            }
            (a, b, n) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0);
            for (int i = Bins - 1; i > 0; i--)
            {
                (a, b, n) = (Vector3.Min(a, bins[i].Low), Vector3.Max(b, bins[i].High), n + bins[i].Count);
                // Cuts that leave a side empty are passed over, so both groups shrink and Grow
                // comes to an end.
                if (n == 0 || before[i - 1] == float.MaxValue) continue;
                float cost = before[i - 1] + Area(a, b) * n;
                if (cost < best) (best, bestAxis, bestBin) = (cost, axis, i);
            }
        }
        // No cut was found, as when all middles coincide: any equal division will do.
        if (bestAxis < 0) return group.Length / 2;
        // Must match the scale used for the bins, or a triangle could land on the other side of
        // the chosen cut.
        float factor = Bins * 0.9999f / extent[bestAxis];
        int left = 0;
        for (int i = 0; i < group.Length; i++)
        {
            // Everything before left belongs to the first group; a triangle below the cut is
            // swapped to that border, so order is not kept.
            if ((int)((group[i].Middle[bestAxis] - low[bestAxis]) * factor) >= bestBin) continue;
            (group[left], group[i]) = (group[i], group[left]);
            left++;
        }
        return left;
    }
}
