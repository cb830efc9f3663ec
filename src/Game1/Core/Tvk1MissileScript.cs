using Tarvik.Engine;

namespace Tarvik;

/// <summary>Switches the trail of a missile's model on when the missile ignites.</summary>
public sealed class Tvk1MissileScript : Component
{
    private TrailRenderer trail = null!;
    private MeshRenderer mesh = null!;

    public void init()
    {
        trail.Enabled = false;
        trail.Clear();
        mesh.Enabled = true;
    }

    public void launch() => trail.Enabled = true;

    protected override void Awake()
    {
        trail = Object.GetComponentInChildren<TrailRenderer>()!;
        mesh = Object.GetComponentInChildren<MeshRenderer>()!;
    }
}
