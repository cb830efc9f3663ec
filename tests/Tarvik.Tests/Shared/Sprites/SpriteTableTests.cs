/*
 * Checks the sprite tables as data, without drawing. Tables lists the records with their expected
 * counts, and a theory compares each with its bounds and with the enum that numbers its sprites.
 * The other tests use AtlasSprite for rectangles and names, and single records for exact values,
 * sizes in both languages and text widths. The layout and the records must therefore change
 * together.
 */
using System.Numerics;
using Tarvik.Content.Pictures;
using static Tarvik.EnumSprite;

namespace Tarvik.Tests.Atlas;

public class SpriteTableTests
{
    /// <summary>
    /// The name plus "SpriteInfo" is the key for AtlasSprite.Of. Where a count is an enum value,
    /// the sprites end where the next picture's number begins, less the first number if that is not
    /// 0.
    /// </summary>
    public static TheoryData<string, SPRSpriteInfo[], int, int, int> Tables => new()
    {
        // Table, records, count, textures, first sprite number on its screens.
        { "tvk1effect", tvk1effectSpriteInfo.spriteInfo, 64, 1, 0 },
        { "tvk1onscreen", tvk1onscreenSpriteInfo.spriteInfo, (int)SPRtarvik1.SPR_INFO_BOSS1, 1, 0 },
        { "tvk1boss1", tvk1boss1SpriteInfo.spriteInfo, 3, 1, 327 },
        { "tvk1boss6", tvk1boss6SpriteInfo.spriteInfo, 3, 1, 327 },
        { "tvk1select", tvk1selectSpriteInfo.spriteInfo, 12, 1, 327 },
        { "tvk1shop", tvk1shopSpriteInfo.spriteInfo, (int)SPRtarvik1.SCR_SHOP - 327, 1, 327 },
        { "tvk1stage", tvk1stageSpriteInfo.spriteInfo, 7, 1, 110 },
        { "tvk1stat", tvk1statSpriteInfo.spriteInfo, 3, 2, 110 },
        { "tvk1intro", tvk1introSpriteInfo.spriteInfo, (int)SPRtarvik1.SCR_INTRO1, 1, 0 },
        { "interface", interfaceSpriteInfo.spriteInfo, (int)SPR.SCR_RADAR, 3, 0 },
        { "frontend", frontendSpriteInfo.spriteInfo, 7, 6, 2 },
        { "title", titleSpriteInfo.spriteInfo, (int)SPR.SCR_RATE, 1, 0 },
        { "effects", effectsSpriteInfo.spriteInfo, 47, 1, 0 },
        { "planets0", planets0SpriteInfo.spriteInfo, 4, 1, 0 },
        { "epilogspr", epilogsprSpriteInfo.spriteInfo, 6, 1, 113 },
        { "loaderspr", loadersprSpriteInfo.spriteInfo, 4, 1, 0 },
        { "stat", statSpriteInfo.spriteInfo, (int)SPR.SCR_epilog1, 3, 0 },
        { "Options", OptionsSpriteInfo.spriteInfo, 110, 5, 110 },
        { "shopspr", shopsprSpriteInfo.spriteInfo, 69, 3, 110 },
    };

    [Theory]
    [MemberData(nameof(Tables))]
    public void EveryTableIsWholeAndItsNamesMatchItsNumbers(string name, SPRSpriteInfo[] table, int count, int textures, int first)
    {
        Assert.Equal(count, table.Length);
        Assert.All(table, s =>
        {
            Assert.InRange(s.textureIndex, 0, textures - 1);
            // U grows from start to end while V falls, because V counts upwards and a sprite
            // starts at its top.
            Assert.InRange(s.startUV.X, 0, s.endUV.X);
            Assert.InRange(s.startUV.Y, s.endUV.Y, 1);
            Assert.InRange(s.endUV.X, 0, 1);
            Assert.InRange(s.endUV.Y, 0, 1);
            // The reference pixel is the pivot in pixels and may lie on the edge, but not outside
            // the sprite.
            Assert.InRange(s.referencePixel.X, 0, s.width);
            Assert.InRange(s.referencePixel.Y, 0, s.height);
        });
        // Names live in three enums, and the table's name decides which one is searched.
        var numbers = name.StartsWith("tvk1", StringComparison.Ordinal) ? typeof(SPRtarvik1)
            : name == "frontend" ? typeof(SPRfrontend)
            : typeof(SPR);
        // Entries with no name, or with a '+' in it, have no enum member to compare and are passed
        // over. For the others the first number plus the entry must match: entry 3 of tvk1stage
        // has to be named for 113.
        foreach (var sprite in AtlasSprite.Of(name + "SpriteInfo").ToArray().Where(s => s.Name.Length > 0 && !s.Name.Contains('+')))
            Assert.Equal(first + sprite.Entry, Convert.ToInt32(Enum.Parse(numbers, sprite.Name)));
    }

    /// <summary>
    /// Each pair is compared once. Rectangles may touch, as the comparisons allow equality: one
    /// from 0 with width 10 and one from 10 are apart. Sprites on different textures cannot
    /// overlap.
    /// </summary>
    [Fact]
    public void RectanglesStayApartAndInsideTheirTexture()
    {
        foreach (string table in AtlasSprite.TableNames)
        {
            var sprites = AtlasSprite.Of(table);
            for (int i = 0; i < sprites.Length; i++)
            {
                var a = sprites[i];
                Assert.True(
                    a.Left >= 0 && a.Top >= 0 && a.Left + a.Width <= a.TextureSize && a.Top + a.Height <= a.TextureSize,
                    $"{a} leaves its texture");
                for (int k = i + 1; k < sprites.Length; k++)
                {
                    var b = sprites[k];
                    bool apart = a.Texture != b.Texture || a.Left + a.Width <= b.Left || b.Left + b.Width <= a.Left
                        || a.Top + a.Height <= b.Top || b.Top + b.Height <= a.Top;
                    Assert.True(apart, $"{a} and {b} overlap");
                }
            }
        }
    }

    /// <summary>
    /// Pins single records to the last bit, so a rounded or recalculated coordinate fails. The
    /// numbers agree with each other: in the first record U spans 0.8447266, which is 865 pixels of
    /// 1024, the width given.
    /// </summary>
    [Fact]
    public void RecordsHoldTheirExactCoordinates()
    {
        Assert.Equal(new SPRSpriteInfo(5, 0, new(0.00390625f, 0.6953125f), new(0.8486328f, 0.3720703f), 865, 331, new(397, 146)), frontendSpriteInfo.spriteInfo[0]);
        Assert.Equal(new SPRSpriteInfo(0, 0, new(0.015625f, 0.1640625f), new(0.9023438f, 0.05566406f), 908, 111, new(453, 55)), statSpriteInfo.spriteInfo[0]);
        Assert.Equal(new SPRSpriteInfo(1, 0, new(0.9609375f, 0.8984375f), new(0.9912109f, 0.8544922f), 31, 45, new(15, 22)), statSpriteInfo.spriteInfo[30]);
        Assert.Equal(new SPRSpriteInfo(0, 0, new(0.828125f, 0.5234375f), new(0.9902344f, 0.2753906f), 166, 254, new(1, 128)), OptionsSpriteInfo.spriteInfo[8]);
        Assert.Equal(new SPRSpriteInfo(0, 0, new(0.671875f, 0.9921875f), new(0.9775391f, 0.8564453f), 313, 139, new(156, 69)), shopsprSpriteInfo.spriteInfo[15]);
        Assert.Equal(new SPRSpriteInfo(0, 0, new(0.0078125f, 0.8515625f), new(0.2255859375f, 0.8291015625f), 223, 23, new(113, 11)), tvk1onscreenSpriteInfo.spriteInfo[0]);
        Assert.Equal(new Vector2(0.94921875f, 0.84375f), tvk1selectSpriteInfo.spriteInfo[0].endUV);
    }

    /// <summary>
    /// The second language's line lies ten entries after the first's. Code that picks either one
    /// can then place it alike, as width, height and pivot match.
    /// </summary>
    [Fact]
    public void LinesKeepTheirSizeAndPivotInBothLanguages()
    {
        var lines = interfaceSpriteInfo.spriteInfo;
        for (int i = (int)SPR.SPR_NO_LOCK_ENERGY; i <= (int)SPR.SPR_NO; i++)
        {
            Assert.Equal(
                (lines[i].width, lines[i].height, lines[i].referencePixel),
                (lines[i + 10].width, lines[i + 10].height, lines[i + 10].referencePixel));
        }
        // Fixed sizes as well, since the loop would not notice if both languages changed together.
        Assert.Equal((694, 67, 109), (lines[80].width, lines[80].height, lines[83].width));
    }

    /// <summary>
    /// A character's record is found at the font's first number plus its code less 32, so 'L' is 44
    /// further on. Each letter advances by its width less 4: the five of LEVEL have widths of 148
    /// together, and 148 - 20 = 128.
    /// </summary>
    [Theory]
    [InlineData(SPRtarvik1.SPR_FONT32, "LEVEL", 128)]
    [InlineData(SPRtarvik1.SPR_FONT16, "TIME", 43)]
    public void TextMeasuresAsTheHudExpects(SPRtarvik1 font, string text, int width) =>
        Assert.Equal(width, text.Sum(c => tvk1onscreenSpriteInfo.spriteInfo[(int)font + c - 32].width - 4));
}
