using System.Numerics;
using Tarvik.Content.Pictures;

namespace Tarvik;

/// <summary>Makes the sprite tables from the list of rectangles that the atlas textures were painted by.</summary>
internal static class AtlasTable
{
    /// <summary>Game one's tables hold the exact quotients.</summary>
    public static SPRSpriteInfo[] Exact(string name) => Make(name, value => value);

    /// <summary>The other tables hold seven significant digits, halves rounded up.</summary>
    public static SPRSpriteInfo[] Rounded(string name) => Make(name, SevenDigits);

    private static SPRSpriteInfo[] Make(string name, Func<double, double> stored)
    {
        var sprites = AtlasSprite.Of(name);
        var table = new SPRSpriteInfo[sprites.Length];
        for (int i = 0; i < table.Length; i++)
        {
            ref readonly var s = ref sprites[i];
            double size = s.TextureSize;
            table[i] = new SPRSpriteInfo(
                (ushort)s.Texture,
                0,
                new Vector2((float)stored(s.Left / size), (float)stored(1 - s.Top / size)),
                new Vector2((float)stored((s.Left + s.Width) / size), (float)stored(1 - (s.Top + s.Height) / size)),
                (ushort)s.Width,
                (ushort)s.Height,
                new Vector2(s.PivotX, s.PivotY));
        }
        return table;
    }

    private static double SevenDigits(double value)
    {
        if (value == 0) return 0;
        double unit = Math.Pow(10, 6 - Math.Floor(Math.Log10(value)));
        return Math.Round(value * unit, MidpointRounding.AwayFromZero) / unit;
    }
}
