/*
 * Keeps a solid piece of scenery in place, reporting contacts through TellBall, until it is passed
 * or, if so marked, until the boss is introduced.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Scenery that only stands in the way.</summary>
public sealed class StaticOBJOnlyScript : LevelActor
{
    /// <summary>It makes room for the boss.</summary>
    public bool DeleteOnBoss;

    protected override void Awake() => Build("static");

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        TakeTurns();
        ScaleRadius();
        // A piece that fades in does not get its colliders here, as it starts out unseen.
        if (!AppearWithFade) cs.ActiveNormalCollider();
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    protected override void Step()
    {
        if (IsOthersTurn) return;
        if (IsPassed || DeleteOnBoss && Hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_INTRODUCTION_BOSS)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (AppearWithFade) FadeIn();
    }
}
