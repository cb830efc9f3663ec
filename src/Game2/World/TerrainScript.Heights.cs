using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>How high the ground is: the land's, a flat roof's, a cave's or a tube's.</summary>
public sealed partial class TerrainScript
{
    /// <summary>Farther out nobody goes, and whole numbers would run over.</summary>
    private const float Farthest = 8_000_000;

    private bool FakeYMode;

    /// <summary>Height of the roof, and of the ground while the land is hidden.</summary>
    private float FakeY = -1_000_000;
    private float FakeX0, FakeX1, FakeZ0, FakeZ1;
    private bool TubeMode;
    private float TubeRadius;
    private float TubeCenterY;
    private MovementPathData pathDataTube;

    /// <summary>Of the ground that was asked for last with <see cref="GetBaseYN"/>.</summary>
    public Vector3 LastNormal = Vector3.UnitY;

    /// <summary>Where in the tube was asked last: -1 its left side, 1 its right.</summary>
    public float LastTubeRotate;

    /// <summary>Height of the ground below a point.</summary>
    public float GetBaseY(in Vector3 v) => BaseY(v, out _);

    /// <summary>The same, and it notes the slope in <see cref="LastNormal"/>.</summary>
    public float GetBaseYN(in Vector3 v) => BaseY(v, out LastNormal);

    /// <summary>For whoever flies: while there is a roof somewhere, all keep above its height.</summary>
    public float GetBaseYFlying(in Vector3 v) => FakeYMode ? FakeY : GetBaseY(v);

    /// <summary>
    /// Lays a flat floor over a rectangle that begins at (x, z) and is tx by tz large. Its height also holds while the land is hidden.
    /// </summary>
    public void SetFakeY(bool mode, float y, float x, float tx, float z, float tz)
    {
        FakeYMode = mode;
        FakeY = y;
        if (!mode) return;
        (FakeX0, FakeX1) = (x - 50, x + tx + 100);
        (FakeZ0, FakeZ1) = (z - 50, z + tz + 100);
    }

    /// <summary>Makes the ground the floor of a tube around the course, while the land is hidden.</summary>
    public void ActiveTubeMode(bool mode, float radius, float y)
    {
        if (mode && GameController.TheHeroScript is { } hero) pathDataTube.indexToLeftPathPlane = hero.pathData.indexToLeftPathPlane;
        TubeRadius = radius;
        TubeCenterY = y;
        TubeMode = mode;
        LastTubeRotate = 0;
    }

    private float BaseY(in Vector3 v, out Vector3 normal)
    {
        normal = Vector3.UnitY;
        if (!Visible) return TubeMode ? TubeFloor(v) : FakeY;
        if (FakeYMode && v.X >= FakeX0 && v.X <= FakeX1 && v.Z >= FakeZ0 && v.Z <= FakeZ1) return FakeY;
        float x = Math.Clamp(v.X, -Farthest, Farthest), z = Math.Clamp(v.Z, -Farthest, Farthest);
        float height = land.HeightAt(x, z, out normal);
        if (tops == null) return height;
        int column = (int)MathF.Floor(x / HeightTile.Size), row = (int)MathF.Floor(z / HeightTile.Size);
        float top = tops(KindAt(column, row), new Vector2(x - column * HeightTile.Size, z - row * HeightTile.Size));
        if (top <= height) return height;
        normal = Vector3.UnitY;
        return top;
    }

    private float TubeFloor(in Vector3 v)
    {
        GameController.pathManager!.UpdatePathData(ref pathDataTube, v);
        ref readonly var plane = ref pathDataTube.pathPlane;
        float x = Vector3.Transform(v - plane.planeCenter, plane.worldToLocalRotation).X;
        LastTubeRotate = x / TubeRadius;
        float m = TubeRadius - MathF.Abs(x), length = MathF.Sqrt(x * x + m * m);
        return plane.planeCenter.Y - (length > 1e-5f ? MathF.Abs(m) / length : 0) * TubeRadius;
    }
}
