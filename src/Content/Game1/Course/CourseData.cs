using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// Writes a course as the files that game one flies by. They count in hundredths of a unit. In the rail and the spheres
/// y points down, in the ground it points up.
/// </summary>
public static class CourseData
{
    /// <summary>Depth between two cross-sections of the rail.</summary>
    private const float SectionStep = 50;

    // One piece of ground, which is also one cell of its grid.
    private const float PieceWidth = 30;
    private const float PieceDepth = 40;
    private const float GroundBefore = 300;
    private const float GroundBeyond = 900;

    private const ushort EndOfList = 0xFFFF;

    /// <summary>Half a robot: spheres stand that far out of what is seen, so that armour and stone just touch.</summary>
    private const float BodyRadius = 8;

    /// <summary>About the squared radius of the robot's own spheres, which the game adds to ours.</summary>
    private const float BodySphereSquared = 25;

    /// <summary>Balustrades, ribs of vaults and boughs reach so far into a corridor: its walls keep the robot's body off them.</summary>
    private const float Fringe = 10;

    /// <summary>How near to the walls the game lets the robot.</summary>
    private const float WallDistance = 5.12f;

    // Depth before and behind a pillar in which the wall leads past it, and in which it leads there.
    private const float Passage = 75;
    private const float Approach = 100;

    /// <summary>Nobody finds a way between a pillar and the wall that is no wider than this.</summary>
    private const float Gap = 14;

    public static byte[] Rail(Course course) => Written(w =>
    {
        int sections = (int)MathF.Ceiling(course.Length / SectionStep) + 1;
        w.Write(sections);
        for (int i = 0; i < sections; i++)
        {
            var s = Free(course, course.Length * i / (sections - 1));
            s = s with { Left = s.Left + Inset(course, s.Center.Z, -1), Right = s.Right - Inset(course, s.Center.Z, 1) };
            WritePoint(w, new Vector3(s.Left, s.Top, s.Center.Z));
            WritePoint(w, new Vector3(s.Right, s.Top, s.Center.Z));
            WritePoint(w, new Vector3(s.Left, s.Bottom, s.Center.Z));
            WritePoint(w, new Vector3(s.Right, s.Bottom, s.Center.Z));
            WritePoint(w, s.Center);
            w.Write(0L);
        }
    });

    /// <summary>What is left of a section between the things at its edge.</summary>
    private static Section Free(Course course, float z)
    {
        var s = course.SectionAt(z);
        return s with { Left = s.Left + Fringe, Right = s.Right - Fringe };
    }

    /// <summary>
    /// Whoever flies along a wall would be thrown back by each pillar that stands at it, again and again: the wall leads round
    /// them.
    /// </summary>
    /// <param name="side">-1 the left wall, 1 the right one.</param>
    private static float Inset(Course course, float z, int side)
    {
        var here = Free(course, z);
        float wall = side < 0 ? here.Left : here.Right, most = 0;
        foreach (var o in course.Obstacles)
        {
            float depth = (o.From.Z + o.To.Z) / 2, near = Math.Clamp(1 - (MathF.Abs(depth - z) - Passage) / Approach, 0, 1);
            if (o.Kind != ObstacleKind.Pillar || near == 0) continue;
            var there = Free(course, depth);
            float inner = side * MathF.MinMagnitude(o.From.X - there.Center.X, o.To.X - there.Center.X);
            float room = there.Half - WallDistance - inner, reach = o.Radius + BodyRadius + 1;
            if (inner <= 0 || room < -reach || room > reach + Gap) continue;
            float free = there.Center.X + side * (inner - reach + WallDistance);
            most = MathF.Max(most, near * side * (wall - free));
        }
        return most;
    }

    public static byte[] Ground(Course course)
    {
        float left = float.MaxValue, right = float.MinValue;
        for (float z = 0; z <= course.Length; z += SectionStep)
        {
            var s = course.SectionAt(z);
            left = MathF.Min(left, s.Left - course.Margin);
            right = MathF.Max(right, s.Right + course.Margin);
        }
        left = MathF.Floor(left / PieceWidth) * PieceWidth;
        int columns = (int)MathF.Ceiling((right - left) / PieceWidth);
        int rows = (int)MathF.Ceiling((course.Length + GroundBefore + GroundBeyond) / PieceDepth);
        float near = -GroundBefore;
        if ((columns + 1) * (rows + 1) > ushort.MaxValue) throw new InvalidOperationException($"{course.Name} has too much ground.");

        return Written(w =>
        {
            // One spare column and row: a point right on the edge falls into the next cell.
            int cellsAcross = columns + 1, cellsAlong = rows + 1;
            w.Write(Hundredths(left));
            w.Write(Hundredths(left + columns * PieceWidth));
            w.Write(Hundredths(near));
            w.Write(Hundredths(near + rows * PieceDepth));
            w.Write(cellsAcross);
            w.Write(cellsAlong);
            w.Write(Hundredths(PieceWidth));
            w.Write(Hundredths(PieceDepth));
            w.Write((ushort)((columns + 1) * (rows + 1)));
            for (int row = 0; row <= rows; row++)
            {
                for (int column = 0; column <= columns; column++)
                {
                    float x = left + column * PieceWidth, z = near + row * PieceDepth;
                    w.Write(Hundredths(x));
                    w.Write(Hundredths(course.GroundAt(x, z)));
                    w.Write(Hundredths(z));
                }
            }
            w.Write((ushort)(columns * rows));
            for (int row = 0; row < rows; row++)
            {
                for (int column = 0; column < columns; column++)
                {
                    int corner = row * (columns + 1) + column, farther = corner + columns + 1;
                    // Round from the far left corner: the game looks for the farthest one first.
                    foreach (int v in (int[])[farther, farther + 1, corner + 1, corner]) w.Write((ushort)v);
                    w.Write(new byte[12]);
                }
            }
            WriteCells(w, columns, rows, cellsAcross, cellsAlong);
        });
    }

    public static byte[] Spheres(Course course) => Written(w =>
    {
        var groups = Array.ConvertAll(course.Obstacles, SpheresOf);
        w.Write(groups.Sum(g => g.Length));
        foreach (var sphere in groups.SelectMany(g => g)) WriteSphere(w, sphere.Center, sphere.Radius);
        w.Write(groups.Length);
        int first = 0;
        for (int i = 0; i < groups.Length; i++)
        {
            // Generous: whatever touches one of the spheres with any part of a large body must also touch this.
            var (from, to) = (course.Obstacles[i].From, course.Obstacles[i].To);
            WriteSphere(w, (from + to) / 2, Vector3.Distance(from, to) / 2 + groups[i][0].Radius + 60);
            w.Write(groups[i].Length);
            for (int k = 0; k < groups[i].Length; k++) w.Write(first++);
        }
    });

    /// <summary>A row of spheres along the bar, near enough to each other that nothing slips through.</summary>
    public static (Vector3 Center, float Radius)[] SpheresOf(Obstacle obstacle)
    {
        float reach = obstacle.Radius + BodyRadius;
        float radius = MathF.Sqrt(MathF.Max(reach * reach - BodySphereSquared, 1));
        int count = 1 + (int)MathF.Ceiling(Vector3.Distance(obstacle.From, obstacle.To) / reach);
        var spheres = new (Vector3, float)[count];
        for (int i = 0; i < count; i++)
            spheres[i] = (Vector3.Lerp(obstacle.From, obstacle.To, count == 1 ? 0 : (float)i / (count - 1)), radius);
        return spheres;
    }

    /// <summary>For each cell the pieces that touch it, its own first.</summary>
    private static void WriteCells(BinaryWriter w, int columns, int rows, int cellsAcross, int cellsAlong)
    {
        var lists = new List<ushort>();
        for (int row = 0; row < cellsAlong; row++)
        {
            for (int column = 0; column < cellsAcross; column++)
            {
                w.Write((uint)lists.Count);
                foreach (int r in (int[])[row, row - 1, row + 1])
                {
                    foreach (int c in (int[])[column, column - 1, column + 1])
                    {
                        if (r >= 0 && r < rows && c >= 0 && c < columns) lists.Add((ushort)(r * columns + c));
                    }
                }
                lists.Add(EndOfList);
            }
        }
        w.Write(lists.Count);
        foreach (ushort entry in lists) w.Write(entry);
    }

    private static int Hundredths(float value) => (int)MathF.Round(value * 100);

    private static void WritePoint(BinaryWriter w, Vector3 p)
    {
        w.Write(p.X * 100);
        w.Write(p.Y * -100);
        w.Write(p.Z * 100);
    }

    private static void WriteSphere(BinaryWriter w, Vector3 center, float radius)
    {
        WritePoint(w, center);
        w.Write(radius * 100);
    }

    private static byte[] Written(Action<BinaryWriter> write)
    {
        var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream)) write(writer);
        return stream.ToArray();
    }
}
