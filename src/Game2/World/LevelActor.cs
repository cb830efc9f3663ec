using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>
/// Whatever stands on a level by a record of its table. The level makes all of them beforehand, switches each on when the
/// robot comes near and calls <see cref="Init"/>; from then on it runs by itself until the robot has passed. Here is what
/// they share; each goes through it in its own order.
/// </summary>
public abstract class LevelActor : Component, IActor
{
    /// <summary>So near, ahead and aside, things begin to be seen.</summary>
    private const float SightAhead = 12000;
    private const float SightAside = 6000;

    /// <summary>Where it is touched it is a ball of this size, just below what is drawn there.</summary>
    private const float Roundness = 12;

    /// <summary>Robots and fighters are broader than their own balls: they stop so far before it.</summary>
    private const float Skin = 8;

    /// <summary>Frames after which a flyer is caught in one of its corners.</summary>
    private const int Caught = 30;

    /// <summary>Those who are told of a touch read it at once.</summary>
    private static readonly float[] CollisionData = new float[5];

    protected ChangeShaderCollider cs = null!;

    /// <summary>All that is drawn of it, where its colliders only say that somebody is near.</summary>
    private readonly List<MeshRenderer> shapes = [];

    /// <summary>The last collider that was told of a touch, and in which frame: several of this thing's own touch it at once.</summary>
    private Collider? told;
    private int toldAt;

    /// <summary>Frames that somebody has touched it without a break.</summary>
    private int pressed;

    /// <summary>Row of its record.</summary>
    protected int index;

    /// <summary>Of the ball that it is to whoever runs into it.</summary>
    protected float Radius = 1;
    protected Vector3 Center;

    /// <summary>Which frames it leaves out, where it works in every other one only.</summary>
    protected int Optim;

    /// <summary>How far it has faded in; 0 while it waits to be seen.</summary>
    protected float alpha;

    /// <summary>How far a blow has lifted it; below 0 it must be put back.</summary>
    protected float ChocY;
    protected float OriginalY;

    /// <summary>It comes into view by and by, and can be touched only then.</summary>
    public bool AppearWithFade;

    protected static SeededRandom Dice => SeededRandom.Shared;

    protected static float DeltaTime => GameController.DeltaTimeFloat;

    protected static HeroScript Hero => GameController.TheHeroScript!;

    protected TaggedObjectInfo Record => GameController.CurrentStaticAndDynamic![index];

    /// <summary>The robot has left the stretch on which this is of use.</summary>
    protected bool IsPassed => Record.endingPercentage * 1000 < GameController.Heros_Progression;

    /// <summary>This frame belongs to the others.</summary>
    protected bool IsOthersTurn => (GameController.VblCounter_Display & 1) == Optim;

    /// <summary>The level calls it right after it has switched the object on.</summary>
    /// <param name="idx">Row of its record.</param>
    /// <param name="deb">What it bursts into, or -1.</param>
    public abstract void Init(int idx, int deb);

    /// <summary>Aside, above and ahead of the camera.</summary>
    protected static Vector3 InCamera(Vector3 place)
    {
        var camera = GameController.TheCamera;
        return Vector3.Transform(place - camera.Position, Quaternion.Conjugate(camera.Rotation));
    }

    protected static bool IsInSight(Vector3 place)
    {
        var seen = InCamera(place);
        return seen.Z < SightAhead && MathF.Abs(seen.X) < SightAside;
    }

    protected static float GroundAt(in Vector3 place) => GameController.TheTerrainScript?.GetBaseY(place) ?? place.Y;

    // ---------- making and waking ----------

    protected void Build(string id, ShaderType plain = ShaderType.LITEDDIFFUSE)
    {
        cs = new ChangeShaderCollider(Object, id, 0, plain);
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, Center) = (ball.Radius, ball.Center);
        TakeShapes();
        if (AppearWithFade) Hide();
        else alpha = 1;
    }

    protected void Hide()
    {
        cs.SetVisible(false);
        cs.ActiveNoneCollider();
        alpha = 0;
    }

    protected void Show()
    {
        cs.SetVisible(true);
        cs.ActiveNormalCollider();
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        alpha = 1;
    }

    protected void Wake(int idx)
    {
        cs.ResetGlobalVar();
        index = idx;
    }

    protected void TakeTurns() => Optim = GameController.MultiOptimCpt++ & 1;

    protected void ScaleRadius()
    {
        var scale = Object.LocalScale;
        Radius *= MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
    }

    /// <summary>Its place on the path, in thousandths.</summary>
    protected int FindProgression(ref MovementPathData pathData, Vector3 place)
    {
        var paths = GameController.pathManager!;
        pathData = default;
        paths.CalculatePathPlaneAtPathPercentage(ref pathData, Record.startingPercentage, 0);
        paths.UpdatePathData(ref pathData, place);
        return (int)(pathData.pathPlane.percentage * 1000);
    }

    // ---------- coming into view ----------

    /// <summary>One step of it; it ends <see cref="AppearWithFade"/>.</summary>
    /// <returns>Whether it has begun in this step.</returns>
    protected bool FadeIn(bool hasColliders = true)
    {
        if (alpha == 0)
        {
            if (!IsInSight(Object.Position)) return false;
            cs.SetVisible(true);
            alpha = 0.01f;
            cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, alpha), true);
            return true;
        }
        alpha += 2 * GameController.DeltaTimeFloatReal;
        if (alpha < 1)
        {
            cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, alpha), true);
            return false;
        }
        cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        alpha = 1;
        AppearWithFade = false;
        if (hasColliders) cs.ActiveNormalCollider();
        return false;
    }

    // ---------- touching ----------

    /// <summary>Notes what can be run into. What has one ball is that ball: barrels, heads of turrets.</summary>
    protected void TakeShapes()
    {
        var bodies = new List<Collider>();
        Object.GetComponentsInChildren(bodies);
        if (bodies is [SphereCollider]) return;
        Object.GetComponentsInChildren(shapes);
        // Measured now, not in the middle of play.
        foreach (var shape in shapes) MeshSurface.Of(shape.Mesh.Data);
    }

    /// <summary>Whoever is in one of its colliders touches it only where something is drawn.</summary>
    /// <param name="place">Where on its surface.</param>
    /// <param name="outward">From there to him; out of it if he is already inside.</param>
    private bool IsTouched(Collider other, out Vector3 place, out Vector3 outward)
    {
        place = outward = default;
        if (told == other && toldAt == GameController.VblCounter_Display) return false;
        (told, toldAt) = (other, GameController.VblCounter_Display);
        var middle = other.WorldCenter;
        float reach = Skin + (other is SphereCollider ball ? ball.WorldRadius : other.WorldBounds.Extents.Length());
        bool isTouched = false;
        foreach (var shape in shapes)
        {
            if (shape.Enabled && shape.WorldBounds.DistanceTo(middle) < reach)
                isTouched |= MeshSurface.Of(shape.Mesh.Data)
                    .FindNearest(shape.Object.LocalToWorld, middle, ref reach, ref place, ref outward);
        }
        pressed = !isTouched ? 0 : pressed + 1;
        var away = Maths.NormalizeOrZero(middle - place);
        // At an edge he may be behind one of its two faces and still outside.
        if (Vector3.Dot(away, outward) > -0.7f) outward = away;
        return isTouched;
    }

    /// <summary>
    /// A robot that flies straight into it would hang before it: it slides off toward the middle of the way, where nothing stands, and
    /// out of its corners, too.
    /// </summary>
    private Vector3 Past(HeroScript flyer, Vector3 outward)
    {
        ref readonly var way = ref flyer.pathData.pathPlane;
        var off = Vector3.Transform(way.planeCenter - flyer.Object.Position, way.worldToLocalRotation);
        float against = -Vector3.Transform(outward, way.worldToLocalRotation).Z;
        if (against <= 0 && pressed < Caught) return outward;
        var aside = Vector3.Transform(Maths.NormalizeOrZero(off with { Z = 0 }), way.localToWorldRotation);
        return pressed < Caught ? Vector3.Normalize(outward + against * aside) : aside;
    }

    /// <summary>Tells whoever runs into it that it is solid and round.</summary>
    protected void TellBall(Collider other)
    {
        var middle = Object.TransformPoint(Center);
        float radius = Radius;
        if (shapes.Count > 0)
        {
            if (!IsTouched(other, out var place, out var outward)) return;
            if (Hero is { OnGround: false } flyer && other.Object.Layer == GameController.LAYER.HEROS) outward = Past(flyer, outward);
            middle = place - outward * Roundness;
            radius = Roundness + Skin;
        }
        (CollisionData[0], CollisionData[1], CollisionData[2], CollisionData[3], CollisionData[4]) = (middle.X, middle.Y, middle.Z, radius, 0);
        Messages.LevelOBJCollision(other.Object, CollisionData);
    }

    /// <summary>Tells whoever runs into it that there is no way on.</summary>
    /// <param name="height">Of its middle.</param>
    protected void TellBlock(Collider other, float height)
    {
        if (shapes.Count == 0 || IsTouched(other, out _, out _)) Messages.FrontOBJCollisionProcess(other.Object, height);
    }

    /// <summary>A blow lifts it, and it sinks back.</summary>
    protected void Shake()
    {
        if (ChocY == 0) return;
        var p = Object.Position;
        if (ChocY < 0)
        {
            Object.Position = p with { Y = OriginalY };
            ChocY = 0;
            return;
        }
        Object.Position = p with { Y = OriginalY + ChocY };
        ChocY = Maths.Ease(ChocY, 0, 8 * DeltaTime);
        if (ChocY < 0.1f) ChocY = -1;
    }

    // ---------- marks around it ----------

    /// <summary>A puff somewhere near its middle.</summary>
    protected static void Smoke(Vector3 place, float scale, Vector3 drift = default)
    {
        var off = Dice.InDisc() * 5;
        GameController.myStructManager.insert_smoke(place + new Vector3(off.X, 0, off.Y), scale, drift, 30, EffectList.Darkening);
    }
}
