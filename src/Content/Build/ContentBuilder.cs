using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Builds what is missing or out of date, on all cores, and writes the index that the game opens.</summary>
public static class ContentBuilder
{
    /// <summary>Changes with the code that builds, and with the engine's that it uses.</summary>
    public static string Version { get; } = $"{typeof(ContentBuilder).Module.ModuleVersionId:N}{typeof(ContentStore).Module.ModuleVersionId:N}";

    /// <param name="report">Gets a line whenever there is news: how much is done, and of what.</param>
    /// <param name="only">Builds just the items whose names contain one of these; the index then holds only what exists.</param>
    /// <exception cref="ContentException">Something could not be built, or a model lacks a part; all faults are named.</exception>
    public static ContentStore Build(ContentCatalog catalog, string folder, string indexFile, Action<string> report, string[]? only = null)
    {
        if (Storage.FaultOf(folder) is { } fault)
        {
            throw new ContentException(
                $"Nothing can be built: {fault} Name a folder that can be written to in the environment variable TARVIK_CONTENT.");
        }
        string indexFolder = Path.GetDirectoryName(Path.GetFullPath(indexFile))!;
        if (Storage.FaultOf(indexFolder) is { } indexFault)
            throw new ContentException($"Nothing can be built: {indexFault} The list of all content belongs there: let {indexFolder} be written to, or start the game with --content and another place for the list.");
        Storage.Sweep(folder);
        var store = new ContentStore(folder);
        var faults = new ConcurrentBag<string>();
        var hashes = new ConcurrentDictionary<ContentItem, string>();
        Parallel.ForEach(catalog.Items, item => hashes[item] = HashOf(catalog, item));
        var missing = catalog.Items
            .Where(item => only == null || only.Any(o => item.Name.Contains(o, StringComparison.OrdinalIgnoreCase)))
            .Where(item => !store.IsBuilt(hashes[item]))
            .OrderByDescending(item => Weight(item.Kind)).ToList();
        int done = 0;
        Exception? shortage = null;
        var clock = Stopwatch.StartNew();
        // Pieces wait for work that they share out themselves. Without a limit more and more would be begun meanwhile, each with its
        // memory.
        var asManyAsCores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering), asManyAsCores, (item, work) =>
        {
            try
            {
                store.Save(hashes[item], ContentFile.Write(item.Make.DynamicInvoke()!));
            }
            catch (Exception e)
            {
                var cause = e is System.Reflection.TargetInvocationException { InnerException: { } inner } ? inner : e;
                if (cause is IOException and not FileNotFoundException or UnauthorizedAccessException or OutOfMemoryException)
                {
                    // All others would fail as well.
                    shortage = cause;
                    work.Stop();
                    return;
                }
                faults.Add($"{item.Kind} \"{item.Name}\": {cause.GetType().Name}: {cause.Message}{Environment.NewLine}{cause.StackTrace}");
            }
            int now = Interlocked.Increment(ref done);
            report($"building content {now}/{missing.Count}, {clock.Elapsed.TotalSeconds:F0} s: {item.Name}");
        });
        if (shortage != null)
            throw new ContentException($"{missing.Count - done} of {missing.Count} pieces could not be made: {shortage.Message} Make room for some gigabytes in {folder} and in memory; the others are kept, and the next start goes on from there.");
        foreach (var item in catalog.Items)
        {
            if (store.IsBuilt(hashes[item])) store.Add(item.Kind, item.Name, hashes[item]);
        }
        if (only == null) CheckParts(catalog, store, hashes, faults);
        if (!faults.IsEmpty)
        {
            throw new ContentException(
                "The content cannot be built:" + Environment.NewLine + string.Join(Environment.NewLine, faults.Order()));
        }
        store.WriteIndex(indexFile, Version);
        return store;
    }

    private static int Weight(ContentKind kind) => kind switch
    {
        ContentKind.Model => 3,
        ContentKind.Sound => 2,
        ContentKind.Texture => 1,
        _ => 0,
    };

    public static string HashOf(ContentCatalog catalog, ContentItem item)
    {
        var also = item.Resources.Select(r => r + Convert.ToHexString(SHA256.HashData(Resources.Open(r))))
            .Append($"{item.Kind} {ContentFile.VersionOf(item.Kind)} {RuntimeInformation.ProcessArchitecture}")
            .Concat(item.Models.Select(m => HashOf(catalog, catalog.ModelShown(m))))
            .Concat(CapturedValues(item.Make));
        return CodeHash.Of(item.Make.Method, also);
    }

    /// <summary>What a lambda took along from where it was written, such as the number of a level in a loop.</summary>
    private static IEnumerable<string> CapturedValues(Delegate make) => make.Target == null
        ? []
        : make.Target.GetType().GetFields().Where(f => !f.IsStatic).Select(f => $"{f.Name}={Render(f.GetValue(make.Target))}");

    private static string Render(object? value) => value switch
    {
        Delegate d => CodeHash.Of(d.Method, CapturedValues(d)),
        IConvertible plain => plain.ToString(System.Globalization.CultureInfo.InvariantCulture),
        null => "",
        System.Collections.IEnumerable list => $"[{string.Join(',', list.Cast<object?>().Select(Render))}]",
        // Tuples, records and what an outer lambda took along.
        _ => $"({string.Join(',', FieldsOf(value.GetType()).Select(f => $"{f.Name}={Render(f.GetValue(value))}"))})",
    };

    private static IEnumerable<System.Reflection.FieldInfo> FieldsOf(Type type) =>
        type.GetFields(
            System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.NonPublic);

    private static void CheckParts(
        ContentCatalog catalog, ContentStore store, IReadOnlyDictionary<ContentItem, string> hashes, ConcurrentBag<string> faults)
    {
        foreach (var (model, parts) in catalog.ExpectedParts)
        {
            if (!store.Has(ContentKind.Model, model))
            {
                faults.Add($"model \"{model}\": missing");
                continue;
            }
            var item = catalog.ModelShown(model);
            if (store.Load(hashes[item]) is not { } file) store.Save(hashes[item], file = ContentFile.Write(item.Make.DynamicInvoke()!));
            var names = ContentFile.ReadModel(file).Nodes.Select(n => n.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
            foreach (string part in parts.Where(p => !names.Contains(p))) faults.Add($"model \"{model}\": part \"{part}\" is missing");
        }
    }
}
