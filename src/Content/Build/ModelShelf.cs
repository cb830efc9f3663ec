using System.Collections.Concurrent;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Where painters find the models that their pictures show, by the games' names. Each is made once for all pictures, or
/// read if it has been built already.
/// </summary>
public static class ModelShelf
{
    private static readonly ConcurrentDictionary<string, Lazy<ModelData>> Models = new();

    /// <summary>
    /// Handed over, not called: what a picture's routine reaches is part of its fingerprint, and this reaches everything.
    /// </summary>
    private static Func<string, ModelData> fetch = static _ => throw new InvalidOperationException("No catalog is open.");

    public static ModelData Find(string name) => Models.GetOrAdd(name, n => new Lazy<ModelData>(() => fetch(n))).Value;

    internal static void Open(ContentCatalog catalog)
    {
        Models.Clear();
        var store = new ContentStore(ContentStore.DefaultFolder);
        fetch = name =>
        {
            var item = catalog.ModelShown(name);
            string hash = ContentBuilder.HashOf(catalog, item);
            return store.IsBuilt(hash) && store.Load(hash) is { } built
                ? ContentFile.ReadModel(built)
                : (ModelData)item.Make.DynamicInvoke()!;
        };
    }
}
