using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A body with an engine's flame, a light and a trail. When it is spent, the body is gone at once and the trail fades where
/// it is; then the object goes back to its pool.
/// </summary>
public abstract class Warhead : Component
{
    /// <summary>Of the engine's flame.</summary>
    public Color ColorEngine = Color.White;

    protected ChangeShaderCollider cs = null!;
    protected Light light = null!;
    protected TrailRenderer trail = null!;
    protected int Etat;

    /// <summary>Seconds since it was spent.</summary>
    protected float DelayDestroy;

    /// <summary>The stream of sprites behind its engine; -1 if it has none.</summary>
    protected int ParticuleID = -1;

    private float OriginalTime;
    private float OriginalStart;
    private float OriginalEnd;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "missile");
        light = Object.GetComponentInChildren<Light>()!;
        trail = Object.GetComponentInChildren<TrailRenderer>()!;
        (OriginalTime, OriginalStart, OriginalEnd) = (trail.Duration, trail.StartWidth, trail.EndWidth);
    }

    protected void Ignite(float from, float to, float zoomstart, float zoomend) =>
        ParticuleID = GameController.myStructManager.insert_particule(
            Object, new Vector3(0, 0, from), new Vector3(0, 0, to), 2, zoomstart, zoomend, ColorEngine, ColorEngine, 0, 0, 5, 2);

    /// <summary>A used one must not drag along the trail of its last flight.</summary>
    protected void HideTrail()
    {
        trail.Clear();
        trail.StartWidth = trail.EndWidth = 0;
        trail.Enabled = false;
    }

    protected void ShowTrail()
    {
        (trail.Duration, trail.StartWidth, trail.EndWidth) = (OriginalTime, OriginalStart, OriginalEnd);
        trail.Enabled = true;
    }

    /// <summary>One step of what is spent: only its trail is left.</summary>
    protected void FadeAway(float dt)
    {
        cs.ActiveNoneCollider();
        cs.SetVisible(false);
        cs.SetVisibleTrail(true);
        light.Enabled = false;
        DelayDestroy += dt;
        GameController.myStructManager.SetOnOffParticule(ParticuleID, false);
    }

    protected void Leave()
    {
        GameController.myStructManager.KillParticule(ParticuleID);
        ParticuleID = -1;
        HideTrail();
        Object.SetActiveWithChildren(false);
    }

    /// <summary>Between its last two places.</summary>
    protected void Strike(Collider other, int force, Vector3 pos, bool missile) =>
        Messages.ApplyDamage(other.Object, new ColInfo(force, pos, other.Object, missile));
}
