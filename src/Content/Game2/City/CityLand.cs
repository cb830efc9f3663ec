using System.Numerics;
using Tarvik.Content.Game2.City;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lands;

/// <summary>
/// The paving of the garden city: streets along the tiles' borders, fallen leaves that have gathered in the gutters and behind
/// the kerbs. Kerbs, lanes and trees are models and stand on it.
/// </summary>
internal static class CityLand
{
    private const float Level = 4;
    private const float Gutter = 336;

    private static readonly Vector3 Road = Paint.Hex(0x9696A6);
    private static readonly Vector3 Worn = Paint.Hex(0xA8A4A8);

    public static readonly LandPainter Tiles = new(At) { Sun = GardenCityLook.Sun };

    private static GroundSpot At(int kind, float u, float v)
    {
        float fromAvenue = (.5f - MathF.Abs(u - .5f)) * HeightTile.Size, fromStreet = (.5f - MathF.Abs(v - .5f)) * HeightTile.Size;
        // On a crossing there is no gutter.
        float gathered = MathF.Max(Heap(fromAvenue) * Field.Step(400, 470, fromStreet), Heap(fromStreet) * Field.Step(400, 470, fromAvenue));
        float strewn = TileNoise.Layers(u, v, 14, 3, 7 + kind);
        float leaves = .10f * strewn + gathered * (.10f + .42f * strewn);
        return new GroundSpot(Level, Vector3.Lerp(Road, Worn, TileNoise.Layers(u, v, 20, 3, 31)), leaves);
    }

    private static float Heap(float aside) => MathF.Exp(-(aside - Gutter) * (aside - Gutter) / (38 * 38));
}
