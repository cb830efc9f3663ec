using Tarvik.Engine;

namespace Tarvik;

/// <summary>A beam that grows out of its object along +z. Its owner aims the object.</summary>
public sealed class LaserScript : Component
{
    public Color c1 = Color.White;

    public Color c2 = Color.White;

    public float SizeDisc = 1;

    public float SizeFlare = 1.5f;

    /// <summary>This shot has touched something, or run into the ground.</summary>
    public bool AllTimeHasCollided;

    public void Fire(float max, float sp, int force, bool IsIce) => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    public bool Busy() => throw new NotImplementedException();

    public void SetWarmUp(bool n) => throw new NotImplementedException();

    public bool AllTimeCollided() => AllTimeHasCollided;
}
