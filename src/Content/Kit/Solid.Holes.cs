using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Plates with openings.</summary>
public sealed partial class Solid
{
    /// <summary>An outline in x and y with holes in it, given a thickness along z with chamfered rims: letters, grilles, frames.</summary>
    /// <param name="outer">Runs counter-clockwise.</param>
    /// <param name="holes">Run clockwise and touch neither each other nor the border.</param>
    public static Solid Extrude(Paint paint, float thickness, float bevel, Vector2[] outer, Vector2[][] holes)
    {
        var solid = new Solid();
        var group = new SmoothGroup();
        float half = thickness / 2;
        static Vector3[] At(Vector3[] loop, float z) => Array.ConvertAll(loop, p => p with { Z = z });
        Vector3[] Ring(Vector2[] outline)
        {
            var full = Array.ConvertAll(outline, p => new Vector3(p, 0));
            var small = bevel > 0 ? Polygon.Inset(full, Vector3.UnitZ, bevel) : full;
            if (bevel > 0) solid.AddWall(At(small, -half), At(full, bevel - half), paint, group);
            solid.AddWall(At(full, bevel - half), At(full, half - bevel), paint, group);
            if (bevel > 0) solid.AddWall(At(full, half - bevel), At(small, half), paint, group);
            return small;
        }
        List<Vector3> cap = [.. Ring(outer)];
        // Whatever lies farthest to the right is joined first, so that no cut runs through another hole.
        foreach (var hole in holes.OrderByDescending(h => h.Max(p => p.X))) Polygon.JoinHole(cap, Ring(hole));
        Vector3[] front = At([.. cap], half), back = At([.. cap], -half);
        Array.Reverse(back);
        solid.Faces.Add(new Face(front, paint, group));
        solid.Faces.Add(new Face(back, paint, group));
        return solid;
    }
}
