using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Watches a player: who hits the robot, and for how long that could be noticed before; how long there is nothing to do; and
/// where the robot was lost.
/// </summary>
internal abstract class Fairness
{
    /// <summary>Seconds that a person needs to see something, and to be out of its way.</summary>
    private const float Warning = 0.6f;

    /// <summary>Seconds without anything to do that nobody minds.</summary>
    private const int Patience = 8;

    protected readonly Notice notice = new();
    private int hits, surprises, losses, idle, longest;
    private float before;

    protected int Now { get; private set; }

    /// <summary>The level is won: what comes now is no play.</summary>
    public abstract bool IsOver { get; }

    /// <summary>How far the robot has come, and what it does.</summary>
    protected abstract string Where { get; }

    public static Fairness Of(string scene) => scene == Tarvik1Scene.Name ? new Game1Fairness() : new Game2Fairness();

    /// <summary>Once a step, after it.</summary>
    public void Look()
    {
        Now++;
        Watch();
    }

    public virtual void Tell() =>
        Console.WriteLine($"{hits} hits, {surprises} of them not to be seen coming; lost {losses} times; never longer than {Math.Max(longest, idle) / 60f:F1} s without anything to do");

    protected abstract void Watch();

    /// <summary>One step of play. What nobody steers is no time with nothing to do, and doesn't end one either.</summary>
    protected void CountIdle(bool isFilm, bool hasSomethingToDo)
    {
        if (!hasSomethingToDo)
        {
            if (!isFilm) idle++;
            return;
        }
        StopIdling();
    }

    protected void StopIdling()
    {
        if (idle > Patience * 60) Console.WriteLine($"{Now,6}  NOTHING TO DO for {idle / 60f:F1} s, until {Where}");
        longest = Math.Max(longest, idle);
        idle = 0;
    }

    protected void Hit(string what, float noticed, float alive, Vector3 place, SceneObject eye, string state)
    {
        hits++;
        bool isSurprise = noticed < Warning;
        if (isSurprise) surprises++;
        var at = eye.GetComponent<Camera>()!.WorldToViewport(place);
        string from = at.Z < 0 ? "behind the camera" : at.X is < 0 or > 1 || at.Y is < 0 or > 1 ? "beside the picture" : "on the picture";
        Console.WriteLine($"{Now,6}  {(isSurprise ? "SURPRISE" : "hit")} {Where} by {what}, to be noticed {noticed:F2} of {alive:F1} s, {from}, {state} ({string.Join(", ", notice.Reasons.Select(pair => $"{pair.Key} for {pair.Value / 60f:F2} s"))})");
    }

    /// <param name="energy">When it has run out, the robot is lost.</param>
    protected void LookAtEnergy(float energy)
    {
        if (energy <= 0 && before > 0)
        {
            losses++;
            Console.WriteLine($"{Now,6}  LOST {Where}");
        }
        before = energy;
    }
}
