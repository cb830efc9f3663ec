using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The buggy of the third level, with a twin cannon.</summary>
public sealed class BuggyScript : Mount
{
    public SceneObject Window = null!;

    /// <summary>The highest ground under the wheels.</summary>
    public float AverageBaseY;

    public Vector3 AverageNormalGround = Vector3.UnitY;

    /// <summary>How the ground rises from the rear wheels to the front ones.</summary>
    public Vector3 LookVector = new(0, 0, 25);

    /// <summary>Degrees that the front wheels are turned.</summary>
    public float Volant;

    public float Roue;

    /// <summary>Seconds until the cannon can fire again.</summary>
    public float ReloadCpt;

    /// <summary>How hard the wheels shake.</summary>
    public float Amorto;

    public readonly Vector3[] LocalRoue = new Vector3[4];

    public void BuggyExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeBuggy() => Free();

    public void RotateRoue(float n) => throw new NotImplementedException();

    public void CannonFire(int force, int sound) => throw new NotImplementedException();

    public void CalculAverageBasey(float tf) => throw new NotImplementedException();
}
