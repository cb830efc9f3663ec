using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>Finds which colliders touch, once a step, and tells their objects.</summary>
public static class Triggers
{
    private static readonly int[] MeetingLayers = new int[32];
    private static readonly PlacedList<Collider> Listed = new(static collider => ref collider.Place);

    // With room for the fullest moment of a level, so that they don't grow in play.
    private static readonly List<Candidate> Candidates = new(2048);
    private static List<Pair> touching = new(512);
    private static List<Pair> before = new(512);
    private static int lastNumber;

    private record struct Candidate(Collider Collider, int Layer, int Meets, Bounds Bounds, Shape Shape)
    {
        public readonly float Start => Bounds.Center.Z - Bounds.Extents.Z;

        public readonly float End => Bounds.Center.Z + Bounds.Extents.Z;
    }

    /// <summary>Two colliders that touch; the one that hears first stands first.</summary>
    private readonly record struct Pair(Collider First, Collider Second, int FirstSwitches, int SecondSwitches)
    {
        public bool StillHolds => First.Switches == FirstSwitches && Second.Switches == SecondSwitches;

        public bool IsSame(in Pair other) =>
            First == other.First && Second == other.Second && FirstSwitches == other.FirstSwitches
                && SecondSwitches == other.SecondSwitches;
    }

    /// <summary>Colliders that are on.</summary>
    public static int Count => Listed.Count;

    /// <summary>Says whether colliders on two layers notice each other; at first none do.</summary>
    public static void LetMeet(int layer, int other, bool meet = true)
    {
        Set(layer, other, meet);
        Set(other, layer, meet);
    }

    public static bool DoMeet(int layer, int other) => (MeetingLayers[layer] >> other & 1) != 0;

    /// <summary>
    /// Whether something on that layer stood between two places in the last pass. What reaches to either of them hides nothing.
    /// </summary>
    /// <param name="part">Of its size that counts.</param>
    public static bool IsBetween(Vector3 from, Vector3 to, int layer, float part = 1)
    {
        for (int i = 0; i < Listed.Count; i++)
        {
            var collider = Listed[i];
            if (collider.LastCenter is { } center && collider.Object.Layer == layer && Shape.IsCrossed(collider, center, from, to, part))
                return true;
        }
        return false;
    }

    internal static int NextNumber() => ++lastNumber;

    internal static void Add(Collider collider) => Listed.Add(collider);

    internal static void Remove(Collider collider) => Listed.Remove(collider);

    /// <summary>All pairs are found before the first call, so that what a handler moves or makes counts from the next pass.</summary>
    internal static void Pass()
    {
        (touching, before) = (before, touching);
        touching.Clear();
        Find();
        var found = CollectionsMarshal.AsSpan(touching);
        found.Sort(static (a, b) => Compare(a, b));
        int old = 0;
        for (int i = 0; i < touching.Count; i++)
        {
            var pair = touching[i];
            while (old < before.Count && Compare(before[old], pair) < 0) old++;
            bool isNew = old == before.Count || !before[old].IsSame(pair);
            // An earlier handler may have switched one of them off.
            if (!pair.StillHolds) continue;
            if (isNew) Tell(pair, isEnter: true);
            Tell(pair, isEnter: false);
        }
    }

    /// <summary>Lets go of what a cleared scene leaves behind.</summary>
    internal static void Forget()
    {
        touching.Clear();
        before.Clear();
        Candidates.Clear();
    }

    private static void Set(int layer, int other, bool meet)
    {
        if (meet) MeetingLayers[layer] |= 1 << other;
        else MeetingLayers[layer] &= ~(1 << other);
    }

    private static int Compare(in Pair a, in Pair b)
    {
        int first = a.First.Number.CompareTo(b.First.Number);
        return first != 0 ? first : a.Second.Number.CompareTo(b.Second.Number);
    }

    /// <summary>Courses lead mostly along z, so only what overlaps there is looked at closely.</summary>
    private static void Find()
    {
        Candidates.Clear();
        for (int i = 0; i < Listed.Count; i++)
        {
            var collider = Listed[i];
            int layer = collider.Object.Layer;
            int meets = MeetingLayers[layer];
            if (meets == 0) continue;
            var shape = Shape.Of(collider);
            var bounds = collider.WorldBounds;
            if (shape.Move != Vector3.Zero)
                bounds = new Bounds(bounds.Center - shape.Move / 2, bounds.Extents + Vector3.Abs(shape.Move) / 2);
            Candidates.Add(new Candidate(collider, layer, meets, bounds, shape));
            collider.LastCenter = shape.Center;
        }
        var all = CollectionsMarshal.AsSpan(Candidates);
        all.Sort(static (a, b) => a.Start.CompareTo(b.Start));
        for (int i = 0; i < all.Length; i++)
        {
            ref var a = ref all[i];
            float end = a.End;
            for (int j = i + 1; j < all.Length && all[j].Start <= end; j++)
            {
                ref var b = ref all[j];
                if ((a.Meets >> b.Layer & 1) == 0) continue;
                var apart = Vector3.Abs(a.Bounds.Center - b.Bounds.Center) - a.Bounds.Extents - b.Bounds.Extents;
                if (apart.X > 0 || apart.Y > 0 || !Shape.Touch(a.Shape, b.Shape)) continue;
                bool inOrder = a.Layer != b.Layer ? a.Layer < b.Layer : a.Collider.Number < b.Collider.Number;
                var (first, second) = inOrder ? (a.Collider, b.Collider) : (b.Collider, a.Collider);
                if (first.Object.Root != second.Object.Root) touching.Add(new Pair(first, second, first.Switches, second.Switches));
            }
        }
    }

    /// <summary>Both sides hear it, even if the first one switches itself off over it.</summary>
    private static void Tell(in Pair pair, bool isEnter)
    {
        Tell(pair.First, pair.Second, isEnter);
        Tell(pair.Second, pair.First, isEnter);
    }

    private static void Tell(Collider own, Collider other, bool isEnter)
    {
        var root = own.Object.Root;
        Tell(own.Object, own, other, isEnter);
        if (root != own.Object) Tell(root, own, other, isEnter);
    }

    private static void Tell(SceneObject listener, Collider own, Collider other, bool isEnter)
    {
        for (int i = 0; i < listener.Components.Count; i++)
        {
            var component = listener.Components[i];
            if (!component.IsActive) continue;
            if (isEnter) component.OnTriggerEnter(own, other);
            else component.OnTriggerStay(own, other);
        }
    }
}
