using System.Numerics;
using TagType = Tarvik.TagLevelOBJscript.TagType;

namespace Tarvik;

/// <summary>A place where something may appear. No level has any.</summary>
public sealed class TaggedSpawnPointInfo(TagType t, Vector3 pos, int i, int g)
{
    public TagType type = t;
    public Vector3 position = pos;
    public int id = i;
    public int spawnGround = g;
}
