/*
 * Paints one square RGBA puff in which layered noise frays the rim and mottles the grey, while
 * height in the picture lightens it.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>A puff for plumes of smoke: lit on top, ragged at its rim.</summary>
public static class Smoke
{
    public static TextureData Puff(int size = 128)
    {
        byte[] pixels = new byte[size * size * 4];
        for (int y = 0; y < size; y++)
        {
            for (int x = 0; x < size; x++)
            {
                float u = (x + .5f) / size * 2 - 1, v = 1 - (y + .5f) / size * 2;
                float billow = SpatialNoise.Layers(u * 2.6f, v * 2.6f, 4, 4);
                float alpha = Field.Step(1, .25f, MathF.Sqrt(u * u + v * v) + .42f * billow);
                float grey = .72f + .5f * SpatialNoise.Layers(u * 2.6f - .3f, v * 2.6f - .5f, 4, 4) + .14f * v;
                int at = (y * size + x) * 4;
                pixels[at] = pixels[at + 1] = pixels[at + 2] = Color32.Round(grey);
                // The second step depends on distance alone: noise may push the ragged rim
                // outwards, but this still fades it out before the picture's border.
                pixels[at + 3] = Color32.Round(alpha * Field.Step(1, .8f, MathF.Sqrt(u * u + v * v)));
            }
        }
        return new TextureData(size, size, pixels);
    }
}
