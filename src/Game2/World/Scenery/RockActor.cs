using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What rocks, wrecks and towers share: they shake when they are hit, may turn a part, and burst where they stand.</summary>
public abstract class RockActor : FightingActor
{
    protected MovementPathData pathData;
    protected Vector3 ChildrenRotation;

    /// <summary>A part that turns, and how fast, in degrees a second.</summary>
    public SceneObject? ChildrenRotate;
    public Vector3 ChildrenRotateAngle;

    protected override void Awake() => Build("rock");

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        DebrisID = deb;
        ScaleRadius();
        RomProgression = FindProgression(ref pathData, Object.Position);
        Etat = Intact;
        mark.Forget();
        if (AppearWithFade) alpha = 0;
        else Show();
        NeedActiveCollision = 0;
        FlashCpt = 0;
        ChocY = 0;
        OriginalY = Object.Position.Y;
        TakeTurns();
        Cpt = 0;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    public virtual void ExploseMe(Vector3 pos, bool withscore)
    {
        Burst(pos, withscore, fromImpact: false);
        FlyApart();
    }

    protected void Spin()
    {
        if (ChildrenRotate == null) return;
        ChildrenRotation += ChildrenRotateAngle * DeltaTime;
        ChildrenRotate.LocalRotation = Maths.Euler(ChildrenRotation);
    }
}
