using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A pole from which a curtain of light hangs, from the moment it comes into view.</summary>
public sealed class L5LightPoleScript : LevelActor
{
    /// <summary>Where the light goes and where its ray hangs from, in the pole's own frame.</summary>
    public Vector3 OffsetLight, OffsetRay;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "lightpole", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);
        if (AppearWithFade) cs.SetVisible(false);
        alpha = AppearWithFade ? 0 : 1;
    }

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        TakeTurns();
    }

    protected override void Step()
    {
        if (IsOthersTurn) return;
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (!AppearWithFade || !FadeIn(hasColliders: false) || GameController.FromDynamic(GameController.IndexRaylight, 8) is not { } ray)
            return;
        ray.GetComponent<RaylightScript>()!.Init(
            Object.TransformPoint(OffsetRay), Object.TransformPoint(OffsetLight), 400, Object.Rotation,
            (int)(Record.endingPercentage * 1000),
            40, 100, 250, new Color(0.8f, 1, 1), new Color(0.8f, 1, 1), new Color(0, 0, 0.4f), 8, true);
        ray.SetActiveWithChildren(true);
    }
}
