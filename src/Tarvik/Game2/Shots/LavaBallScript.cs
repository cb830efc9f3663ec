using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The glowing rock that geysers throw at the flying robot; it bursts into pieces.</summary>
public sealed class LavaBallScript : LobbedBall
{
    /// <summary>It may drop in from above the picture.</summary>
    private Sighting sighting;

    protected override Vector3 PullTo => new(0, 0, 200);

    protected override Color TailColor => Color.White;

    protected override bool MayStrike => sighting.IsLongEnough;

    public void Init(Vector3 pos, float scale)
    {
        sighting = default;
        Throw(pos, scale, new Vector3(0, -25, 200), 500, 0.25f);
    }

    protected override void Step()
    {
        sighting.Look(Object.Position, GameController.DeltaTimeFloat);
        base.Step();
    }

    protected override void Burst()
    {
        if (GameController.AsteroidDebris >= 0) cs.ExplodeWithDebrisGeneratorGROUND(Object, GameController.AsteroidDebris, new Color(0.7f, 0.7f, 0.7f));
        else cs.SetVisible(false);
    }
}
