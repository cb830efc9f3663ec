/*
 * Builds a sliding gate as three models: Frame makes the fixed surround, and Leaf makes one half
 * per call. Both use the same coordinates, with the opening centred on x = 0, so the shut leaves
 * meet there and fill the hole in the wall. Doorway.Finish then joins the meshes of each model
 * into one and bakes its shade.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Desert;

/// <summary>
/// The town in the giant's chest shuts itself off: a gate of timber and gold between two of his fingers. Its floor is at y = 0.
/// </summary>
internal static class CliffDoor
{
    /// <summary>
    /// Frame cuts the opening by these and Leaf sizes its planks by them, so a change here keeps
    /// the two fitting.
    /// </summary>
    private const float HalfWidth = 184, Height = 292;

    public static ModelData Frame()
    {
        // Only the right half is given; Doorway.Wall mirrors the five points into ten. They begin
        // at y = -40, above the wall's lower edge at -60, so the hole stays inside the outline.
        var wall = Doorway.Wall(
            DesertPaints.Wall, 44, new(-330, -60), new(330, 440), new(HalfWidth, -40), new(HalfWidth, 214), new(162, 256), new(112, 282),
            new(40, Height));
        foreach (int side in (int[])[-1, 1])
        {
            wall.Add(Solid.Box(DesertPaints.SmoothWall, 3, side * 206, 20, -30, 38, 90, 36), Solid.Box(DesertPaints.Gold, 1, side * 206, 68, -30, 42, 6, 40));
            wall.Add(Solid.Lathe(DesertPaints.Gold, 8, (0, 0), (11, 8), (13, 20), (9, 22)).Move(side * 206, 71, -32), Solid.Lathe(DesertPaints.Lamp, 8, (9, 92), (12, 104), (6, 122), (0, 138)).Move(side * 206, 0, -32));
            wall.Add(Cloth.Banner(34, 120).Move(side * 248, 262, -28));
        }
        // Rays of gold around the opening, like a sun that rises in it.
        for (int i = -4; i <= 4; i++)
        {
            // The nine rays lean from -64 to 64 degrees and stand on an ellipse round (0, 130): i
            // = 0 lands at (0, 306), just above the opening's top at 292.
            var (sin, cos) = MathF.SinCos(i * 16 * MathF.PI / 180);
            var ray = Solid.Hull(DesertPaints.Gold, 0, new(-10, 0, -25), new(10, 0, -25), new(-10, 0, -21), new(10, 0, -21), new(0, i % 2 == 0 ? 46 : 28, -22));
            wall.Add(ray.RotZ(-i * 16).Move(200 * sin, 130 + 176 * cos, 0));
        }
        var fingers = new Skin(DesertPaints.Bone);
        foreach (int side in (int[])[-1, 1])
            fingers.Add(Bones.Bent(24, 5, new(side * 236, -50, -44), new(side * 226, 120, -46), new(side * 196, 250, -50), new(side * 120, 322, -52), new(side * 34, 336, -50)));
        return Doorway.Finish("Door frame", Mesh.From(wall, 60, .1f), Bones.Painted(fingers, 30));
    }

    /// <param name="side">-1 is the left leaf.</param>
    public static ModelData Leaf(int side)
    {
        const int planks = 7;
        // About 26.3 units; each plank is made one unit narrower, which leaves a gap to the next.
        const float width = HalfWidth / planks;
        var leaf = new Solid();
        for (int i = 0; i < planks; i++)
        {
            leaf.Add(
                Solid.Box(
                    i % 3 == 1 ? DesertPaints.Timber : OldTimber, 1.4f, side * (i + .5f) * width, Height / 2 - 14, i % 2, width - 1,
                    Height + 28, 14));
        }
        foreach (float y in (float[])[24, 246])
        {
            leaf.Add(Solid.Box(DesertPaints.Gold, .8f, side * HalfWidth / 2, y, -1, HalfWidth - 4, 13, 20));
            for (int i = 0; i < planks; i++)
                leaf.Add(Solid.Lathe(DesertPaints.Gold, 6, (5, 0), (4, 3), (0, 5)).RotX(-90).Move(side * (i + .5f) * width, y, -11));
        }
        // Shut, they show the giant's open eye.
        leaf.Add(Doorway.HalfRing(DesertPaints.Gold, side, 78, 92, 8).Move(0, 138, -9), Doorway.HalfRing(DesertPaints.Cloth, side, 42, 78, 4).Move(0, 138, -8), Doorway.HalfRing(DesertPaints.Gold, side, 34, 42, 9).Move(0, 138, -9));
        leaf.Add(Doorway.HalfRing(DesertPaints.Lamp, side, 0.5f, 17, 6).Move(0, 138, -9));
        // Turned about the origin before the move, so that they circle the eye. Angles of 18 to
        // 162 degrees in steps of 36 give ten even rays over both leaves, none on the seam.
        for (int i = 0; i < 5; i++) leaf.Add(Solid.Hull(DesertPaints.Gold, 0, new(-6, 94, -12), new(6, 94, -12), new(0, 94, -7), new(0, 118, -9)).RotZ(-side * (18 + i * 36)).Move(0, 138, 0));
        return Doorway.Finish(side < 0 ? "Door left" : "Door right", Mesh.From(leaf, 60, .1f));
    }

    private static readonly Paint OldTimber = new(0x8A5C40, .25f);
}
