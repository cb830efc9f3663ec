using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>One area's contribution to the catalog. Every class that implements it is found by itself.</summary>
public interface IContentModule
{
    void Register(ContentCatalog catalog);
}

/// <summary>Something to be built: its name in the game and the routine that makes it.</summary>
/// <param name="Resources">Embedded text or sound files that the routine reads.</param>
public sealed record ContentItem(ContentKind Kind, string Name, Delegate Make, string[] Resources)
{
    /// <summary>Models that a picture shows.</summary>
    public string[] Models { get; init; } = [];
}

/// <summary>All that the game loads by name, and what it expects to find in it.</summary>
/// <remarks>
/// A routine may call others freely: what it calls, and the data compiled into it, decides when it must run again.
/// So it must depend on nothing else: no clock, no random seed but its own, no files but its embedded resources.
/// </remarks>
public sealed class ContentCatalog
{
    private readonly Dictionary<(ContentKind, string), ContentItem> items = [];
    private readonly List<(string Model, string[] Parts)> expectedParts = [];

    public IReadOnlyCollection<ContentItem> Items => items.Values;

    public IReadOnlyList<(string Model, string[] Parts)> ExpectedParts => expectedParts;

    /// <summary>Every module's items.</summary>
    public static ContentCatalog Everything()
    {
        var catalog = new ContentCatalog();
        var modules = typeof(ContentCatalog).Assembly.GetTypes().Where(t => t.IsClass && typeof(IContentModule).IsAssignableFrom(t));
        foreach (var type in modules.OrderBy(t => t.FullName, StringComparer.Ordinal))
            ((IContentModule)Activator.CreateInstance(type)!).Register(catalog);
        ModelShelf.Open(catalog);
        return catalog;
    }

    public ContentItem? Find(ContentKind kind, string name) => items.GetValueOrDefault((kind, name));

    public void Model(string name, Func<ModelData> make, params string[] resources) => Add(ContentKind.Model, name, make, resources);

    public void Texture(string name, Func<TextureData> make, params string[] resources) => Add(ContentKind.Texture, name, make, resources);

    /// <summary>Names models that a texture shows, taken from the <see cref="ModelShelf"/>: when they change, it is painted anew.</summary>
    public void Shows(string texture, params string[] models)
    {
        var item = items[(ContentKind.Texture, texture)];
        items[(ContentKind.Texture, texture)] = item with { Models = models };
    }

    /// <exception cref="ContentException">There is no such model.</exception>
    public ContentItem ModelShown(string name) =>
        Find(ContentKind.Model, name) ?? throw new ContentException($"A picture shows the model \"{name}\", which nobody makes.");

    public void Sound(string name, Func<SoundData> make, params string[] resources) => Add(ContentKind.Sound, name, make, resources);

    public void Bytes(string name, Func<byte[]> make, params string[] resources) => Add(ContentKind.Bytes, name, make, resources);

    /// <summary>Names nodes that the game looks for in a model: the build fails by name when one is missing.</summary>
    public void ExpectParts(string model, params string[] parts) => expectedParts.Add((model, parts));

    private void Add(ContentKind kind, string name, Delegate make, string[] resources)
    {
        if (!items.TryAdd((kind, name), new ContentItem(kind, name, make, resources)))
            throw new InvalidOperationException($"The {kind.ToString().ToLowerInvariant()} \"{name}\" is registered twice.");
    }
}
