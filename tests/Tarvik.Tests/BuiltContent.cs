using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>The game's own content, for tests that look at it or need its shapes.</summary>
internal static class BuiltContent
{
    /// <summary>Shares with the game what is built already: baking takes seconds.</summary>
    /// <param name="names">What has one of these in its name; all there is without any.</param>
    public static ContentStore Of(params string[] names) => ContentBuilder.Build(
        ContentCatalog.Everything(), ContentStore.DefaultFolder, Path.Combine(TestStorage.Folder, "content.index"), _ => { },
        names.Length == 0 ? null : names);
}
