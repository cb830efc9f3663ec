/*
 * Throws pooled lava balls at intervals while the vent is in front of the camera. Init notes the
 * position and restarts the count; Step first deals with passing and fading in, and only then
 * counts. A ball leaves only if the hero can be hit, has energy and is off the ground.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A vent that throws lava at whoever flies by.</summary>
public sealed class GeyserScript : LevelActor
{
    /// <summary>Seconds between two balls, counted in every other frame only.</summary>
    private const float Interval = 2;

    private Vector3 Pos;
    private float Cpt;

    protected override void Awake() => Build("geyser");

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        TakeTurns();
        Pos = Object.Position;
        Cpt = 0;
        ScaleRadius();
        if (!AppearWithFade) cs.ActiveNormalCollider();
    }

    protected override void Step()
    {
        if (IsOthersTurn) return;
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (AppearWithFade)
        {
            FadeIn();
            return;
        }
        // Behind the camera the count stands still but isn't lost.
        if (InCamera(Pos).Z < 0) return;
        Cpt += DeltaTime;
        if (Cpt <= Interval) return;
        // Restarts before the hero is checked, so a refused throw costs a whole new interval. The
        // pool is asked last, when nothing else forbids the throw.
        Cpt = 0;
        if (!Hero.Touchable || GameController.Heros_Energy < 1 || Hero.OnGround || GameController.GetLavaBallFromPool() is not { } ball)
            return;
        GameController.PlayExtra3D(Pos, GameController.GCO.SOUND_laser_shoot, 1, 1.5f);
        ball.GetComponent<LavaBallScript>()!.Init(Pos, 0.5f * Object.LocalScale.X);
        ball.SetActiveWithChildren(true);
    }
}
