using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>
/// The old people's watchman in stone: a hooded giant in a long coat, both hands on the hilt of a sword that stands
/// before him. He looks towards -z, at whoever comes.
/// </summary>
internal static class TempleGuardian
{
    /// <summary>From the ground to the tip of the hood.</summary>
    public const float Height = 104;

    public static Solid Build(bool hasHead = true, Paint? eyes = null)
    {
        var stone = Stonework.Smooth;
        var figure = new Solid();
        figure.Add(Solid.Box(Stonework.Stone, .8f, 0, 5, 0, 44, 12, 40), Solid.Box(Stonework.Carved, .8f, 0, 15, 0, 36, 9, 32));

        // The coat falls in broad pleats and stands on the plinth.
        var coat = Solid.Loft(stone, Pleated(19, 15.5f, 13), Pleated(32, 14, 12), Pleated(48, 12, 10), Pleated(60, 10.5f, 8.5f));
        figure.Add(coat);
        figure.Add(Solid.Block(Stonework.Carved, .6f, (0, 57, 0, 23, 19), (0, 62, 0, 22, 18)));
        figure.Add(Solid.SymHull(stone, .9f, new(10, 61, -8), new(10, 61, 8), new(15, 76, -8.5f), new(15, 76, 8), new(9, 84, -6), new(9, 84, 6)));

        // A mantle over neck and shoulders, in two layers.
        figure.Add(Solid.SymHull(stone, .8f, new(15, 77, -7), new(15, 77, 7.5f), new(11, 85, -6), new(11, 85, 7), new(5, 89, -4), new(5, 90, 6)));
        foreach (int side in new[] { -1, 1 })
        {
            figure.Add(Solid.Hull(stone, .8f, At(side, 10, 84, -8), At(side, 10, 84, 8), At(side, 23, 78, -8), At(side, 23, 78, 8), At(side, 25, 66, -7), At(side, 25, 66, 7), At(side, 13, 70, -9), At(side, 13, 70, 9)));
            figure.Add(Solid.Hull(stone, .7f, At(side, 8, 88, -7), At(side, 8, 88, 7), At(side, 20, 84, -7), At(side, 20, 84, 7), At(side, 22, 77, -9), At(side, 22, 77, 9), At(side, 9, 80, -10), At(side, 9, 80, 10)));
            // Sleeves that meet over the hilt.
            figure.Add(Solid.Hull(stone, .7f, At(side, 23, 72, -5), At(side, 23, 72, 5), At(side, 17, 72, 5), At(side, 18, 57, -11), At(side, 22, 58, -4), At(side, 15, 57, -3)));
            figure.Add(Solid.Hull(stone, .6f, At(side, 21, 61, -5), At(side, 21, 54, -8), At(side, 15, 62, -5), At(side, 3, 63, -16), At(side, 3, 56, -17), At(side, 8, 50, -14)));
            figure.Add(Solid.Hull(stone, .4f, At(side, .3f, 64, -15), At(side, 5, 63, -14), At(side, 5, 57, -17), At(side, .3f, 57, -19), At(side, .3f, 64, -19), At(side, 5, 61, -18)));
        }

        // The sword.
        figure.Add(Solid.Hull(stone, .4f, new(-3.2f, 53, -17), new(3.2f, 53, -17), new(0, 53, -18.6f), new(0, 53, -15.4f), new(-2.6f, 24, -17), new(2.6f, 24, -17), new(0, 19.5f, -17.4f), new(0, 24, -18.3f), new(0, 24, -15.7f)));
        figure.Add(Solid.Box(Stonework.Carved, .4f, 0, 54.5f, -17, 17, 3, 3.6f), Solid.Prism(stone, 8, 2.2f, 2.2f, 4, .4f).Move(0, 63.5f, -17));

        if (!hasHead) return figure;
        return figure.Add(Head(eyes).Move(0, 84, 0));
    }

    /// <summary>A deep hood over a mask with a slit for the eyes; its neck is at the origin.</summary>
    public static Solid Head(Paint? eyes = null)
    {
        var stone = Stonework.Smooth;
        var head = Solid.SymHull(stone, .6f, new(5, 0, -4), new(5, 0, 5), new(8, 8, -6), new(8, 8, 6), new(6, 15, -7), new(5, 16, 5), new(0, 20, -5), new(0, 17, 6));
        // The face lies in the hood's shade.
        head.Plate(new Vector3(0, -.1f, -1), 1.4f, -2, stone.Dim(.55f));
        head.Add(Solid.SymHull(stone, .3f, new(3.6f, 2, -7.6f), new(0, 0, -9), new(4, 8, -7.4f), new(0, 8, -9.2f), new(3.4f, 2, -4), new(4, 8, -4)));
        head.Add(Solid.SymHull(eyes ?? Stonework.Smooth.Dim(.3f), .1f, new(3.8f, 8.8f, -7.2f), new(0, 8.4f, -8.5f), new(3.8f, 10, -7.2f), new(0, 9.6f, -8.5f), new(3.6f, 9, -5), new(3.6f, 10, -5)));
        head.Add(Solid.SymHull(stone, .3f, new(4.4f, 10.4f, -7.6f), new(0, 10, -9.4f), new(4, 13.5f, -7.4f), new(0, 14.5f, -8.8f), new(4, 11, -4), new(3.6f, 14, -4)));
        return head;
    }

    private static Vector3 At(int side, float x, float y, float z) => new(side * x, y, z);

    private static Vector3[] Pleated(float y, float halfWidth, float halfDepth)
    {
        const int folds = 16;
        var ring = new Vector3[folds];
        for (int i = 0; i < folds; i++)
        {
            float angle = i * MathF.Tau / folds, depth = i % 2 == 0 ? 1 : .84f;
            ring[i] = new Vector3(MathF.Cos(angle) * halfWidth * depth, y, MathF.Sin(angle) * halfDepth * depth);
        }
        return ring;
    }
}
