/*
 * Builds a flat grid of water in Awake and draws that one mesh at the object's current pose in
 * every Step, unless the sheet lies too far from the camera or behind it. The size fields are read
 * only while the mesh is made, so they have to be set before Awake.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A level sheet of water, drawn while the camera is near.</summary>
public sealed class WaterScript : Component
{
    private const int CAMERA_3D_LAYER_MASK = GameController.LAYER.SPRITE3D;

    private Mesh m = null!;
    private SceneObject TheCamera = null!;
    private Matrix4x4 GlobalMatrix;

    public Material material = null!;

    /// <summary>A side.</summary>
    public int NbVertex = 3;

    /// <summary>Along x and z, in units.</summary>
    public int TX = 100, TZ = 100;

    protected override void Awake()
    {
        TheCamera = GameController.TheCamera;
        m = new Mesh(MakeMesh());
    }

    /// <summary>Made here and only once, for it never changes.</summary>
    internal MeshData MakeMesh()
    {
        // Cells a side, one fewer than vertices. NbVertex must be at least 2, since this divides
        // below.
        int n = NbVertex - 1;
        var vertices = new Vertex[NbVertex * NbVertex];
        var indices = new List<int>(n * n * 6);
        for (int i = 0; i < NbVertex; i++)
        {
            int z = i == n ? -TZ / 2 : TZ / 2 - TZ * i / n;
            for (int j = 0; j < NbVertex; j++)
            {
                // Whole-number division would shift the far edge of an odd size: with TX 101 and n
                // 2 it gives 51, while the first column lies at -50. The last column is therefore
                // set to 50 directly.
                int x = j == n ? TX / 2 : TX * j / n - TX / 2;
                vertices[i * NbVertex + j] = new Vertex
                {
                    Position = new Vector3(x, 0, z),
                    Normal = Vector3.UnitY,
                    Tangent = Vector3.UnitX,
                    Uv = new Vector2(j * 1024 / n / 1024f, i * 1024 / n / 1024f),
                    Color = Color32.White,
                };
                if (i == n || j == n) continue;
                int b = i * NbVertex + j;
                // Two triangles with the same winding share the cell's diagonal. With 3 vertices a
                // side the first cell gives 3, 1, 0 and 4, 1, 3.
                indices.AddRange([b + NbVertex, b + 1, b, b + NbVertex + 1, b + 1, b + NbVertex]);
            }
        }
        return new MeshData(vertices, [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Water)]);
    }

    protected override void Step()
    {
        var v = TheCamera.InverseTransformPoint(Object.Position);
        float s = Math.Max(TX, TZ);
        // The longer side is more than half the diagonal, so this margin holds however the sheet
        // is turned.
        if (v.X - s > 16000 || v.X + s < -16000 || v.Z - s > 32000 || v.Z + s < 0) return;
        GlobalMatrix = Matrix4x4.CreateFromQuaternion(Object.Rotation);
        GlobalMatrix.Translation = Object.Position;
        Graphics.DrawMesh(m, GlobalMatrix, material, CAMERA_3D_LAYER_MASK);
    }
}
