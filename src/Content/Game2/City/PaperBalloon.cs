using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>What holds the festival in the air: lines, banners and boards hang from paper balloons with a small fire below.</summary>
internal static class PaperBalloon
{
    private static readonly Paint Fire = new(0xFFC45A, .5f, 0, .9f);

    /// <summary>One whose mouth is at the origin.</summary>
    public static Solid Of(Paint paint, Paint belt, float radius)
    {
        float r = radius;
        var balloon = Lathe(paint, 10, (r * .26f, 0), (r * .62f, r * .38f), (r * .92f, r * .92f), (r, r * 1.3f), (r * .88f, r * 1.75f), (r * .52f, r * 2.1f), (0, r * 2.22f));
        balloon.Add(Lathe(belt, 10, (r * .90f, r * .80f), (r * 1.015f, r * 1.12f), (r * 1.015f, r * 1.46f), (r * .92f, r * 1.68f)));
        balloon.Add(Lathe(Brass, 8, (r * .20f, -r * .1f), (r * .30f, -r * .1f), (r * .30f, r * .04f), (r * .20f, r * .04f)));
        balloon.Add(Lathe(Fire, 6, (0, -r * .12f), (r * .14f, -r * .04f), (r * .08f, r * .14f), (0, r * .34f)));
        return balloon;
    }

    /// <summary>Two on short cords, for what hangs between x and -x.</summary>
    public static Solid Pair(float x, float radius, float cord)
    {
        var pair = new Solid();
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            pair.Add(Tube(Iron, 1, 3, new(side * x, 0, 0), new(side * x, cord, 0)));
            pair.Add(Of(side < 0 ? Vermilion : Cloth, side < 0 ? White : Vermilion, radius).Move(side * x, cord + radius * .1f, 0));
        }
        return pair;
    }
}
