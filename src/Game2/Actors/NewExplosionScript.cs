/*
 * Runs the particle systems of an explosion until its time is up. Awake gathers them and keeps
 * them silent, Init places and restarts them, and Step counts down and puts the object to sleep.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A pooled explosion of particles that gives itself back.</summary>
public sealed class NewExplosionScript : Component
{
    private readonly List<ParticleSystem> ps = [];

    /// <summary>Seconds left.</summary>
    private float alive;

    public void Init(Vector3 pos, float time)
    {
        Object.Position = pos;
        alive = time;
        // Without a terrain the ground lies at the lowest float, out of reach of the particles.
        float ground = GameController.TheTerrainScript is { } terrain
            ? terrain.GetBaseY(pos) + SpriteRendererOstrel.EffectsOverGround
            : float.MinValue;
        foreach (var cloud in ps)
        {
            cloud.Ground = ground;
            cloud.Restart();
        }
    }

    protected override void Awake()
    {
        Object.GetComponentsInChildren(ps);
        foreach (var cloud in ps)
        {
            cloud.Stop();
            cloud.Clear();
        }
    }

    protected override void Step()
    {
        alive -= GameController.DeltaTimeFloat;
        // Exactly zero still counts as alive; the first step below it ends the explosion.
        if (alive >= 0) return;
        foreach (var cloud in ps) cloud.Stop();
        Object.SetActiveWithChildren(false);
    }
}
