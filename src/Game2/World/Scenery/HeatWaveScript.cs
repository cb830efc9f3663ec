using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Hot air that bends what is seen through it. Nothing starts one.</summary>
public sealed class HeatWaveScript : Component
{
    private const int DoesNotFace = 2;
    private const int RidesAlong = 4;

    private float Scale1, Scale2;

    /// <summary>The part of its life that is over.</summary>
    private float Cpt;
    private Material RTmat = null!;
    private float Speed;
    private Vector3 Slide;
    private int TheType;
    private Vector3 Offset;

    protected override void Awake() => RTmat = Object.GetComponent<Renderer>()?.Material ?? new Material(Shader.SpriteAlpha);

    /// <param name="s1">Size at the start, and <paramref name="s2"/> at the end.</param>
    /// <param name="t">Bits: 2 it keeps its rotation, 4 it rides with the camera.</param>
    /// <param name="sp">Parts of its life in a second.</param>
    public void Init(Vector3 pos, Quaternion q, float s1, float s2, int t, float sp, Vector3 sli)
    {
        Object.SetPose(pos, q);
        (Scale1, Scale2, Cpt, TheType, Speed) = (s1, s2, 0, t, sp);
        Slide = sli with { Y = 0 };
        if ((t & RidesAlong) != 0) Offset = pos - GameController.TheCamera.Position;
        GameController.TheGetRenderTextureScript.Init(true);
        RTmat.MainTexture = GameController.TheGetRenderTextureScript.MyRenderTexture;
        Object.Layer = GameController.LAYER.WATER;
    }

    protected override void Step()
    {
        var camera = GameController.TheCamera;
        Object.Position = (TheType & RidesAlong) != 0 ? camera.Position + Offset : Object.Position + Slide;
        Slide = Maths.Ease(Slide, Vector3.Zero, Cpt);
        GameController.TheGetRenderTextureScript.NeedRendexTextureCpt = 4;
        Cpt += GameController.DeltaTimeFloat * Speed;
        if (Cpt > 1)
        {
            Object.SetActive(false);
            return;
        }
        RTmat.Set("_BumpAmt", (1 - Cpt) * 100);
        Object.LocalScale = new Vector3(Scale1 + MathF.Max(Cpt, 0) * (Scale2 - Scale1));
        if ((TheType & DoesNotFace) == 0) Object.Rotation = Maths.LookRotation(camera.Position - Object.Position, camera.Up);
    }
}
