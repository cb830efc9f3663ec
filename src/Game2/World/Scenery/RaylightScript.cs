using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A curtain of light that hangs in the air, with a lamp of its own.</summary>
public sealed class RaylightScript : Component
{
    private const int CAMERA_3D_LAYER_MASK = GameController.LAYER.SPRITE3D;

    /// <summary>Vertices a side.</summary>
    private const int Side = 4;

    private int ProgressionEnd = 1000;
    private Light l = null!;
    private Material localmat = null!;
    private DynamicMesh Grid = null!;
    private Vector3 ThePos;

    /// <summary>Once as it hangs, once turned round; seen from both sides they look alike, so the first is drawn.</summary>
    private readonly Quaternion[] TheQ = new Quaternion[2];

    /// <summary>How far it has brightened.</summary>
    private float rayl;

    public Material mat = null!;

    protected override void Awake()
    {
        l = Object.GetComponentInChildren<Light>() ?? throw new InvalidOperationException($"{Object.Name} has no light.");
        localmat = mat.Copy();
        Grid = new DynamicMesh(Side * Side, GridIndices(Side));
    }

    /// <param name="poslight">Of the lamp.</param>
    /// <param name="end">Thousandths of the path behind which it goes out.</param>
    /// <param name="zoomx1">Half its width at the top.</param>
    /// <param name="zoomx2">And at its foot.</param>
    /// <param name="zoomy">How far it hangs down.</param>
    public void Init(
        Vector3 p, Vector3 poslight, float range, Quaternion q, int end, float zoomx1, float zoomx2, float zoomy, Color lightc, Color chaut,
        Color cbas, int intensity, bool flip)
    {
        ProgressionEnd = end;
        Object.Position = p;
        ThePos = p;
        TheQ[0] = q;
        TheQ[1] = flip ? q * Maths.Euler(0, 180, 0) : q;
        l.Color = lightc;
        l.Range = range;
        l.Intensity = intensity;
        l.Object.Position = poslight;
        MakeMesh(ref Grid, Side, zoomx1, zoomx2, -zoomy, chaut, cbas);
        rayl = 0;
        localmat.Color = Color.Black;
    }

    public void MakeMesh(ref DynamicMesh m, int NbVertex, float txhaut, float txbas, float ty, Color colorhaut, Color colorbas)
    {
        for (int i = 0; i < NbVertex; i++)
        {
            float t = i / (NbVertex - 1f), half = txhaut + (txbas - txhaut) * t;
            var color = new Color32(new Color(
                colorhaut.R + (colorbas.R - colorhaut.R) * t, colorhaut.G + (colorbas.G - colorhaut.G) * t,
                colorhaut.B + (colorbas.B - colorhaut.B) * t, colorhaut.A + (colorbas.A - colorhaut.A) * t));
            for (int j = 0; j < NbVertex; j++)
            {
                float s = j / (NbVertex - 1f);
                int at = i * NbVertex + j;
                m.Positions[at] = new Vector3(2 * half * s - half, t * ty, 0);
                m.Uvs[at] = new Vector2(s, 1 - t);
                m.Colors[at] = color;
            }
        }
        m.Bounds = new Bounds(new Vector3(0, ty / 2, 0), new Vector3(MathF.Max(txhaut, txbas), MathF.Abs(ty) / 2, 1));
        m.Changed();
    }

    protected override void Step()
    {
        if (ProgressionEnd < GameController.Heros_Progression)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (rayl < 1)
        {
            rayl = MathF.Min(rayl + GameController.DeltaTimeFloat, 1);
            // As strong as its lamp: dust shows little of a weak one.
            float light = rayl * l.Intensity / 3;
            localmat.Color = new Color(light, light, light);
        }
        var place = Matrix4x4.CreateFromQuaternion(TheQ[0]);
        place.Translation = ThePos;
        Graphics.DrawMesh(Grid, place, localmat, CAMERA_3D_LAYER_MASK);
    }

    private static int[] GridIndices(int side)
    {
        var indices = new List<int>();
        for (int row = 0; row < side - 1; row++)
        {
            for (int column = 0; column < side - 1; column++)
            {
                int b = row * side + column;
                indices.AddRange([b, b + 1, b + side, b + side, b + 1, b + side + 1]);
            }
        }
        return [.. indices];
    }
}
