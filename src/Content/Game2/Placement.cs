using System.Globalization;
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Game2;

/// <summary>Something that stands on a level of game two. The game puts it there; content looks up where it is.</summary>
/// <param name="Kind">What it is: one of the templates that the level lists as its kinds.</param>
/// <param name="Start">The fraction of the path at which the path comes near it.</param>
/// <param name="End">Where the path has left it again.</param>
/// <param name="Clip">How near "near" is.</param>
/// <param name="Zone">The ground section that wakes it; 0 is woken on the way.</param>
/// <param name="IsDynamic">Barrels and launchers, which have a place on the path rather than a stretch of it.</param>
public readonly record struct Placement(
    string Kind, float Start, float End, Vector3 Position, Quaternion Rotation, Vector3 Scale, float Clip, int Zone, bool IsDynamic)
{
    private static readonly string[] Columns = ["kind", "start", "end", "x", "y", "z", "qx", "qy", "qz", "qw", "scaleX", "scaleY", "scaleZ", "clip", "zone", "type"];

    /// <summary>The rows of a level's file, in the order in which the robot comes by.</summary>
    public static Placement[] Read(string file) => Parse(file, Resources.Text(file));

    /// <exception cref="ContentException">A row makes no sense; file, line and word are named.</exception>
    public static Placement[] Parse(string file, string text)
    {
        string[] lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var rows = new Placement[lines.Length - 1];
        for (int i = 0; i < rows.Length; i++)
        {
            string[] cell = lines[i + 1].TrimEnd().Split(',');
            string row = $"{file}, line {i + 2}";
            if (cell.Length != Columns.Length)
                throw new ContentException($"{row}: {cell.Length} values where there must be {Columns.Length}.");
            float Number(int column) => float.TryParse(cell[column], CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
                ? value
                : throw new ContentException($"{row}: \"{cell[column]}\" is no number for {Columns[column]}.");
            if (cell[15] is not ("STATIC" or "DYNAMIC"))
                throw new ContentException($"{row}: the type is \"{cell[15]}\", not STATIC or DYNAMIC.");
            rows[i] = new Placement(
                cell[0], Number(1), Number(2), new Vector3(Number(3), Number(4), Number(5)),
                new Quaternion(Number(6), Number(7), Number(8), Number(9)),
                new Vector3(Number(10), Number(11), Number(12)), Number(13), (int)Number(14), cell[15] == "DYNAMIC");
            if (rows[i] is { Start: < 0 or > 1 } or { End: < 0 or > 1 })
                throw new ContentException($"{row}: it stands from {cell[1]} to {cell[2]}, and the path has fractions from 0 to 1.");
            if (i > 0 && rows[i].Start < rows[i - 1].Start)
            {
                throw new ContentException(
                    $"{row}: it starts at {cell[1]}, before the row above it. Rows stand in the order in which the robot comes by.");
            }
        }
        return rows;
    }
}
