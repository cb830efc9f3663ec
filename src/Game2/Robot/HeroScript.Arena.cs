using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// The fight with a boss in the air: the robot flies round him, within walls that nobody sees and that brake gently.
public sealed partial class HeroScript
{
    /// <summary>Below this the brakes stop altogether.</summary>
    private const float BrakesHold = 0.7f;

    /// <summary>Ceiling and floor begin to brake so far off.</summary>
    private const float BrakesReach = 50;

    public bool ModeBoss;
    private Vector3 PivotBoss;

    // Added to the pivot's height: the highest and the lowest place.
    private float PivotBossMaxUp;
    private float PivotBossMaxDown;
    private Quaternion PivotBossQ = Quaternion.Identity;
    private float PivotBossMaxAngle;
    public float PivotBossRayon;
    private float PivotBossLookH;

    /// <summary>It goes on along the path rather than round the boss; and it may not go round him all the way.</summary>
    private bool PivotLateral;
    private bool PivotLimitLateral;

    public void SetBossMode(
        Vector3 pivot, float maxup, float maxdown, Quaternion q, float maxangle, float rayon, float lookh, bool lateral, bool limitlateral)
    {
        ModeBoss = true;
        PivotBoss = pivot;
        PivotBossMaxUp = maxup;
        PivotBossMaxDown = maxdown;
        PivotBossQ = q;
        PivotBossMaxAngle = maxangle;
        PivotBossRayon = rayon;
        PivotBossLookH = lookh;
        PivotLateral = lateral;
        PivotLimitLateral = limitlateral;
        SetCameraGameFly();
    }

    /// <summary>The same, with the boss looking back along the path.</summary>
    public void SetBossModeSelf(Vector3 pivot, float maxup, float maxdown, float maxangle, float rayon, float lookh) =>
        SetBossMode(
            pivot, maxup, maxdown, Maths.AngleAxis(180, Vector3.UnitY) * pathData.pathPlane.localToWorldRotation, maxangle, rayon, lookh,
            PivotLateral, PivotLimitLateral);

    public float CoefSpeedZBoss(Vector3 pos)
    {
        var away = new Vector2(PivotBoss.X - pos.X, PivotBoss.Z - pos.Z);
        return Brake(away.LengthSquared() / (PivotBossRayon * PivotBossRayon));
    }

    public float CoefSpeedYBoss(Vector3 pos, float yspeed)
    {
        float room = 100;
        if (yspeed > 0) room = PivotBoss.Y + PivotBossMaxUp - pos.Y;
        else if (yspeed < 0) room = pos.Y - (PivotBoss.Y + PivotBossMaxDown);
        return Brake(MathF.Max(room, 0) / BrakesReach);
    }

    private static float Brake(float room)
    {
        if (room >= 1) return 1;
        float held = room * room;
        return held < BrakesHold ? 0 : held;
    }

    public float CoefSpeedXBoss(Vector3 pos, float xspeed)
    {
        if (!PivotLimitLateral) return 1;
        var bearing = Maths.LookRotation(new Vector3(PivotBoss.X - pos.X, 0, PivotBoss.Z - pos.Z));
        // A rotation has two quaternions, so their product tells how far round it is, but not on which side.
        float side = Vector3.Dot(Vector3.Transform(Vector3.UnitZ, PivotBossQ), Vector3.Transform(Vector3.UnitX, bearing));
        float round = MathF.CopySign(Quaternion.Dot(bearing, PivotBossQ), side) / PivotBossMaxAngle;
        bool goesBack = round < 0 ? xspeed < 0 : xspeed > 0;
        return goesBack ? 1 : MathF.Max(1 - MathF.Abs(round), 0);
    }
}
