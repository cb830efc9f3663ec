using System.Numerics;
using Tarvik.Content.Game2.Space;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Moves what drifts or fights beside the way, while it is near enough to be seen.</summary>
public sealed class Drifting : Component
{
    /// <summary>How long something shows that comes and goes.</summary>
    private const float Moment = 0.35f;

    private const int Bangs = 5;

    /// <summary>Wings and what else moves by a clip do so from here on.</summary>
    private const float MotionReach = 1200;

    private const string MotionName = "fly";

    private float time;
    private int bangs;
    private Renderer? shown;
    private ClipPlayer? motion;

    public Sight Kind;

    protected override void Awake()
    {
        shown = Object.GetComponentInChildren<MeshRenderer>();
        motion = Object.GetComponentInChildren<ClipPlayer>();
        if (Kind.Every > 0) shown!.Enabled = false;
    }

    protected override void Step()
    {
        float tf = GameController.DeltaTimeFloat;
        float distance = MathF.Abs(Object.Position.Z - GameController.TheCamera.Position.Z);
        if (tf <= 0 || distance > Kind.Near) return;
        time += tf;
        if (distance > MotionReach) motion?.Stop();
        else motion?.Play(MotionName);
        // Salvos fly across the way of their ship, not along their own.
        var ahead = Kind.Every > 0 ? Vector3.UnitZ : Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, Kind.Turn, 0));
        Object.Position += ahead * (Kind.Speed * tf);
        if (Kind.Spin != 0) Object.Rotation = Maths.Euler(0, Kind.Turn + Kind.Spin * time, 0);
        if (Kind.Beat > 0)
        {
            float beat = Kind.Beat * MathF.Sin(time * 2.4f + Kind.Z);
            Object.LocalScale = new Vector3(1 + beat, 1 + beat, 1 - beat) * Kind.Scale;
        }
        if (Kind.Every > 0) shown!.Enabled = time % Kind.Every < Moment;
        if (Kind.Bursts > 0 && time > Kind.Bursts) Burst();
    }

    /// <summary>One bang after another from end to end; it is gone before the last, so that one sees the fire.</summary>
    private void Burst()
    {
        int due = (int)((time - Kind.Bursts) / Moment);
        if (due < bangs) return;
        float along = (bangs / (Bangs - 1f) - .5f) * 300 * Kind.Scale;
        var at = Object.Position + Vector3.Transform(new Vector3(0, 90 * Kind.Scale, along), Object.Rotation);
        GameController.InsertNewExplo(at, 3, 3);
        Blast.Sound(at);
        if (++bangs == 3) shown!.Enabled = false;
        if (bangs < Bangs) return;
        Blast.Shake(at, 4);
        Object.SetActive(false);
    }
}
