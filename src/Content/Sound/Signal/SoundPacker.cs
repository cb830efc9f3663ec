using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Concentus;
using Concentus.Enums;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Turns finished samples into the two codings that the engine plays.</summary>
public static class SoundPacker
{
    /// <summary>16-bit samples with a little noise in place of rounding errors, which would be heard in fades.</summary>
    public static SoundData Pcm(int sampleRate, params float[][] channels)
    {
        int frames = channels[0].Length;
        var samples = new short[frames * channels.Length];
        var noise = new Noise(7);
        for (int i = 0; i < frames; i++)
        {
            for (int c = 0; c < channels.Length; c++)
            {
                float value = channels[c][i] * 32767;
                if (value != 0) value += noise.Next() * 0.5f;
                samples[i * channels.Length + c] = (short)Math.Clamp(MathF.Round(value), short.MinValue, short.MaxValue);
            }
        }
        return new SoundData(sampleRate, channels.Length, frames, SoundCoding.Pcm16, MemoryMarshal.AsBytes(samples.AsSpan()).ToArray());
    }

    /// <summary>Packs a 48 kHz sound of one or two channels; around a loop the packets hold its own other end.</summary>
    public static SoundData Opus(bool loop, int bitsPerSecond, params float[][] channels)
    {
        int frames = channels[0].Length;
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        var encoder = OpusCodecFactory.CreateEncoder(48000, channels.Length, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitsPerSecond;
        encoder.UseVBR = true;
        encoder.Complexity = 2; // at this many bits more effort changes nothing that could be heard
        var packed = new MemoryStream();
        var input = new float[SoundReader.PacketFrames * channels.Length];
        var packet = new byte[2 + 4000];
        int end = frames + SoundReader.LeadFrames;
        for (int at = encoder.Lookahead - SoundReader.LeadFrames; at < end; at += SoundReader.PacketFrames)
        {
            for (int i = 0; i < SoundReader.PacketFrames; i++)
            {
                int from = at + i;
                if (loop) from = (from % frames + frames) % frames;
                bool silent = from < 0 || from >= frames;
                for (int c = 0; c < channels.Length; c++) input[i * channels.Length + c] = silent ? 0 : channels[c][from];
            }
            int length = encoder.Encode(input, SoundReader.PacketFrames, packet.AsSpan(2), packet.Length - 2);
            BinaryPrimitives.WriteUInt16LittleEndian(packet, (ushort)length);
            packed.Write(packet, 0, 2 + length);
        }
        return new SoundData(48000, channels.Length, frames, SoundCoding.Opus, packed.ToArray());
    }
}
