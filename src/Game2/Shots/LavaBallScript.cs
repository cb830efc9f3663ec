using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The glowing rock that geysers throw at the flying robot; it bursts into pieces.</summary>
public sealed class LavaBallScript : LobbedBall
{
    protected override Vector3 PullTo => new(0, 0, 200);

    protected override Color TailColor => Color.White;

    public void Init(Vector3 pos, float scale) => Throw(pos, scale, new Vector3(0, -25, 200), 500, 0.25f);

    protected override void Burst()
    {
        if (GameController.AsteroidDebris >= 0)
            cs.ExplodeWithDebrisGeneratorGROUND(Object, GameController.AsteroidDebris, new Color(0.7f, 0.7f, 0.7f));
        else cs.SetVisible(false);
    }
}
