using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A tunnel of equal sections behind a start piece, there while the robot is on its stretch of the path.</summary>
public sealed class TunnelScript : Component
{
    private Material RepeatMaterialDark = null!;
    private int CAMERA_3D_LAYER_MASK = GameController.LAYER.LEVEL_OBJNoLight;

    public Material StartMaterial = null!;
    public Material RepeatMaterial = null!;
    public Mesh StartTunnel = null!;
    public Mesh RepeatTunnel = null!;

    /// <summary>To the first section, and from one to the next.</summary>
    public float ZStepStart = 100, ZStepBloc = 100;
    public int Repetition = 4;

    /// <summary>In thousandths of the path, both included.</summary>
    public int ProgressionStart, ProgressionEnd = 1000;

    /// <summary>Lamps reach the start piece, and the sections.</summary>
    public bool LightMode, LightModeRepeat;

    protected override void Awake()
    {
        RepeatMaterialDark = DarkCopy(RepeatMaterial);
        if (LightMode) CAMERA_3D_LAYER_MASK = GameController.LAYER.LEVEL_OBJ;
    }

    /// <summary>For the moments in which the level's lights are out.</summary>
    internal static Material DarkCopy(Material lit)
    {
        var dark = lit.Copy();
        dark.Shader = GameController.GCO.DiffuseColor_shader;
        dark.Color = new Color(0.3f, 0.3f, 0.3f);
        return dark;
    }

    internal static bool IsDark => GameController.ModeClignoteLight && !GameController.StatusClignoteLight;

    protected override void Step()
    {
        if (GameController.Heros_Progression < ProgressionStart || GameController.Heros_Progression > ProgressionEnd) return;
        var p = Object.Position;
        var r = Object.Rotation;
        var pose = Matrix4x4.CreateFromQuaternion(r);
        pose.Translation = p;
        Graphics.DrawMesh(StartTunnel, pose, StartMaterial, CAMERA_3D_LAYER_MASK);
        var start = p + Vector3.Transform(new Vector3(0, 0, ZStepStart), r);
        var step = Vector3.Transform(new Vector3(0, 0, ZStepBloc), r);
        var material = IsDark ? RepeatMaterialDark : RepeatMaterial;
        for (int i = 0; i < Repetition; i++)
        {
            pose.Translation = start + i * step;
            Graphics.DrawMesh(
                RepeatTunnel, pose, material, LightModeRepeat ? GameController.LAYER.LEVEL_OBJ : GameController.LAYER.LEVEL_OBJNoLight);
        }
    }
}
