using System.Globalization;
using System.Numerics;

namespace Tarvik.Content.Game2.Courses;

/// <summary>The box in which a level is played, from a place of the course on.</summary>
/// <param name="Place">In thousandths of the course.</param>
/// <param name="Height">Of its middle.</param>
/// <param name="Across">Half its width.</param>
/// <param name="Up">Half its height.</param>
public readonly record struct Room(float Place, float Height, float Across = 250, float Up = 150);

/// <summary>
/// Where a level runs: through points in x and z that are noted in a list, at the heights and in the room that its rows say.
/// Between two rows both change evenly.
/// </summary>
public sealed class Course
{
    /// <summary>Closer planes than anybody needs, so that curves stay round.</summary>
    private const float Step = 200;

    private readonly Vector3[] centers;
    private readonly float[] distances;
    private readonly Room[] rooms;

    /// <param name="line">Corners in x and z.</param>
    public Course(IReadOnlyList<Vector2> line, params Room[] rooms)
    {
        this.rooms = rooms;
        var flat = Rounded(line);
        float[] along = new float[flat.Count];
        for (int i = 1; i < along.Length; i++) along[i] = along[i - 1] + Vector2.Distance(flat[i], flat[i - 1]);
        centers = [.. flat.Select((p, i) => new Vector3(p.X, RoomAt(along[i] / along[^1]).Height, p.Y))];
        distances = new float[centers.Length];
        for (int i = 1; i < distances.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(centers[i], centers[i - 1]);
    }

    public float Length => distances[^1];

    /// <summary>Corners from a list in which each line holds an x and a z.</summary>
    public static List<Vector2> Line(string resource) =>
        [.. Resources.Text(resource).Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).Select(line => line.Split(','))
            .Select(cells => new Vector2(float.Parse(cells[0], CultureInfo.InvariantCulture), float.Parse(cells[1], CultureInfo.InvariantCulture)))];

    /// <summary>The middle of the box at a share of the course, 0 to 1, and the way ahead.</summary>
    public Vector3 At(float share, out Vector3 ahead)
    {
        float distance = Math.Clamp(share, 0, 1) * Length;
        int front = Math.Clamp(
            Array.BinarySearch(distances, distance) is var found && found >= 0 ? found : ~found, 1, distances.Length - 1);
        ahead = Vector3.Normalize(centers[front] - centers[front - 1]);
        return centers[front - 1] + ahead * (distance - distances[front - 1]);
    }

    public Room RoomAt(float share)
    {
        float place = share * 1000;
        int next = Array.FindIndex(rooms, r => r.Place > place);
        if (next <= 0) return rooms[next < 0 ? ^1 : 0];
        var (a, b) = (rooms[next - 1], rooms[next]);
        float t = (place - a.Place) / (b.Place - a.Place);
        t = t * t * (3 - 2 * t);
        return new Room(place, float.Lerp(a.Height, b.Height, t), float.Lerp(a.Across, b.Across, t), float.Lerp(a.Up, b.Up, t));
    }

    /// <summary>
    /// As the game reads it: for each plane its middle, both rotations, half its width and height, and how far along it lies.
    /// </summary>
    public byte[] Write()
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        writer.Write(centers.Length);
        for (int i = 0; i < centers.Length; i++)
        {
            var ahead = centers[Math.Min(i + 1, centers.Length - 1)] - centers[Math.Max(i - 1, 0)];
            float level = new Vector2(ahead.X, ahead.Z).Length();
            var turned = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(ahead.X, ahead.Z), -MathF.Atan2(ahead.Y, level), 0);
            var back = Quaternion.Conjugate(turned);
            float share = i == centers.Length - 1 ? 1 : distances[i] / Length;
            var room = RoomAt(share);
            foreach (double value in (ReadOnlySpan<double>)[
                centers[i].X, centers[i].Y, centers[i].Z, turned.X, turned.Y, turned.Z, turned.W, back.X, back.Y, back.Z, back.W,
                room.Across, room.Up, share, distances[i]]) writer.Write(value);
        }
        return stream.ToArray();
    }

    /// <summary>A curve through all corners, in even steps.</summary>
    private static List<Vector2> Rounded(IReadOnlyList<Vector2> line)
    {
        var fine = new List<Vector2>();
        for (int i = 0; i + 1 < line.Count; i++)
        {
            Vector2 a = line[i], b = line[i + 1], before = i > 0 ? line[i - 1]
                : 2 * a - b, after = i + 2 < line.Count ? line[i + 2]
                : 2 * b - a;
            // Slopes by distance, or the curve would overshoot where corners lie unevenly.
            float length = Vector2.Distance(a, b);
            Vector2 from = Slope(before, a, b) * length, to = Slope(a, b, after) * length;
            const int pieces = 24;
            for (int k = 0; k < pieces; k++)
            {
                float t = (float)k / pieces, t2 = t * t, t3 = t2 * t;
                fine.Add((2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * from + (3 * t2 - 2 * t3) * b + (t3 - t2) * to);
            }
        }
        fine.Add(line[^1]);
        float total = 0;
        for (int i = 1; i < fine.Count; i++) total += Vector2.Distance(fine[i], fine[i - 1]);
        int count = (int)MathF.Round(total / Step);
        float step = total / count, run = 0;
        var even = new List<Vector2> { fine[0] };
        for (int i = 1; i < fine.Count && even.Count < count; i++)
        {
            float length = Vector2.Distance(fine[i], fine[i - 1]);
            while (run + length >= step * even.Count && even.Count < count)
                even.Add(Vector2.Lerp(fine[i - 1], fine[i], (step * even.Count - run) / length));
            run += length;
        }
        even.Add(fine[^1]);
        return even;
    }

    private static Vector2 Slope(Vector2 before, Vector2 at, Vector2 after)
    {
        float first = Vector2.Distance(before, at), second = Vector2.Distance(at, after);
        return ((at - before) / first * second + (after - at) / second * first) / (first + second);
    }
}
