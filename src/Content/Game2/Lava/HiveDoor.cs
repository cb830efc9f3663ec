using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Lava.LavaPaints;

namespace Tarvik.Content.Game2.Lava;

/// <summary>
/// Those who milk the volcano have walled its caves up. The two leaves are a comb that parts between its cells. Its floor is at y = 0.
/// </summary>
internal static class HiveDoor
{
    private const float HalfWidth = 204, Middle = 140;

    /// <summary>Between the middles of two cells.</summary>
    private const float Pitch = 68;
    private const float Row = Pitch * .8660254f;

    public static ModelData Frame()
    {
        var wall = Doorway.Wall(
            Petrol, 46, new(-400, -90), new(400, 470), new(150, -24), new(HalfWidth, 54), new(HalfWidth, 226), new(150, 304));
        foreach (int side in (int[])[-1, 1])
        {
            wall.Add(Solid.Box(Enamel, 3, side * 226, Middle, -24, 26, 190, 30), Solid.Box(Window, 0, side * 226, Middle, -40, 7, 150, 3));
            wall.Add(Solid.Box(Enamel, 3, 0, 0, -24, 26, 96, 30).RotZ(side * 34).Move(side * 192, 276, 0));
            for (int i = 0; i < 4; i++) wall.Add(Solid.Box(Iron, 2, side * 300, 20 + i * 78, -25, 84, 8, 8));
            wall.Add(
                Solid.Tube(Iron, 9, 8, new(side * 262, -90, -34), new(side * 262, 330, -34)),
                Solid.Tube(Enamel, 5, 6, new(side * 284, -90, -32), new(side * 284, 400, -32)));
        }
        wall.Add(Solid.Box(Enamel, 3, 0, 318, -24, 316, 26, 30));
        for (int i = -3; i <= 3; i++) wall.Add(Solid.Box(i == 0 ? ColdLamp : Warning, 0, i * 40, 318, -40, 22, 7, 3));
        return Doorway.Finish("Door frame", Mesh.From(wall, 80, .12f));
    }

    /// <param name="side">-1 is the left leaf.</param>
    public static ModelData Leaf(int side)
    {
        var leaf = new Solid();
        for (int row = -3; row <= 3; row++)
        {
            // Every other row has a cell on the seam: it goes with the right leaf, and the left one is notched there.
            bool isOdd = (row & 1) != 0;
            for (int i = 0; i < 4; i++)
            {
                float x = isOdd ? i * Pitch : (i + .5f) * Pitch;
                if (x > HalfWidth + 4 || isOdd && i == 0 && side < 0) continue;
                bool isFull = (row * 5 + i * 3 + side + 21) % 4 == 0;
                leaf.Add(Cell(isFull).Move(side * x, Middle + row * Row, 0));
            }
        }
        return Doorway.Finish(side < 0 ? "Door left" : "Door right", Mesh.From(leaf, 0, .1f));
    }

    /// <summary>An enamelled cell, its corners up and down. In some of them stands the harvest.</summary>
    private static Solid Cell(bool isFull)
    {
        const float radius = Pitch / 1.7320508f;
        var cell = Solid.Extrude(Enamel, 20, 2, Corners(radius));
        cell.Add(Solid.Extrude(Iron, 24, 1, Corners(radius * .74f)), Solid.Extrude(isFull ? Honey : Petrol, 28, 2, Corners(radius * .60f)));
        return cell;
    }

    private static Vector2[] Corners(float radius)
    {
        var corners = new Vector2[6];
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 60 + 30) * MathF.PI / 180);
            corners[i] = new Vector2(cos, sin) * radius;
        }
        return corners;
    }
}
