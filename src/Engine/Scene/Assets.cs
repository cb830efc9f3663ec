using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>Built content by name, loaded once and shared. Safe to call from worker threads.</summary>
public static class Assets
{
    private static readonly ConcurrentDictionary<(ContentKind, string), Lazy<object>> Loaded = new();

    /// <summary>Where content comes from; set before anything is asked for.</summary>
    public static ContentStore Store { get; set; } = new("");

    /// <summary>Makes something plain for names that aren't built. Without it, missing content is an error.</summary>
    public static Func<ContentKind, string, object>? StandIn { get; set; }

    public static Texture Texture(string name) =>
        Get(ContentKind.Texture, name, static (name, file) =>
        {
            var data = ContentFile.ReadTexture(file);
            return new Texture(name, data) { Filled = FilledBlocks.Of(data) };
        });

    public static AudioClip Sound(string name) =>
        Get(
            ContentKind.Sound, name,
            static (name, file) => new AudioClip(name, WithoutMusic(ContentFile.ReadSound(file)), OtherTakes(name)));

    public static Model Model(string name) =>
        Get(ContentKind.Model, name, static (name, file) => new Model(name, ContentFile.ReadModel(file)));

    /// <summary>For a caller that makes something else of it and then needs it no more: it is not kept.</summary>
    public static ModelData ReadModel(string name) =>
        (ModelData)Load(ContentKind.Model, name, static (_, file) => ContentFile.ReadModel(file));

    /// <summary>Reads a sound again in the middle of play; null if its file is gone, which is no reason to stop playing.</summary>
    internal static SoundData? ReadSound(string name) =>
        (SoundData?)TryLoad(ContentKind.Sound, name, static (_, file) => ContentFile.ReadSound(file));

    /// <inheritdoc cref="ReadSound"/>
    internal static TextureData? ReadTexture(string name) =>
        (TextureData?)TryLoad(ContentKind.Texture, name, static (_, file) => ContentFile.ReadTexture(file));

    public static byte[] Bytes(string name) => Get(ContentKind.Bytes, name, static (_, file) => file);

    /// <summary>
    /// Frees what the cache holds and nobody else refers to. Done when it returns, so that callers
    /// who poll for its end need not wait. While a scene loads, everything is kept until it has taken over.
    /// </summary>
    public static void ReleaseUnused()
    {
        if (Scenes.IsChanging) return;
        var weak = Loosen();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        foreach (var (key, value) in weak)
        {
            if (value.Target is { } alive) Loaded.TryAdd(key, new Lazy<object>(alive));
        }
    }

    /// <summary>On its own, so that no local variable of the caller holds on to the last one.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<((ContentKind, string) Key, WeakReference Value)> Loosen()
    {
        var weak = new List<((ContentKind, string) Key, WeakReference Value)>();
        foreach (var (key, value) in Loaded)
        {
            if (value.IsValueCreated) weak.Add((key, new WeakReference(value.Value)));
        }
        Loaded.Clear();
        return weak;
    }

    private static SoundData WithoutMusic(SoundData sound) => sound.Coding == SoundCoding.Opus ? sound with { Bytes = [] } : sound;

    private static AudioClip[] OtherTakes(string sound)
    {
        var others = new List<AudioClip>();
        for (int take = 2; Store.Has(ContentKind.Sound, AudioClip.NameOf(sound, take)); take++)
        {
            string name = AudioClip.NameOf(sound, take);
            others.Add(new AudioClip(name, ContentFile.ReadSound(Store.Read(ContentKind.Sound, name))));
        }
        return [.. others];
    }

    private static T Get<T>(ContentKind kind, string name, Func<string, byte[], T> make) where T : class
    {
        if (StandIn is { } plain && !Store.Has(kind, name)) return (T)plain(kind, name);
        var entry = Loaded.GetOrAdd((kind, name), static (key, make) => new Lazy<object>(() => Load(key.Item1, key.Item2, make)), make);
        var found = (T)entry.Value;
        Scenes.Keep(found);
        return found;
    }

    private static object? TryLoad<T>(ContentKind kind, string name, Func<string, byte[], T> make) where T : class
    {
        try
        {
            return Load(kind, name, make);
        }
        catch (ContentException e)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    private static object Load<T>(ContentKind kind, string name, Func<string, byte[], T> make) where T : class
    {
        byte[] file = Store.Read(kind, name);
        try
        {
            return make(name, file);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or ArgumentException or OverflowException)
        {
            Store.Discard(kind, name);
            throw new ContentException(
                $"The {kind.ToString().ToLowerInvariant()} \"{name}\" is damaged ({e.Message}). Start the game again to build it anew.");
        }
    }
}

/// <summary>A model ready to be put into the scene as often as needed; all copies share its meshes.</summary>
public sealed class Model
{
    private readonly Mesh?[] meshes;
    private readonly Mesh?[] plainMeshes;

    public Model(string name, ModelData data)
    {
        Name = name;
        meshes = Array.ConvertAll(data.Nodes, static node => node.Mesh == null ? null : SharedMeshes.Of(node.Mesh));
        plainMeshes = Array.ConvertAll(data.Nodes, static node => node.Plain == null ? null : SharedMeshes.Of(node.Plain));
        Data = data with { Nodes = [.. data.Nodes.Select((node, i) => node with { Mesh = meshes[i]?.Data, Plain = plainMeshes[i]?.Data })] };
    }

    public string Name { get; }

    public ModelData Data { get; }

    /// <summary>What the model's first part looks like, for those who draw it by themselves.</summary>
    public Mesh Mesh => meshes[0] ?? throw new ContentException($"The first part of \"{Name}\" has no mesh.");

    /// <summary>A new object tree with a renderer on every node that has a mesh, its lamps, and a player if there are clips.</summary>
    public SceneObject Instantiate(SceneObject? parent = null)
    {
        var made = new SceneObject[Data.Nodes.Length];
        for (int i = 0; i < made.Length; i++)
        {
            var node = Data.Nodes[i];
            made[i] = new SceneObject(node.Name, node.Parent < 0 ? parent : made[node.Parent])
            {
                LocalPosition = node.Position,
                LocalRotation = node.Rotation,
                LocalScale = node.Scale,
            };
            if (meshes[i] is { } mesh)
                made[i].AddComponent(new MeshRenderer(mesh) { Reach = node.Reach, PlainMesh = plainMeshes[i], PlainFrom = node.PlainFrom });
            if (node.Lamp is { } lamp)
            {
                made[i].AddComponent(
                    new Light { Kind = LightKind.Point, Color = new Color(lamp.Color.X, lamp.Color.Y, lamp.Color.Z), Range = lamp.Range });
            }
        }
        if (Data.Clips.Length > 0) made[0].AddComponent(new ClipPlayer(Data.Clips));
        return made[0];
    }
}
