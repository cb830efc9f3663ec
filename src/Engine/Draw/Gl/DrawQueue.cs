namespace Tarvik.Engine;

/// <summary>
/// What one camera draws, in order: by queue; within one, solid things by program and distance, then see-through
/// ones from far to near, then what code asked for, in the order it did.
/// </summary>
internal sealed class DrawQueue
{
    private const int IndexBits = 17;

    /// <summary>So many queues, from the sky's on, lie behind the scene.</summary>
    public const int Backdrops = 16;

    private DrawItem[] items = new DrawItem[1024];
    private ulong[] keys = new ulong[1024];

    public int Count { get; private set; }

    public void Clear()
    {
        // Forgotten things must not be kept alive by a list that is about to be refilled.
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    public void Add(in DrawItem item)
    {
        if (Count == 1 << IndexBits) return;
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        items[Count] = item;
        keys[Count] = KeyOf(item) << IndexBits | (uint)Count;
        Count++;
    }

    public void Sort() => Array.Sort(keys, 0, Count);

    /// <summary>The item at a place of the sorted order.</summary>
    public ref readonly DrawItem this[int place] => ref items[(int)(keys[place] & ((1 << IndexBits) - 1))];

    /// <summary>The item that was added at that place.</summary>
    public ref readonly DrawItem InOrderOfAdding(int place) => ref items[place];

    /// <summary>
    /// Backdrops come when all that is solid stands, and fill only what it leaves: first those that hide others, from the
    /// foremost on, and then from the back on those that shine through.
    /// </summary>
    private static int PlaceOf(in DrawItem item)
    {
        int first = Shader.Foliage.Queue + 1;
        if (!item.IsBackdrop) return item.Queue < first ? item.Queue : item.Queue + 2 * Backdrops;
        int ahead = item.Queue - Shader.Sky.Queue;
        return first + (item.Blend == BlendMode.None ? Backdrops - 1 - ahead : Backdrops + ahead);
    }

    private static ulong KeyOf(in DrawItem item)
    {
        ulong queue = (ulong)Math.Clamp(PlaceOf(item), 0, 8191) << 34;
        if (item.IsRequest) return queue | 2ul << 32;
        // Positive floats sort like their bits.
        uint distance = BitConverter.SingleToUInt32Bits(item.Center.LengthSquared());
        // The parts of a fading model hide each other, so its near ones come first.
        if (item.IsSeeThroughModel) return queue | 1ul << 32 | distance;
        if (item.Blend != BlendMode.None) return queue | 1ul << 32 | ~distance;
        // Near things first in coarse steps, so that they hide what comes after; same programs together.
        return queue | (uint)item.Style << 28 | distance >> 21 << 17 | (uint)(item.Material.GetHashCode() & 0x1FFFF);
    }
}
