/*
 * Shows ice around the frozen robot from Init until Stop. Init puts it on the hips, Step lets it
 * grow and keeps it there, and Stop bursts it and sets the size back to 0, on which the next Init
 * relies to begin small.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The block of ice that grows around the frozen robot, and bursts.</summary>
public sealed class HeroIceScript : Component
{
    private const float FullScale = 0.7f;

    /// <summary>From the robot's hips.</summary>
    public Vector3 Offset;

    private ChangeShaderCollider cs = null!;
    private float Scale;

    public void Init()
    {
        Object.SetActiveWithChildren(true);
        cs.ResetGlobalVar();
        cs.SetVisible(true);
        Offset = Vector3.Zero;
        // Places it at once, so it doesn't show at its last pose before the first Step.
        Follow();
    }

    public void Stop()
    {
        var pos = Object.Position;
        Blast.Sound(pos);
        GameController.PlayExtra3D(pos, GameController.GCO.SOUND_glass, 0.8f, 0.8f);
        Blast.Shake(pos, 3, 3);
        // The pieces keep the look of ice.
        cs.ExplodeWithDebrisGeneratorGROUND(Object, GameController.HeroIceDebris, new Color(-1, 0, 0));
        Object.SetActiveWithChildren(false);
        Scale = 0;
        Offset = Vector3.Zero;
    }

    protected override void Awake() => cs = new ChangeShaderCollider(Object, "ice");

    protected override void Step()
    {
        // Full size comes after 0.35 seconds of game time, and Min keeps it from overshooting.
        if (Scale < FullScale) Scale = MathF.Min(Scale + 2 * GameController.DeltaTimeFloat, FullScale);
        Follow();
    }

    private void Follow()
    {
        Object.LocalScale = new Vector3(Scale);
        var hips = GameController.TheHeroScript!.Bassin!;
        Object.SetPose(hips.TransformPoint(Offset), hips.Rotation);
    }
}
