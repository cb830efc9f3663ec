/*
 * Turns models, textures and sounds into bytes and back. Write picks the format by the type of the
 * content and runs its writer on a memory stream through Written; each Read method opens the bytes
 * with Reader and takes the fields in the very order in which they were written. The files carry
 * no field names or tags, so a change to a writer needs the same change in its reader, and a
 * higher number in VersionOf. Arrays and vectors are stored as they lie in memory, which makes the
 * layout of structs such as Vertex a part of the format.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Tarvik.Engine;

/// <summary>Writes and reads the files that the content builder makes, one format a kind.</summary>
public static class ContentFile
{
    /// <summary>Part of every content hash: raise it when the format of a kind changes.</summary>
    public static int VersionOf(ContentKind kind) => kind == ContentKind.Model ? 5 : 2;

    /// <summary>
    /// Bytes pass through as they are, without a copy or a header; a type without a format throws.
    /// </summary>
    public static byte[] Write(object content) => content switch
    {
        ModelData model => Written(w => WriteModel(w, model)),
        TextureData texture => Written(w => WriteTexture(w, texture)),
        SoundData sound => Written(w => WriteSound(w, sound)),
        byte[] bytes => bytes,
        _ => throw new ArgumentException($"No content format for {content.GetType().Name}."),
    };

    public static ModelData ReadModel(byte[] file)
    {
        using var r = Reader(file);
        var meshes = new MeshData[r.ReadInt32()];
        // Arguments are evaluated from left to right, so their order here is the order in the
        // file. The same holds for the other constructor calls that read.
        for (int i = 0; i < meshes.Length; i++) meshes[i] = new MeshData(ReadArray<Vertex>(r), ReadArray<int>(r), ReadArray<SubMesh>(r));
        var nodes = new NodeData[r.ReadInt32()];
        for (int i = 0; i < nodes.Length; i++)
        {
            string name = r.ReadString();
            int parent = r.ReadInt32();
            var position = ReadOne<Vector3>(r);
            var rotation = ReadOne<Quaternion>(r);
            var scale = ReadOne<Vector3>(r);
            int mesh = r.ReadInt32();
            float reach = r.ReadSingle();
            // A flag comes before the lamp, and its colour and range are in the file only if the
            // flag is true.
            var lamp = r.ReadBoolean() ? new LampData(ReadOne<Vector3>(r), r.ReadSingle()) : null;
            int plain = r.ReadInt32();
            // Indices point into the meshes read above, and a negative one means none. Nodes with
            // the same index share one MeshData object, as they did when written. PlainFrom is
            // read last, after the index of the plain mesh.
            nodes[i] = new NodeData(
                name, parent, position, rotation, scale, mesh < 0 ? null : meshes[mesh], reach, lamp, plain < 0 ? null : meshes[plain],
                r.ReadSingle());
        }
        var clips = new ClipData[r.ReadInt32()];
        for (int i = 0; i < clips.Length; i++)
        {
            string name = r.ReadString();
            float length = r.ReadSingle();
            var wrap = (WrapMode)r.ReadByte();
            var tracks = new TrackData[r.ReadInt32()];
            // Positions are optional and have a flag before them; times and rotations are always
            // there, though they may be empty.
            for (int t = 0; t < tracks.Length; t++)
                tracks[t] = new TrackData(
                    r.ReadString(), ReadArray<float>(r), ReadArray<Quaternion>(r), r.ReadBoolean() ? ReadArray<Vector3>(r) : null);
            clips[i] = new ClipData(name, length, wrap, tracks);
        }
        return new ModelData(nodes, clips);
    }

    public static TextureData ReadTexture(byte[] file)
    {
        using var r = Reader(file);
        var wrap = (Wrap)r.ReadByte();
        bool mipmaps = r.ReadBoolean();
        int length = r.ReadInt32();
        // The stream began at the first byte of the file, so its position is also the index in the
        // array where the picture starts. The codec can then read from the file's own bytes
        // without a copy.
        int start = (int)r.BaseStream.Position;
        // Compares with what is left rather than adding start and length, which could overflow for
        // a damaged length.
        if (length < 0 || length > file.Length - start) throw new InvalidDataException("This content file is cut short or damaged.");
        using var codec = SKCodec.Create(new MemoryStream(file, start, length, writable: false))
            ?? throw new InvalidDataException("The picture in this texture file cannot be read.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        // Not cleared first, because the codec fills it; any result but Success, even a partly
        // decoded picture, throws before the array gets out.
        var rgba = GC.AllocateUninitializedArray<byte>(info.BytesSize);
        unsafe
        {
            fixed (byte* p = rgba)
            {
                if (codec.GetPixels(info, (nint)p) != SKCodecResult.Success)
                    throw new InvalidDataException("The picture in this texture file is damaged.");
            }
        }
        return new TextureData(info.Width, info.Height, rgba, wrap, mipmaps);
    }

    /// <summary>
    /// Speech comes after the bytes of the sound, in step with WriteSound.
    /// </summary>
    public static SoundData ReadSound(byte[] file)
    {
        using var r = Reader(file);
        return new SoundData(
            r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), (SoundCoding)r.ReadByte(), ReadArray<byte>(r), (Speech)r.ReadByte());
    }

    /// <summary>Meshes come first, each once: scenery repeats its pieces.</summary>
    private static void WriteModel(BinaryWriter w, ModelData model)
    {
        var meshes = new List<MeshData>();
        // Compares by reference, so only the same object counts as a repeat; two meshes with equal
        // contents are both written.
        var places = new Dictionary<MeshData, int>(ReferenceEqualityComparer.Instance);
        foreach (var node in model.Nodes)
        {
            foreach (var mesh in (ReadOnlySpan<MeshData?>)[node.Mesh, node.Plain])
            {
                // The count before adding is the index that the mesh is about to get. Nodes with
                // meshes A, B and A store A as 0 and B as 1, and the third node later writes 0
                // again.
                if (mesh != null && places.TryAdd(mesh, meshes.Count)) meshes.Add(mesh);
            }
        }
        // A stream that grows by itself would copy a large model several times.
        ((MemoryStream)w.BaseStream).Capacity = meshes.Sum(static mesh => mesh.Vertices.Length * Unsafe.SizeOf<Vertex>() + mesh.Indices.Length * sizeof(int)) + (1 << 16);
        w.Write(meshes.Count);
        foreach (var mesh in meshes)
        {
            WriteArray(w, mesh.Vertices);
            WriteArray(w, mesh.Indices);
            WriteArray(w, mesh.Parts);
        }
        w.Write(model.Nodes.Length);
        foreach (var node in model.Nodes)
        {
            w.Write(node.Name);
            w.Write(node.Parent);
            WriteOne(w, node.Position);
            WriteOne(w, node.Rotation);
            WriteOne(w, node.Scale);
            // Looks up the index given above; -1 stands for no mesh, which the reader takes from
            // any negative number.
            w.Write(node.Mesh == null ? -1 : places[node.Mesh]);
            w.Write(node.Reach);
            w.Write(node.Lamp != null);
            if (node.Lamp != null)
            {
                WriteOne(w, node.Lamp.Color);
                w.Write(node.Lamp.Range);
            }
            w.Write(node.Plain == null ? -1 : places[node.Plain]);
            w.Write(node.PlainFrom);
        }
        w.Write(model.Clips.Length);
        foreach (var clip in model.Clips)
        {
            w.Write(clip.Name);
            w.Write(clip.Length);
            w.Write((byte)clip.Wrap);
            w.Write(clip.Tracks.Length);
            foreach (var track in clip.Tracks)
            {
                w.Write(track.Node);
                WriteArray(w, track.Times);
                WriteArray(w, track.Rotations);
                w.Write(track.Positions != null);
                if (track.Positions != null) WriteArray(w, track.Positions);
            }
        }
    }

    private static void WriteTexture(BinaryWriter w, TextureData texture)
    {
        w.Write((byte)texture.Wrap);
        w.Write(texture.Mipmaps);
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            // The pixmap only points at the pixels, so the array has to stay pinned until the
            // encoding is done.
            fixed (byte* p = texture.Rgba)
            {
                using var pixels = new SKPixmap(info, (nint)p);
                // PNG loses nothing, so the low compression level costs only file size and saves
                // time.
                using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 2))
                    ?? throw new InvalidDataException("The picture cannot be encoded.");
                // WriteArray puts the length in front, which ReadTexture reads by itself to find
                // the picture.
                WriteArray(w, png.ToArray());
            }
        }
    }

    private static void WriteSound(BinaryWriter w, SoundData sound)
    {
        w.Write(sound.SampleRate);
        w.Write(sound.Channels);
        w.Write(sound.Frames);
        w.Write((byte)sound.Coding);
        WriteArray(w, sound.Bytes);
        w.Write((byte)sound.Speech);
    }

    /// <summary>
    /// The stream has to be a MemoryStream, as WriteModel casts it to set its capacity. Disposing
    /// of the writer flushes and closes it, and ToArray still works on a closed one.
    /// </summary>
    private static byte[] Written(Action<BinaryWriter> write)
    {
        var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream, Encoding.UTF8)) write(writer);
        return stream.ToArray();
    }

    private static BinaryReader Reader(byte[] file) => new(new MemoryStream(file, writable: false), Encoding.UTF8);

    /// <summary>
    /// Copies the value's bytes as they lie in memory, without a length, so the reader must ask for
    /// the same type.
    /// </summary>
    private static void WriteOne<T>(BinaryWriter w, T value) where T : unmanaged =>
        w.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(ref value)));

    private static void WriteArray<T>(BinaryWriter w, T[] values) where T : unmanaged
    {
        w.Write(values.Length);
        w.Write(MemoryMarshal.AsBytes(values.AsSpan()));
    }

    private static T ReadOne<T>(BinaryReader r) where T : unmanaged
    {
        T value = default;
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(new Span<T>(ref value)));
        return value;
    }

    private static T[] ReadArray<T>(BinaryReader r) where T : unmanaged
    {
        int length = r.ReadInt32();
        long left = r.BaseStream.Length - r.BaseStream.Position;
        // Checked before allocating, so that a damaged length throws here instead of asking for a
        // huge array. The product is a long because an int would wrap: 1,073,741,824 elements of 4
        // bytes would come out as 0 and pass.
        if (length < 0 || length * (long)Unsafe.SizeOf<T>() > left)
            throw new InvalidDataException("This content file is cut short or damaged.");
        var values = GC.AllocateUninitializedArray<T>(length);
        // Fills the whole array or throws, so its uncleared memory never reaches a caller.
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
