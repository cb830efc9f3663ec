namespace Tarvik.Content;

/// <summary>
/// What one player plays in a whole piece. It knows where that is: silence, of which most players have much, needs no work.
/// </summary>
public sealed class Track(int length)
{
    private const int Block = 4096;

    private readonly bool[] sounds = new bool[length / Block + 1];

    public Signal Signal { get; } = new(length);

    public void Add(Signal note, float gain, int at)
    {
        int from = Math.Max(0, at);
        int to = Math.Min(Signal.Length, at + note.Length);
        if (from >= to) return;
        sounds.AsSpan(from / Block, (to - 1) / Block - from / Block + 1).Fill(true);
        Signal.Mix(note, gain, at);
    }

    /// <summary>Where there is sound, and a little more.</summary>
    public IEnumerable<(int From, int To)> Stretches()
    {
        for (int block = 0; block < sounds.Length; block++)
        {
            if (!sounds[block]) continue;
            int first = block;
            while (block < sounds.Length && sounds[block]) block++;
            yield return (first * Block, Math.Min(Signal.Length, block * Block));
        }
    }

    /// <summary>Adds all of it to a mix.</summary>
    public void MixInto(Signal mix, float gain = 1)
    {
        foreach (var (from, to) in Stretches()) mix.Mix(Signal, gain, 0, from, to);
    }

    /// <summary>Adds both sides as one to a stretch that begins at a sample of the track.</summary>
    public void AddTo(float[] mono, int start)
    {
        foreach (var (from, to) in Stretches())
        {
            for (int i = Math.Max(from, start); i < Math.Min(to, start + mono.Length); i++)
                mono[i - start] += (Signal.Left[i] + Signal.Right[i]) * 0.5f;
        }
    }

    public void Clear()
    {
        foreach (var (from, to) in Stretches())
        {
            Signal.Left.AsSpan(from, to - from).Clear();
            Signal.Right.AsSpan(from, to - from).Clear();
        }
        sounds.AsSpan().Clear();
    }
}
