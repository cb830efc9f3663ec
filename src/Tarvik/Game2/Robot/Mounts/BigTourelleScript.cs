using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The heavy gun that the robot can man.</summary>
public sealed class BigTourelleScript : LevelActor
{
    /// <summary>Hidden until it is near, then it fades in.</summary>
    public bool AppearWithFade = true;

    public SceneObject TheCannon = null!;

    public float recoil;

    public float recoillight;

    /// <summary>1 when the turret was hit; it shoves the barrel back.</summary>
    public float recoilimpact;

    public Vector3 OffsetFlash = new(0, 8.5f, 60);

    /// <summary>Heavy missiles still to come.</summary>
    public int TotalMissile;

    public override void Init(int indx, int deb) => throw new NotImplementedException();

    public void SetVisibilityTourelle(bool f, Quaternion path) => throw new NotImplementedException();

    public void Shoot() => throw new NotImplementedException();

    public void TheEnd() => throw new NotImplementedException();
}
