/*
 * Uploads a clip's samples on the first request and returns the same buffer name on later ones.
 * The weak table does not keep a clip alive; once the clip is collected, its entry's finalizer
 * queues the name. VoiceBank calls DeleteForgotten at the end of each update to free the queued
 * buffers.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>Whole clips in the sound library's memory, each for as long as anybody knows the clip.</summary>
internal sealed unsafe class ClipBuffers
{
    private readonly ConditionalWeakTable<AudioClip, Entry> entries = [];
    private readonly ConcurrentQueue<uint> forgotten = new();

    /// <summary>Clips that the library holds now.</summary>
    public int Count { get; private set; }

    private sealed class Entry(uint name, ConcurrentQueue<uint> forgotten)
    {
        /// <summary>
        /// Runs on the finalizer thread, so it only queues the name and leaves the library call to
        /// DeleteForgotten.
        /// </summary>
        ~Entry() => forgotten.Enqueue(Name);

        public uint Name { get; } = name;
    }

    /// <summary>
    /// Expects 16-bit PCM; Voice streams every other coding through its own pieces.
    /// </summary>
    public uint Of(AudioClip clip)
    {
        if (entries.TryGetValue(clip, out var known)) return known.Name;
        var data = clip.Data;
        uint made;
        OpenAl.GenBuffers(1, &made);
        fixed (byte* p = data.Bytes)
            OpenAl.BufferData(made, data.Channels == 1 ? OpenAl.Mono16 : OpenAl.Stereo16, p, data.Bytes.Length, data.SampleRate);
        entries.Add(clip, new Entry(made, forgotten));
        Count++;
        return made;
    }

    public void DeleteForgotten()
    {
        while (forgotten.TryDequeue(out uint name))
        {
            OpenAl.DeleteBuffers(1, &name);
            Count--;
        }
    }
}
