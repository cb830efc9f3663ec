using System.Numerics;
using Tarvik.Engine;
using TagType = Tarvik.TagLevelOBJscript.TagType;

namespace Tarvik;

/// <summary>Something that stands on a level, and the stretch of the path, in fractions, on which it is awake.</summary>
public sealed class TaggedObjectInfo(
    int id, float sPerc, float ePerc, Vector3 pos, Quaternion rot, Vector3 scal, float clip, int ground, Color c, TagType t)
{
    public int itemId = id;
    public float startingPercentage = sPerc;
    public float endingPercentage = ePerc;
    public Vector3 position = pos;
    public Quaternion rotation = rot;
    public Vector3 scaling = scal;
    public float clipDist = clip;

    /// <summary>The ground section that wakes it; 0 wakes on the way.</summary>
    public int spawnGround = ground;
    public TagType type = t;
    public Color color = c;
}
