using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A shaft of light that stands in a level: a fan that fades in as the robot comes near, and a lamp.</summary>
public sealed class Tvk1RaylightScript : Component
{
    /// <summary>The layer that the 3D cameras draw it on.</summary>
    public const int CAMERA_3D_LAYER_MASK = 9;

    private const int Side = 4;
    private const float SeenAhead = 1000;

    private readonly Quaternion[] TheQ = new Quaternion[2];
    private Light l = null!;
    private Material localmat = null!;
    private Vector3 ThePos;
    private float rayl;
    private float copyRange;

    public required Material mat;

    public DynamicMesh Grid { get; } = new(Side * Side, new int[(Side - 1) * (Side - 1) * 6]);

    /// <param name="zoomx1">Half the fan's width at its top.</param>
    /// <param name="zoomx2">Half its width at the bottom, <paramref name="zoomy"/> below.</param>
    /// <param name="flip">Turns the fan round in every other frame, so that it is seen from both sides.</param>
    public void Init(
        Vector3 p, Vector3 poslight, float range, Quaternion q, float zoomx1, float zoomx2, float zoomy, Color lightc, Color chaut,
        Color cbas, int intensity, bool flip)
    {
        Object.Position = p;
        ThePos = p;
        TheQ[0] = q;
        TheQ[1] = flip ? Maths.Euler(0, 180, 0) * q : q;
        l.Color = lightc;
        l.Range = range;
        copyRange = range;
        l.Object.Position = poslight;
        l.Intensity = intensity;
        MakeMesh(Grid, Side, zoomx1, zoomx2, -zoomy, chaut, cbas);
        rayl = 0;
        localmat.Color = Color.Black;
    }

    /// <summary>Fills a mesh of NbVertex × NbVertex vertices: a trapezoid that hangs from its top edge.</summary>
    public static void MakeMesh(DynamicMesh m, int NbVertex, float txhaut, float txbas, float ty, Color colorhaut, Color colorbas)
    {
        int index = 0;
        for (int i = 0; i < NbVertex; i++)
        {
            float t = i / (float)(NbVertex - 1);
            float w = txhaut + (txbas - txhaut) * t;
            for (int j = 0; j < NbVertex; j++)
            {
                float s = j / (float)(NbVertex - 1);
                int k = i * NbVertex + j;
                m.Positions[k] = new Vector3(2 * w * s - w, t * ty, 0);
                m.Uvs[k] = new Vector2(s, 1 - t);
                m.Colors[k] = new Color32(Color.Lerp(colorhaut, colorbas, t));
                if (i == NbVertex - 1 || j == NbVertex - 1) continue;
                m.Indices[index++] = k;
                m.Indices[index++] = k + 1;
                m.Indices[index++] = k + NbVertex;
                m.Indices[index++] = k + NbVertex;
                m.Indices[index++] = k + 1;
                m.Indices[index++] = k + NbVertex + 1;
            }
        }
        float widest = MathF.Max(txhaut, txbas);
        m.Bounds = Bounds.FromMinMax(new Vector3(-widest, MathF.Min(ty, 0), 0), new Vector3(widest, MathF.Max(ty, 0), 0));
        m.Changed();
    }

    protected override void Awake()
    {
        l = Object.GetComponentInChildren<Light>()!;
        localmat = mat.Copy();
    }

    protected override void Step()
    {
        float ahead = ThePos.Z - GV.The_Heros.ox.Position.Z;
        if (ahead < -copyRange)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (ahead >= SeenAhead) return;
        if (rayl < 1) rayl = MathF.Min(rayl + Tarvik1GameController.DeltaTimeFloat, 1);
        // Weak machines see only its lamp, as with all shafts.
        if (!RenderSettings.IsFullLook) return;
        // It belongs to the course, and darkens with it.
        localmat.Color = new Color(rayl, rayl, rayl) * (GV.Current_Master_Track_RGB with { A = 1 });
        var pose = Matrix4x4.CreateFromQuaternion(TheQ[Tarvik1GameController.VblCounter_Display & 1]);
        pose.Translation = ThePos;
        Graphics.DrawMesh(Grid, pose, localmat, CAMERA_3D_LAYER_MASK);
    }
}
