using Tarvik.Content.Game2.City;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Screens;

/// <summary>The brick shed on a roof in which the robot was built, its gate open toward -z; the story's pictures show it.</summary>
public static class OverlookedWorkshop
{
    private static readonly Paint Brick = new(0x7A5258, .35f, 0, 0, Surfaces.Masonry, 9);
    private static readonly Paint Iron = new(0x2C2A3C, .5f, .4f);
    private static readonly Paint Jade = new(0x4CE898, .4f, 0, .27f);

    public static ModelData Model()
    {
        var shed = Solid.Crate(Brick, -62, 0, 0, -36, 58, 74).Add(Solid.Crate(Brick, 24, 0, 0, 62, 58, 74), Solid.Crate(Brick, -62, 44, 0, 62, 58, 74));
        shed.Add(Solid.Box(Jade, 0, -6, 22, 56, 62, 46, 1), Solid.Crate(new Paint(0x4A6A60, .6f), -36, -1, -30, 24, .6f, 56));
        shed.Add(Solid.Hull(Iron, .6f, new(-67, 57, -7), new(67, 57, -7), new(-67, 57, 80), new(67, 57, 80), new(-67, 62, -7), new(67, 62, -7), new(-67, 86, 36), new(67, 86, 36), new(-67, 62, 80), new(67, 62, 80)));
        foreach (float x in (ReadOnlySpan<float>)[-30, -18, 6, 18]) shed.Add(Solid.Box(Iron, .2f, x, 22, 46, 1.6f, 44, 1.6f));
        shed.Add(Solid.Box(Iron, .3f, -6, 38, 20, 60, 3, 3), Solid.Tube(Iron, .7f, 5, new(12, 38, 20), new(12, 24, 20)), Solid.Box(Jade, 0, 43, 34, -.4f, 12, 12, 1));
        // It is the top floor of an old house that the high ones have grown around.
        shed.Add(Solid.Crate(GardenCityPaints.RoseWall with { Tile = 64 }, -60, -900, 3, 60, -5, 74), Solid.Crate(GardenCityPaints.Stone, -66, -6, -8, 66, -1, 78));
        shed.Add(Solid.Crate(Brick, 40, 60, 44, 52, 104, 56), Solid.Tube(Iron, 1, 5, new(-40, 80, 36), new(-40, 126, 36)));
        return ModelData.Of("shed", Mesh.From(shed).ToData());
    }
}
