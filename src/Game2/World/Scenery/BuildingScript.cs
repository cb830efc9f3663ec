/*
 * Runs a building from its first sighting until it is passed. Init makes it transparent and waits;
 * on its turns, Step watches for it to come into sight, then raises alpha and picks collider and
 * shader by the depth in front of the camera. Colliders and rotation share one limit, the original
 * materials have another, farther one.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A house. It fades in from afar, wears plain materials until one is near, and can be run into only there.</summary>
public sealed class BuildingScript : LevelActor
{
    private const float Touchable = 4000;
    private const float Near = 8000;

    /// <summary>It has not been in sight yet.</summary>
    private bool FirstTime;
    private float YCOL;

    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 AutoRotate;
    public bool IsRotating;

    protected override void Awake()
    {
        Build("building");
        // Taken once, before hiding: the middle of the collider's bounds, or the object's own
        // height if it has no collider. TellBlock gets it with each contact.
        YCOL = Object.GetComponent<Collider>()?.WorldBounds.Center.Y ?? Object.Position.Y;
        Hide();
    }

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        TakeTurns();
        FirstTime = true;
        alpha = 0;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBlock(other, YCOL);

    protected override void Step()
    {
        if (IsOthersTurn) return;
        // Stands before the sight test, so that a building that never came into sight is put away
        // too.
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        var p = Object.Position;
        if (FirstTime)
        {
            if (!IsInSight(p)) return;
            FirstTime = false;
            cs.SetVisible(true);
            alpha = 0;
        }
        float depth = InCamera(p).Z;
        if (depth > Touchable)
        {
            cs.ActiveNoneCollider();
        }
        else
        {
            cs.ActiveNormalCollider();
            if (IsRotating) Object.Turn(AutoRotate.X * DeltaTime, AutoRotate.Y * DeltaTime, AutoRotate.Z * DeltaTime);
        }
        alpha += 2 * GameController.DeltaTimeFloatReal;
        // The fade goes before the choice by depth, so even a near building blends until alpha
        // reaches 1. After that, a depth of 9000 gets the plain shader and 8000 the original one.
        if (alpha < 1) cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, alpha), true);
        else cs.SetShader(depth > Near ? ShaderType.LITEDDIFFUSE : ShaderType.ORIGINAL, Color.White, false);
    }
}
