using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Concentus;

namespace Tarvik.Engine;

/// <summary>
/// Streams the samples out of a sound, sample for sample: it gives exactly <see cref="SoundData.Frames"/> frames,
/// and a loop that goes on with <c>Seek(0)</c> has no gap.
/// </summary>
/// <remarks>
/// Plain samples are read without allocating. The decoder of packed ones leaves some 40 KB of garbage a packet
/// (2 MB a second), so let a thread of its own read ahead, not the one that steps the game.
/// </remarks>
public sealed class SoundReader
{
    /// <summary>Frames in one Opus packet: 20 ms at 48 kHz, the only rate that packed sounds have.</summary>
    public const int PacketFrames = 960;

    /// <summary>
    /// Frames that a packed sound holds before its start and after its end. A decoder needs some 80 ms to settle;
    /// a loop has its own end there, so that it is settled into the right sound when it starts again.
    /// </summary>
    public const int LeadFrames = 5 * PacketFrames;

    private readonly SoundData data;
    private readonly IOpusDecoder? decoder;
    private readonly int[] packets = [];
    private readonly short[] decoded = [];
    private int nextPacket;
    private int decodedAt;
    private int decodedFrames;

    public SoundReader(SoundData data)
    {
        this.data = data;
        if (data.Coding != SoundCoding.Opus) return;
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        decoder = OpusCodecFactory.CreateDecoder(data.SampleRate, data.Channels);
        decoded = new short[PacketFrames * data.Channels];
        packets = FindPackets(data.Bytes);
        Seek(0);
    }

    /// <summary>The frame that the next read starts with.</summary>
    public int Position { get; private set; }

    /// <summary>Fills the span with frames of interleaved channels; returns how many frames, 0 at the end.</summary>
    public int Read(Span<short> interleaved)
    {
        int wanted = Math.Min(interleaved.Length / data.Channels, data.Frames - Position);
        if (wanted <= 0) return 0;
        if (decoder == null)
        {
            var samples = MemoryMarshal.Cast<byte, short>(data.Bytes);
            samples.Slice(Position * data.Channels, wanted * data.Channels).CopyTo(interleaved);
            Position += wanted;
            return wanted;
        }
        int done = 0;
        while (done < wanted)
        {
            int from = Position + LeadFrames - decodedAt;
            if (from >= decodedFrames)
            {
                if (!DecodePacket()) break;
                continue;
            }
            int count = Math.Min(wanted - done, decodedFrames - from);
            decoded.AsSpan(from * data.Channels, count * data.Channels).CopyTo(interleaved[(done * data.Channels)..]);
            done += count;
            Position += count;
        }
        return done;
    }

    /// <summary>Goes to a frame; one outside the sound counts as its nearest end.</summary>
    public void Seek(int frame)
    {
        Position = Math.Clamp(frame, 0, data.Frames);
        if (decoder == null) return;
        decoder.ResetState();
        nextPacket = Position / PacketFrames;
        decodedAt = nextPacket * PacketFrames;
        decodedFrames = 0;
    }

    private bool DecodePacket()
    {
        decodedAt += decodedFrames;
        decodedFrames = 0;
        if (nextPacket >= packets.Length) return false;
        int at = packets[nextPacket++];
        int length = BinaryPrimitives.ReadUInt16LittleEndian(data.Bytes.AsSpan(at));
        decodedFrames = decoder!.Decode(data.Bytes.AsSpan(at + 2, length), decoded.AsSpan(), PacketFrames, false);
        return true;
    }

    private static int[] FindPackets(byte[] bytes)
    {
        var found = new List<int>();
        for (int at = 0; at + 2 <= bytes.Length; at += 2 + BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(at))) found.Add(at);
        return [.. found];
    }
}
