/*
 * Registers the ray strike and the ground vortex, and builds the meshes for the vortex.
 * RegisterSuperWeapons makes materials and meshes once and keeps them in its lambdas, so the
 * objects built later share them. Band shapes the two whirling circles, and WaveDisc the mesh that
 * the vortex script gets for its waves. Both lay rings of vertices round the y axis and join
 * neighbouring rings with triangles.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

internal static partial class ShotTemplates
{
    private const int Sides = 48;

    /// <summary>Height of the wall of light that runs before a wave.</summary>
    private const float WaveWall = 46;

    private static void RegisterSuperWeapons()
    {
        var column = new Material(Shader.Ribbon, ShotTextures.Column) { Color = new Color(1.1f, 1.1f, 1.1f) };
        Templates.Register("RayStrikePrefab", () =>
        {
            var strike = new SceneObject("Strike");
            // The line gets no colours here; the script holds them as OriginalStart and
            // OriginalEnd.
            strike.AddComponent(new LineRenderer(2, column) { Width = 34 });
            var lamp = new SceneObject("Lamp", strike) { LocalPosition = new Vector3(0, 60, 0) };
            lamp.AddComponent(new Light { Kind = LightKind.Point, Color = new Color(0.7f, 0.85f, 1), Range = 400, Intensity = 2 });
            return Finish(
                strike, GameController.LAYER.SPRITE3D,
                new RayStrickScript { OriginalStart = new Color(0.75f, 1, 0.9f), OriginalEnd = new Color(0.35f, 0.55f, 1) });
        });

        // Both circles and the script's VFX_Circle_mat get this one material, so a change to it is
        // meant for both, and for every vortex.
        var whirl = new Material(Shader.Ribbon, ShotTextures.Whirl) { Color = new Color(0.3f, 1, 0.85f) };
        var spark = new Material(Shader.Ribbon) { Color = new Color(1.2f, 1.2f, 1.2f) };
        // Three separate materials, as many as waveColors has entries, so that one can be changed
        // without the others.
        Material[] waves = [.. Enumerable.Range(0, 3).Select(_ => new Material(Shader.Ribbon, ShotTextures.Shock))];
        Color[] waveColors = [new(1.2f, 2.2f, 1.8f), new(0.5f, 1.2f, 2.2f), new(1.3f, 0.6f, 2.2f)];
        // At the full scale of eighty the inner band's top radius of 0.7 comes to 56 units, and
        // the outer one's 1.9 to 152.
        Mesh inner = Band((0.42f, -0.22f), (0.62f, 0.05f), (0.7f, 0.42f)), outer = Band((0.75f, -0.22f), (1.15f, 0.15f), (1.3f, 0.7f), (1.9f, 1.5f));
        var disc = WaveDisc(30);
        // Its scale and its sizes are eightieths: the weapon grows from nothing to eighty. The camera stands right in it, so its
        // light adds up.
        Templates.Register("GroundVortexPrefab", () =>
        {
            var vortex = new SceneObject("Vortex");
            var fast = Circle("Circle1", vortex, inner, whirl);
            var slow = Circle("Circle2", vortex, outer, whirl);
            vortex.AddComponent(Sparks(spark, 160, 90, 0.03f, new Vector3(0, 70, 0), 25, new Vector3(0.8f, 0.1f, 0.8f)));
            // They throw their sparks while they are swung round.
            var ring1 = new SceneObject("Ring1", fast) { LocalPosition = new Vector3(0.72f, 0.1f, 0) };
            ring1.AddComponent(Sparks(spark, 120, 160, 0.025f, default, 8, default));
            var ring2 = new SceneObject("Ring2", fast) { LocalPosition = new Vector3(-1.1f, 0.35f, 0) };
            ring2.AddComponent(Sparks(spark, 120, 160, 0.035f, default, 12, default));
            return Finish(vortex, GameController.LAYER.SPRITE3D, new GroundVortexScript
            {
                Circle1 = fast, Circle2 = slow, Ring1 = ring1, Ring2 = ring2, VFX_Circle_mat = whirl, WaveMesh = disc, WaveMaterial = waves, WaveColor = waveColors,
            });
        });
    }

    private static SceneObject Circle(string name, SceneObject vortex, Mesh mesh, Material material)
    {
        var circle = new SceneObject(name, vortex);
        circle.AddComponent(new MeshRenderer(mesh) { SharedMaterials = [material] });
        return circle;
    }

    /// <summary>
    /// Emitting starts off, so whoever owns the sparks has to turn them on.
    /// </summary>
    private static ParticleSystem Sparks(Material material, int capacity, float rate, float size, Vector3 velocity, float spread, Vector3 box) => new(capacity, material)
    {
        Rate = rate,
        Life = 0.8f,
        StartSize = size,
        EndSize = 0,
        StartColor = new Color(0.6f, 1, 0.9f),
        EndColor = new Color(0.3f, 0.4f, 1, 0),
        Velocity = velocity,
        Spread = spread,
        Box = box,
        Emitting = false,
    };

    /// <summary>A band round the y axis; the texture goes round it, and up from below.</summary>
    private static Mesh Band(params (float Radius, float Height)[] profile)
    {
        // The last column lies where the first does, but with a u of 2 and not 0; with shared
        // vertices the last strip would run the texture backwards. The profile needs at least two
        // points, as V is divided by their number less one.
        int columns = Sides + 1;
        var vertices = new Vertex[columns * profile.Length];
        var indices = new List<int>();
        for (int row = 0; row < profile.Length; row++)
        {
            for (int i = 0; i < columns; i++)
            {
                float u = (float)i / Sides;
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                vertices[row * columns + i] = new Vertex
                {
                    Position = new Vector3(sin * profile[row].Radius, profile[row].Height, cos * profile[row].Radius),
                    Normal = new Vector3(sin, 0, cos),
                    Tangent = new Vector3(cos, 0, -sin),
                    Uv = new Vector2(u * 2, (float)row / (profile.Length - 1)),
                    Color = Color32.White,
                };
                // The first row has none beneath it to join, and the last column no neighbour.
                if (row == 0 || i == Sides) continue;
                // Index a lies in the row below, b straight above it. In row 1, i = 0 gives 0 and
                // 49, and so the triangles 0, 49, 1 and 1, 49, 50.
                int a = (row - 1) * columns + i, b = row * columns + i;
                indices.AddRange([a, b, a + 1, a + 1, b, b + 1]);
            }
        }
        return new Mesh(new MeshData(vertices, [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Solid)]));
    }

    /// <summary>A flat disc with a wall along its rim; from its middle to the top of the wall the texture is shown once.</summary>
    private static DynamicMesh WaveDisc(float radius)
    {
        (float Radius, float Height, float V)[] rows = [(radius * 0.35f, 0, 0.3f), (radius * 0.8f, 0, 0.78f), (radius, 0, 0.93f), (radius * 1.01f, WaveWall, 0.995f)];
        // The innermost ring lies at 0.35 of the radius, so the middle stays open. A radius of 30
        // puts the rings at 10.5, 24, 30 and 30.3, the last one raised by WaveWall whatever the
        // radius.
        int columns = Sides + 1;
        var indices = new List<int>();
        for (int row = 1; row < rows.Length; row++)
        {
            for (int i = 0; i < Sides; i++)
            {
                int a = (row - 1) * columns + i, b = row * columns + i;
                indices.AddRange([a, b, a + 1, a + 1, b, b + 1]);
            }
        }
        // The constructor takes the finished indices, 3 * 48 * 6 = 864 of them, and the number of
        // vertices, 49 * 4 = 196, which are filled in below.
        var disc = new DynamicMesh(columns * rows.Length, [.. indices]);
        for (int row = 0; row < rows.Length; row++)
        {
            for (int i = 0; i < columns; i++)
            {
                int at = row * columns + i;
                var (sin, cos) = MathF.SinCos((float)i / Sides * MathF.Tau);
                disc.Positions[at] = new Vector3(sin * rows[row].Radius, rows[row].Height, cos * rows[row].Radius);
                disc.Uvs[at] = new Vector2((float)i / Sides, rows[row].V);
                disc.Colors[at] = Color32.White;
            }
        }
        disc.Bounds = Bounds.FromMinMax(new Vector3(-radius, 0, -radius), new Vector3(radius, WaveWall, radius));
        // Comes last, once positions, texture coordinates, colours and bounds are all written.
        disc.Changed();
        return disc;
    }
}
