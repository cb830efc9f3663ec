using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Strews things over a landscape.</summary>
public static class Scatter
{
    /// <summary>Points of an area in x and z that keep a gap between them.</summary>
    /// <param name="height">The height at a place, or none where nothing may stand: by place, slope, height or chance.</param>
    public static List<Vector3> Points(int seed, int tries, Vector2 low, Vector2 high, float gap, Func<float, float, float?> height)
    {
        var random = new Random(seed);
        var kept = new List<Vector3>();
        var cells = new Dictionary<(int, int), List<Vector3>>();
        for (int i = 0; i < tries; i++)
        {
            float x = low.X + (high.X - low.X) * random.NextSingle();
            float z = low.Y + (high.Y - low.Y) * random.NextSingle();
            if (height(x, z) is not { } y) continue;
            var point = new Vector3(x, y, z);
            var cell = ((int)MathF.Floor(x / gap), (int)MathF.Floor(z / gap));
            if (HasNeighbour(cells, cell, point, gap)) continue;
            if (!cells.TryGetValue(cell, out var list)) cells[cell] = list = [];
            list.Add(point);
            kept.Add(point);
        }
        return kept;
    }

    private static bool HasNeighbour(Dictionary<(int X, int Z), List<Vector3>> cells, (int X, int Z) cell, Vector3 point, float gap)
    {
        for (int x = -1; x <= 1; x++)
        {
            for (int z = -1; z <= 1; z++)
            {
                if (!cells.TryGetValue((cell.X + x, cell.Z + z), out var list)) continue;
                foreach (var other in list)
                {
                    if (Vector3.DistanceSquared(other, point) < gap * gap) return true;
                }
            }
        }
        return false;
    }
}
