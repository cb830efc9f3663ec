using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2;

/// <summary>What the sliding doors of all levels have in common: a wall with an opening, and two leaves that part along x.</summary>
internal static class Doorway
{
    /// <summary>A wall across the way that is open in its middle; the leaves slide into it.</summary>
    /// <param name="right">The right half of the opening, from the floor up.</param>
    public static Solid Wall(Paint paint, float thickness, Vector2 low, Vector2 high, params Vector2[] right)
    {
        var opening = new Vector2[right.Length * 2];
        for (int i = 0; i < right.Length; i++)
        {
            opening[i] = right[i] with { X = -right[i].X };
            opening[^(i + 1)] = right[i];
        }
        return Solid.Extrude(paint, thickness, 0, [low, new(high.X, low.Y), high, new(low.X, high.Y)], [opening]);
    }

    /// <summary>Half a ring on a leaf: shut, both make a whole one.</summary>
    /// <param name="side">-1 is the left leaf.</param>
    public static Solid HalfRing(Paint paint, int side, float inner, float outer, float thickness)
    {
        const int steps = 17;
        var outline = new Vector2[steps * 2];
        for (int i = 0; i < steps; i++)
        {
            var (sin, cos) = MathF.SinCos((i / (steps - 1f) - .5f) * MathF.PI);
            outline[i] = new Vector2(side * cos, sin) * outer;
            outline[^(i + 1)] = new Vector2(side * cos, sin) * inner;
        }
        return Solid.Extrude(paint, thickness, 0, outline);
    }

    /// <summary>Finished as one mesh, for the game draws each leaf in one go.</summary>
    public static Engine.ModelData Finish(string name, params Mesh[] meshes)
    {
        var whole = Mesh.Join(meshes);
        Occlusion.Bake([whole], 30, 32, .2f);
        return Engine.ModelData.Of(name, whole.ToData());
    }
}
