using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A ring that speeds up whoever flies through its middle. Until then lightning plays in it.</summary>
public sealed class StargateScript : Component
{
    /// <summary>So far from its middle the boost still counts.</summary>
    private const float Catch = 50;

    /// <summary>
    /// How far before the camera it thins out, so that it doesn't fill the picture as one flies on through it, and its lightning before
    /// that.
    /// </summary>
    private const float Gone = 42, Thin = 92, LightningThin = 230;

    private ChangeShaderCollider cs = null!;
    private bool visible;
    private SceneObject TheCamera = null!;

    /// <summary>In thousandths of the path.</summary>
    private int Progression;
    private Quaternion TheQ;
    private SceneObject disc = null!;
    private Renderer lightning = null!;
    private Light light = null!;
    private Material MM = null!;
    private Color Original;
    private float DelayBeforeLight;
    private float ForceLight;
    private bool Used;

    /// <summary>The robot is in front of it and will pass through its middle.</summary>
    private bool IsGood;

    public float ZClippingFar = 10000;

    /// <summary>Nearer than this to the camera it may go, once the robot has passed.</summary>
    public float ZClippingNear;
    public float ZDistanceFade = 1000;

    private static SeededRandom Dice => SeededRandom.Shared;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "stargate");
        TheCamera = GameController.TheCamera;
        disc = GameController.GetChild(Object, "GateLightening")
            ?? throw new InvalidOperationException($"{Object.Name} has no part \"GateLightening\".");
        light = Object.GetComponentInChildren<Light>() ?? throw new InvalidOperationException($"{Object.Name} has no light.");
        light.Enabled = false;
        lightning = disc.GetComponent<Renderer>()!;
        MM = lightning.Material;
        Original = MM.Color;
    }

    /// <param name="percentage">A fraction of the path.</param>
    public void Init(float percentage)
    {
        cs.ResetGlobalVar();
        Progression = (int)(percentage * 1000);
        var place = default(MovementPathData);
        var paths = GameController.pathManager!;
        paths.CalculatePathPlaneAtPathPercentage(ref place, percentage, 0);
        ref readonly var plane = ref place.pathPlane;
        var p = plane.planeCenter + new Vector3((Dice.Next() - 0.5f) * plane.radiusX, (Dice.Next() - 0.5f) * plane.radiusY, 0);
        var relXY = Vector4.Zero;
        paths.CollidePathInfo(place, ref p, ref relXY, 0.7f);
        if (GameController.TheTerrainScript is { } terrain) p.Y = MathF.Max(p.Y, terrain.GetBaseY(p) + 150);
        TheQ = plane.localToWorldRotation;
        Object.SetPose(p, TheQ);
        light.Enabled = false;
        DelayBeforeLight = 1;
        ForceLight = 0;
        Used = false;
        IsGood = false;
        cs.SetVisible(false);
        visible = false;
    }

    protected override void Step()
    {
        float dz = TheCamera.InverseTransformPoint(Object.Position).Z;
        if (dz < ZClippingNear)
        {
            if (Progression < GameController.Heros_Progression) Object.SetActiveWithChildren(false);
            return;
        }
        if (dz > ZClippingFar)
        {
            if (visible)
            {
                cs.ActiveNoneCollider();
                cs.SetVisible(false);
                visible = false;
            }
            return;
        }
        if (!visible)
        {
            visible = true;
            cs.ActiveNormalCollider();
            cs.SetVisible(true);
        }
        float near = MathF.Min((ZClippingFar - dz) / ZDistanceFade, MathF.Max(0, (dz - Gone) / (Thin - Gone)));
        if (near < 1) cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, near), true);
        else cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        Flash(near >= 1, Math.Clamp((dz - Thin) / (LightningThin - Thin), 0, 1));
        if (!Used && !GameController.TheHeroScript!.OnGround) CheckBoost();
    }

    private void Flash(bool isNear, float share)
    {
        float dt = GameController.DeltaTimeFloat;
        DelayBeforeLight -= dt;
        if (DelayBeforeLight < 0 && isNear)
        {
            ForceLight = 4;
            DelayBeforeLight = Dice.Next();
        }
        if (ForceLight > 0)
        {
            disc.LocalRotation = Maths.Euler(0, (GameController.VblCounter_Display & 1) != 0 ? 180 : 0, 360 * Dice.Next());
            light.Enabled = true;
            ForceLight -= 12 * dt;
            if (ForceLight < 0)
            {
                ForceLight = 0;
                light.Enabled = false;
            }
        }
        float force = ForceLight * share;
        // A ring that thins out or comes into view is drawn without this material's own colour.
        lightning.Enabled = force > 0;
        MM.Color = new Color(Original.R * force, Original.G * force, Original.B * force, Original.A * force);
    }

    private void CheckBoost()
    {
        var r = Object.InverseTransformDirection(Object.Position - GameController.TheHeros!.Position);
        if (r.Z is >= 0 and < 1000)
        {
            IsGood = MathF.Abs(r.X) < Catch && MathF.Abs(r.Y) < Catch;
        }
        else if (IsGood)
        {
            Used = true;
            // It lies behind by now and only speeds up: drawn on, the robot would leap ahead in a single step.
            GameController.TheHeroScript!.Active_Booster(Object.Position, TheQ, Progression / 1000f);
        }
    }
}
