using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Two leaves that part before a robot in flight. Whoever walks, or fights a boss, finds them shut.</summary>
public sealed class DoorTunnelScript : Component
{
    private int CAMERA_3D_LAYER_MASK = GameController.LAYER.LEVEL_OBJNoLight;

    /// <summary>The ball that bars the way.</summary>
    private SceneObject? VC;
    private VirtualCollisionScript? VCs;
    private Material RepeatMaterialDark = null!;

    /// <summary>Seconds for which it still bars it.</summary>
    private float NeedActiveCollision;

    public Material DoorMaterial = null!;
    public Mesh DoorLeft = null!;
    public Mesh DoorRight = null!;

    /// <summary>In thousandths of the path: where the door is there, and from where on it opens.</summary>
    public int ProgressionStart, ProgressionEnd = 1000, ActivationStart = 1000;

    /// <summary>How far each leaf slides, and units a second.</summary>
    public float MaxOuverture = 100, Speed = 1;

    /// <summary>How far the leaves have slid.</summary>
    public float State;
    public bool LightMode;

    protected override void Awake()
    {
        RepeatMaterialDark = TunnelScript.DarkCopy(DoorMaterial);
        if (LightMode) CAMERA_3D_LAYER_MASK = GameController.LAYER.LEVEL_OBJ;
    }

    protected override void Step()
    {
        if (GameController.Heros_Progression < ProgressionStart || GameController.Heros_Progression > ProgressionEnd)
        {
            Release();
            return;
        }
        var p = Object.Position;
        var r = Object.Rotation;
        float t = GameController.DeltaTimeFloat;
        var hero = GameController.TheHeroScript!;
        if (!hero.OnGround && State > 0)
        {
            if (State < MaxOuverture) State += t * Speed;
        }
        else
        {
            NeedActiveCollision = 1;
            if (!hero.OnGround && GameController.Heros_Progression > ActivationStart)
            {
                State = 0.01f;
                GameController.PlayExtra3D(p, GameController.GCO.SOUND_door, 1, 1);
            }
        }
        bool isShut = hero.OnGround || hero.ModeBoss;
        if (isShut) NeedActiveCollision = 1;
        var aside = isShut ? Vector3.Zero : Vector3.Transform(new Vector3(State, 0, 0), r);
        var pose = Matrix4x4.CreateFromQuaternion(r);
        var material = TunnelScript.IsDark ? RepeatMaterialDark : DoorMaterial;
        pose.Translation = p - aside;
        Graphics.DrawMesh(DoorLeft, pose, material, CAMERA_3D_LAYER_MASK);
        pose.Translation = p + aside;
        Graphics.DrawMesh(DoorRight, pose, material, CAMERA_3D_LAYER_MASK);

        NeedActiveCollision = MathF.Max(NeedActiveCollision - t, 0);
        if (NeedActiveCollision == 0)
        {
            Release();
            return;
        }
        if (VCs == null && GameController.GetVirtualCollisionFromPool() is { } free)
        {
            VC = free;
            VCs = free.GetComponent<VirtualCollisionScript>()!;
            free.SetActiveWithChildren(true);
            VCs.Init(GameController.LAYERMASK.LEVEL_OBJ, p, 200, 0, 0, -1, -1, 1);
        }
        VCs?.Run(p, 300, true);
    }

    private void Release()
    {
        if (VC == null) return;
        VCs!.Stop();
        VC.SetActiveWithChildren(false);
        VC = null;
        VCs = null;
    }
}
