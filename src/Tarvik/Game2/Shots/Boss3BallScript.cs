using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The green ball that the boss of the third level throws.</summary>
public sealed class Boss3BallScript : LobbedBall
{
    protected override Vector3 PullTo => Vector3.Zero;

    protected override Color TailColor => new(0, 1, 0);

    /// <param name="strikes">It comes down on a robot that stays where it is; the others fall round it.</param>
    public void Init(Vector3 pos, float scale, int f, bool strikes = false)
    {
        // Flat enough to stay on the picture.
        const float ahead = 0.7f;
        Force = f;
        Throw(pos, scale, new Vector3(strikes ? 0 : SeededRandom.Shared.Range(-200, 200), 0, 0), 400, ahead);
        if (strikes) Speed.Y = SpeedToReach(GameController.TheHeros!.Position.Y - pos.Y, ahead);
    }

    protected override void Burst() => cs.SetVisible(false);
}
