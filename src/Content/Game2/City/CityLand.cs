using System.Numerics;
using Tarvik.Content.Game2.City;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lands;

/// <summary>
/// The paving of the garden city: streets along the tiles' borders, fallen leaves that have gathered in the gutters and behind
/// the kerbs, and a garden in the middle of each block, for where no house stands on it. Kerbs, lanes and trees are models and
/// stand on it.
/// </summary>
internal static class CityLand
{
    private const float Level = 4;
    private const float Gutter = 336;

    /// <summary>Half a garden; a house's plot is as wide.</summary>
    private const float Garden = 1010;

    private const float Path = 40, Kerb = 11;

    private static readonly Vector3 Gravel = Paint.Hex(0xC2B4AA);
    private static readonly Vector3 Rim = Paint.Hex(0xF0E6D4);
    private static readonly Vector3 Soil = Paint.Hex(0x7A6468);
    private static readonly Vector3 Mosaic = Paint.Hex(0x5C6CA4);
    private static readonly Vector3 Road = Paint.Hex(0x9696A6);
    private static readonly Vector3 Worn = Paint.Hex(0xA8A4A8);

    public static readonly LandPainter Tiles = new(At) { Sun = GardenCityLook.Sun };

    private static GroundSpot At(int kind, float u, float v)
    {
        float fromAvenue = (.5f - MathF.Abs(u - .5f)) * HeightTile.Size, fromStreet = (.5f - MathF.Abs(v - .5f)) * HeightTile.Size;
        // On a crossing there is no gutter.
        float gathered = MathF.Max(
            Heap(fromAvenue) * Field.Step(400, 470, fromStreet), Heap(fromStreet) * Field.Step(400, 470, fromAvenue));
        float strewn = TileNoise.Layers(u, v, 14, 3, 7 + kind);
        float leaves = .10f * strewn + gathered * (.10f + .42f * strewn);
        var paving = Vector3.Lerp(Road, Worn, TileNoise.Layers(u, v, 20, 3, 31));
        var place = new Vector2(u - .5f, v - .5f) * HeightTile.Size;
        float inside = Garden - MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y));
        return inside < 0 ? new GroundSpot(Level, paving, leaves) : GardenAt(kind, place, inside, strewn);
    }

    /// <summary>Beds under leaves, gravel between them, stone round both.</summary>
    private static GroundSpot GardenAt(int kind, Vector2 place, float inside, float strewn)
    {
        float far = place.Length(), turn = MathF.Atan2(place.Y, place.X) / MathF.Tau;
        // How far the next path's middle is: rays and rings, squares, a whirl, or lozenges.
        float toPath = kind switch
        {
            0 => MathF.Min(MathF.Abs(far - 620), Apart(turn, 1 / 8f) * MathF.Tau * far),
            1 => MathF.Min(Apart(place.X, 404), Apart(place.Y, 404)),
            2 => Apart(far / 380 + 3 * turn, 1) * 380,
            _ => Apart((MathF.Abs(place.X) + MathF.Abs(place.Y)) * .7071f, 290),
        };
        // In the middle of each is a square of its own, and round it all a walk.
        float square = 235 - far;
        float bed = MathF.Min(MathF.Min(toPath - Path, -square), inside - 2 * Path);
        if (bed > Kerb) return new GroundSpot(Level, Soil, .10f + .34f * strewn + .16f * Field.Step(60, Kerb, bed));
        if (bed > 0 || inside < Kerb) return new GroundSpot(Level, Rim, .04f);
        bool isInlaid = square > 0 && (int)(square / 26) % 3 == 1;
        return new GroundSpot(Level, isInlaid ? Mosaic : Gravel, .07f * strewn);
    }

    /// <summary>Distance to the next of many lines that are so far apart; one lies at 0.</summary>
    private static float Apart(float at, float pitch) => MathF.Abs(at - MathF.Round(at / pitch) * pitch);

    private static float Heap(float aside) => MathF.Exp(-(aside - Gutter) * (aside - Gutter) / (38 * 38));
}
