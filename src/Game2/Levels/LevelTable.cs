using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Engine;
using TagType = Tarvik.TagLevelOBJscript.TagType;

namespace Tarvik;

/// <summary>A level's placements as the game walks them: in the order of the path, and a marker at the end.</summary>
internal static class LevelTable
{
    /// <exception cref="ContentException">A row names something that the level doesn't list.</exception>
    public static TaggedObjectInfo[] Read(string file, LevelKind[] kinds)
    {
        var rows = Placement.Read(file);
        var table = new TaggedObjectInfo[rows.Length + 1];
        for (int i = 0; i < rows.Length; i++)
        {
            var r = rows[i];
            int kind = Array.FindIndex(kinds, k => k.Template == r.Kind);
            if (kind < 0) throw new ContentException($"{file}, line {i + 2}: \"{r.Kind}\" is none of the kinds that the level lists.");
            if (r.Zone != 0 && !kinds[kind].IsBarrel)
            {
                throw new ContentException(
                    $"{file}, line {i + 2}: \"{r.Kind}\" is to wake with ground section {r.Zone}, and only barrels do.");
            }
            table[i] = new TaggedObjectInfo(
                kind, r.Start, r.End, r.Position, r.Rotation, r.Scale, r.Clip, r.Zone, Color.White, r.IsDynamic
                    ? TagType.DYNAMIC
                    : TagType.STATIC);
        }
        table[^1] = new TaggedObjectInfo(
            -1, -1, -1, -Vector3.One, new Quaternion(-1, -1, -1, -1), -Vector3.One, -1, -1, new Color(-1, -1, -1, -1), TagType.STATIC);
        return table;
    }
}
