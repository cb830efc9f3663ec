using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The green ball that the boss of the third level throws.</summary>
public sealed class Boss3BallScript : LobbedBall
{
    protected override Vector3 PullTo => Vector3.Zero;

    protected override Color TailColor => new(0, 1, 0);

    public void Init(Vector3 pos, float scale, int f)
    {
        Force = f;
        Throw(pos, scale, new Vector3(SeededRandom.Shared.Range(-200, 200), 0, 0), 400, 0.55f);
    }

    protected override void Burst() => cs.SetVisible(false);
}
