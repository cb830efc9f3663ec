using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A glowing ball that is lobbed at the robot, whoever throws it: it falls, is drawn gently towards its aim, leaves a tail
/// of fire, burns the robot when it touches it, and can be shot down.
/// </summary>
public abstract class LobbedBall : Component, IActor
{
    private const float Gravity = 512;

    /// <summary>Part of the way to its aim that it is drawn a second.</summary>
    private const float Pull = 0.2f;

    /// <summary>Radians a second.</summary>
    private const float Spin = 5;

    private const int TailSprite = 3;

    /// <summary>What each light of the tail covers of the picture at most in the plain look.</summary>
    private const float LargestGlow = 0.06f;

    /// <summary>Damage of its touch; it always burns, too.</summary>
    public int Force = 20;

    protected ChangeShaderCollider cs = null!;
    protected Vector3 ThePos;
    protected Vector3 Speed;
    protected float OriginalScale = 1;
    private readonly Vector3[] TheQueue = new Vector3[16];
    private int IndexQueue;
    private Vector3 RotAxis;

    /// <summary>1 once it has touched the robot or was shot.</summary>
    private int CurrentDamage;
    private int Optim;
    private float BaseY;

    /// <summary>What it is drawn to, in the robot's frame.</summary>
    protected abstract Vector3 PullTo { get; }

    protected abstract Color TailColor { get; }

    /// <summary>The body goes; its sound and its fire are there already.</summary>
    protected abstract void Burst();

    protected override void Awake() =>
        cs = new ChangeShaderCollider(Object, "lavaball", 0, ChangeShaderCollider.ShaderType.DIFFUSECOLORADD);

    /// <param name="aim">In the robot's frame.</param>
    /// <param name="slowest">Units a second upwards, for the nearest throws.</param>
    /// <param name="ahead">Part of the way that it flies level in a second.</param>
    protected void Throw(Vector3 pos, float scale, Vector3 aim, float slowest, float ahead)
    {
        cs.ResetGlobalVar();
        OriginalScale = scale;
        Object.LocalScale = new Vector3(scale);
        Object.SetPose(pos, Quaternion.Identity);
        ThePos = pos;
        var way = GameController.TheHeros!.TransformPoint(aim) - pos;
        float up = Math.Clamp(way.Length() / 2, slowest, slowest + 200);
        Speed = new Vector3(way.X * ahead, SeededRandom.Shared.Range(up, up + 100), way.Z * ahead);
        CurrentDamage = 0;
        cs.ActiveNormalCollider();
        cs.SetVisible(true);
        RotAxis = SeededRandom.Shared.OnSphere();
        Array.Fill(TheQueue, pos);
        IndexQueue = 0;
        Optim = GameController.MultiOptimCpt++ & 1;
        GameController.Heros_stat_nmi_total++;
        BaseY = GameController.TheTerrainScript?.GetBaseY(pos) ?? float.MinValue;
    }

    public void ApplyDamage(ColInfo data)
    {
        if (CurrentDamage > 0) return;
        GameController.Check_Shoot_Accuracy();
        CurrentDamage = 1;
        GameController.Add_Score(80);
        GameController.Heros_stat_nmi_destroyed++;
    }

    protected override void Step()
    {
        bool isOver = CurrentDamage > 0;
        if (isOver) ExploseMe(ground: false);
        else isOver = Fly(GameController.DeltaTimeFloat);
        if (isOver || GameController.KillBonus || GameController.Heros_Energy == 0) Object.SetActiveWithChildren(false);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Layer != GameController.LAYER.HEROS) return;
        Messages.ApplyDamage(other.Object, new ColInfo(Force | HitForce.Flames, Object.Position, other.Object));
        CurrentDamage = 1;
    }

    /// <returns>Whether it has landed.</returns>
    private bool Fly(float dt)
    {
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        Object.Rotation = Quaternion.Normalize(Maths.AngleAxis(Spin * dt * Maths.RadiansToDegrees, RotAxis) * Object.Rotation);
        ThePos += Speed * dt;
        Speed.Y -= Gravity * dt;
        ThePos += (GameController.TheHeros!.TransformPoint(PullTo) - ThePos) * Math.Clamp(Pull * dt, 0, 1);
        IndexQueue = (IndexQueue + 1) & 15;
        TheQueue[IndexQueue] = ThePos;
        bool lands = false;
        if (Speed.Y < 0)
        {
            if (GameController.TheTerrainScript is { } terrain && Optim == (GameController.VblCounter_Display & 1))
                BaseY = terrain.GetBaseY(ThePos);
            lands = ThePos.Y <= BaseY;
        }
        if (lands)
        {
            ThePos.Y = BaseY;
            ExploseMe(ground: true);
        }
        Object.Position = ThePos;
        DrawTail();
        return lands;
    }

    private void DrawTail()
    {
        var sprites = GameController.SpriteEffect!;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        float scale = 1.5f * OriginalScale, light = 1, turn = 20 * IndexQueue;
        for (int i = 0; i < TheQueue.Length; i++)
        {
            var place = TheQueue[(IndexQueue - i) & 15];
            // One that flies past the camera would fill the picture.
            float size = sprites.AtMostWhenPlain(LargestGlow, place, scale, TailSprite);
            sprites.Insert3DSprite(place, size, (TailColor * light) with { A = 1 }, turn, TailSprite);
            scale *= 0.8f;
            light *= 0.8f;
            turn += 22.5f;
        }
    }

    public void ExploseMe(bool ground)
    {
        if (ground) GameController.myStructManager.insert_explosion2(ThePos, 0.6f * OriginalScale);
        Blast.Sound(ThePos);
        Blast.Shake(ThePos);
        Burst();
    }
}
