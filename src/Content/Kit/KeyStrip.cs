using System.Numerics;
using System.Text;

namespace Tarvik.Content.Kit;

/// <summary>
/// All motions of one figure on a single strip of numbered keys, as game one plays them: it runs through ranges of keys and
/// sets the rotation of every part that has a track. Where no range lies, the figure is unturned.
/// </summary>
/// <param name="length">Keys 0 to <c>length - 1</c> can be played.</param>
public sealed class KeyStrip(int length)
{
    private readonly List<Motion> ranges = [];

    /// <summary>Adds a motion; the times of its poses are key numbers, the first and last of them the ends of the range.</summary>
    public KeyStrip Range(params (float Key, Pose Pose)[] poses) => Add(new Motion(poses, loops: false));

    /// <summary>Adds a motion whose last pose is its first.</summary>
    public KeyStrip Loop(params (float Key, Pose Pose)[] poses) => Add(new Motion(poses, loops: true));

    /// <summary>Adds a loop given as a pose for every moment of the circle, 0 to 1.</summary>
    public KeyStrip Cycle(float from, float to, Func<float, Pose> pose, int steps = 16)
    {
        var poses = new (float, Pose)[steps + 1];
        for (int i = 0; i <= steps; i++) poses[i] = (from + (to - from) * i / steps, pose((float)i / steps));
        return Loop(poses);
    }

    /// <summary>
    /// Number of tracks and keys, then each track: its part's name in 32 bytes, its rotations (key, next key, x, -y, z, w)
    /// and no positions.
    /// </summary>
    public byte[] ToBytes()
    {
        string[] parts = [.. ranges.SelectMany(r => r.TurnedParts).Distinct()];
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(parts.Length);
        writer.Write(length);
        foreach (string part in parts)
        {
            var name = new byte[32];
            Encoding.Latin1.GetBytes(part, name);
            writer.Write(name);
            var keys = Track(part);
            writer.Write(keys.Count);
            for (int i = 0; i < keys.Count; i++)
            {
                var (key, rotation) = keys[i];
                writer.Write(key);
                writer.Write(i + 1 < keys.Count ? keys[i + 1].Key : key + 1);
                writer.Write(rotation.X);
                writer.Write(-rotation.Y);
                writer.Write(rotation.Z);
                writer.Write(rotation.W);
            }
            writer.Write(0);
        }
        return stream.ToArray();
    }

    /// <summary>The rotations that a finished strip gives the parts at a key.</summary>
    public static Dictionary<string, Quaternion> Read(byte[] strip, float key)
    {
        using var reader = new BinaryReader(new MemoryStream(strip));
        var rotations = new Dictionary<string, Quaternion>();
        int tracks = reader.ReadInt32();
        reader.ReadInt32();
        for (int t = 0; t < tracks; t++)
        {
            string part = Encoding.Latin1.GetString(reader.ReadBytes(32)).TrimEnd('\0');
            var keys = new (float Key, float Next, Quaternion Rotation)[reader.ReadInt32()];
            for (int i = 0; i < keys.Length; i++)
                keys[i] = (reader.ReadSingle(), reader.ReadSingle(), new Quaternion(reader.ReadSingle(), -reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
            reader.ReadInt32();
            int at = Array.FindIndex(keys, k => k.Next > key);
            var (from, to) = (keys[at], keys[at + 1]);
            rotations[part] = Quaternion.Normalize(Quaternion.Lerp(from.Rotation, to.Rotation, (key - from.Key) / (from.Next - from.Key)));
        }
        return rotations;
    }

    private KeyStrip Add(Motion motion)
    {
        if (ranges.Exists(r => r.Start <= motion.End && motion.Start <= r.End))
            throw new ArgumentException($"The keys from {motion.Start} to {motion.End} are taken.");
        if (motion.End > length - 1) throw new ArgumentException($"Key {motion.End} lies beyond the strip.");
        ranges.Add(motion);
        ranges.Sort((a, b) => a.Start.CompareTo(b.Start));
        return this;
    }

    private List<(float Key, Quaternion Rotation)> Track(string part)
    {
        var keys = new List<(float Key, Quaternion Rotation)>();
        if (ranges[0].Start > 0) keys.Add((0, Quaternion.Identity));
        foreach (var range in ranges)
        {
            // A fade into a range takes the key at its start as it stands, so there must be one.
            keys.AddRange(range.Sampled(part, 1));
        }
        // The last key that can be played needs another one after it.
        keys.Add((length, Quaternion.Identity));
        return keys;
    }
}
