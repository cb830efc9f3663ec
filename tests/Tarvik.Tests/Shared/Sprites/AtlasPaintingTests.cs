/*
 * Checks that the atlas has a painter for its textures and that each sprite counted as drawn
 * leaves something visible. The first test compares the tables with AtlasTexture.All. The second
 * paints sprites in parallel, each on a board of its own, and gathers the names of the nearly
 * empty ones. Undrawn and BlankSlots feed IsDrawn, which decides what may stay blank.
 */
using System.Collections.Concurrent;
using Tarvik.Content;
using Tarvik.Content.Pictures;

namespace Tarvik.Tests.Atlas;

public class AtlasPaintingTests
{
    /// <summary>Entries that no code draws; they may stay blank.</summary>
    private static readonly Dictionary<string, (int From, int To)[]> Undrawn = new()
    {
        ["tvk1onscreenSpriteInfo"] = [(40, 42), (45, 67), (93, 95), (292, 294), (315, 326)],
        ["interfaceSpriteInfo"] = [(121, 139), (167, 174), (270, 270)],
        ["titleSpriteInfo"] = [(9, 16)],
        ["statSpriteInfo"] = [(53, 56), (68, 71), (73, 99)],
        ["shopsprSpriteInfo"] = [(53, 62), (64, 64)],
        ["OptionsSpriteInfo"] = [(0, 0), (4, 4), (10, 17), (19, 33), (35, 51), (56, 69), (73, 78), (83, 94), (97, 109)],
    };

    /// <summary>Slots of game one's text fonts without a character.</summary>
    private static readonly int[] BlankSlots = [0, 32, 63, 91, 92, 93, 94, 95];

    [Fact]
    public void EveryTextureOfEveryTableIsPainted()
    {
        foreach (string table in AtlasSprite.TableNames.Where(t => t != nameof(loadersprSpriteInfo)))
        {
            foreach (int texture in AtlasSprite.Of(table).ToArray().Select(s => s.Texture).Distinct())
                Assert.Single(AtlasTexture.All, t => t.Table == table && t.Index == texture);
        }
    }

    [Fact]
    public void EverySpriteThatIsDrawnHasAPicture()
    {
        // It lays out the models that some of them show.
        ContentCatalog.Everything();
        var blank = new ConcurrentBag<string>();
        // Each sprite is paired with the painter of the texture it lies on.
        var work = AtlasTexture.All.SelectMany(
            t => AtlasSprite.Of(t.Table).ToArray().Where(s => s.Texture == t.Index && IsDrawn(s)).Select(s => (t.Painter, Sprite: s)));
        Parallel.ForEach(work, item =>
        {
            var (painter, sprite) = item;
            using var board = new Board(sprite.Width, sprite.Height, 1);
            painter(board, sprite);
            int covered = 0;
            var pixels = board.Bitmap.GetPixelSpan();
            // Starts at the fourth byte of a pixel, its alpha, and moves on by whole pixels.
            for (int i = 3; i < pixels.Length; i += 4)
                if (pixels[i] > 40) covered++;
            // Less than three percent cover counts as blank: a sprite of 100 by 100 needs about
            // 300 pixels with an alpha above 40.
            if (covered < sprite.Width * sprite.Height * 0.03f) blank.Add($"{sprite.Table} {sprite.Entry} {sprite.Name}");
        });
        Assert.Empty(blank.Order());
    }

    private static bool IsDrawn(AtlasSprite s)
    {
        // Ranges include both ends, so (270, 270) is one entry.
        if (Undrawn.TryGetValue(s.Table, out var ranges) && ranges.Any(r => s.Entry >= r.From && s.Entry <= r.To)) return false;
        // Step is the place within a run, and for the two text fonts it is looked up in
        // BlankSlots.
        return s.Run switch
        {
            "SPR_FONT16" or "SPR_FONT32" => !BlankSlots.Contains(s.Step),
            "SPR_UI_font" => s.Step > 0,
            _ => true,
        };
    }
}
