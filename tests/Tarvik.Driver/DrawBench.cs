/*
 * Measures writing vertices and drawing them separately, over the same set of meshes that is
 * rewritten for each picture. Start sets up a cleared world with a camera, does one untimed round,
 * then in each timed round has Write refill the meshes, queues them and captures a picture. The
 * sums over all rounds become rates on the console.
 */
using System.Diagnostics;
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>The command "sprites": how many quads a second code can write and have drawn.</summary>
internal static class DrawBench
{
    private const int Meshes = 64;
    private const int QuadsPerMesh = 384;
    private const int Pictures = 40;

    public static int Start()
    {
        World.Clear(survivorsToo: true);
        new SceneObject("camera") { LocalPosition = new Vector3(0, 0, -10) }.AddComponent(
            new Camera { Orthographic = true, OrthographicSize = 400 });
        int[] indices = DynamicMesh.QuadIndices(QuadsPerMesh);
        var meshes = new DynamicMesh[Meshes];
        for (int i = 0; i < Meshes; i++) meshes[i] = new DynamicMesh(QuadsPerMesh * 4, indices);
        var material = new Material(Shader.SpriteAlpha, new Texture("dot", new TextureData(1, 1, [255, 255, 255, 40], Wrap.Clamp, false)));
        // Once for the compiler.
        Write(meshes[0], 0);
        Graphics.DrawMesh(meshes[0], Matrix4x4.Identity, material, 0);
        PictureMaker.Capture(640, 400);

        long writing = 0;
        long drawing = 0;
        long allocated = 0;
        for (int picture = 0; picture < Pictures; picture++)
        {
            // The world's step comes before the first timestamp, so neither sum includes it.
            World.Step();
            long started = Stopwatch.GetTimestamp();
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < Meshes; i++)
            {
                Write(meshes[i], picture + i);
                Graphics.DrawMesh(meshes[i], Matrix4x4.Identity, material, 0);
            }
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
            long written = Stopwatch.GetTimestamp();
            PictureMaker.Capture(640, 400);
            // Writing includes the DrawMesh calls; drawing is the whole of Capture.
            writing += written - started;
            drawing += Stopwatch.GetTimestamp() - written;
        }
        double quads = (double)Meshes * QuadsPerMesh * Pictures;
        // The sum of ticks is passed as an end timestamp with start 0, which turns it into
        // seconds. All rounds make 64 * 384 * 40 = 983,040 quads, so half a second prints 2.0.
        Console.WriteLine($"{"written, million quads a second",-40}{quads / Stopwatch.GetElapsedTime(0, writing).TotalSeconds / 1e6,8:F1}");
        Console.WriteLine($"{"drawn, million quads a second",-40}{quads / Stopwatch.GetElapsedTime(0, drawing).TotalSeconds / 1e6,8:F1}");
        Console.WriteLine($"{"bytes allocated a picture by writing",-40}{allocated / Pictures,8}");
        Console.WriteLine($"the last picture: {RenderStats.Summary}");
        return 0;
    }

    /// <summary>Small quads in rows, moved a little each time.</summary>
    private static void Write(DynamicMesh mesh, int shift)
    {
        var positions = mesh.Positions.AsSpan();
        var uvs = mesh.Uvs.AsSpan();
        var colors = mesh.Colors.AsSpan();
        for (int i = 0; i < QuadsPerMesh; i++)
        {
            // The remainder keeps x from -640 to 623 and y from -400 to 383: quad 40 at shift 0
            // gives 1480 % 1264 - 640 = -424.
            float x = (i * 37 + shift * 5) % 1264 - 640;
            float y = (i * 91 + shift * 3) % 784 - 400;
            // Four corners a quad, upper two first, left before right; positions, uvs and the
            // shared indices have to agree on this order.
            int v = i * 4;
            positions[v] = new Vector3(x, y + 8, 0);
            positions[v + 1] = new Vector3(x + 8, y + 8, 0);
            positions[v + 2] = new Vector3(x, y, 0);
            positions[v + 3] = new Vector3(x + 8, y, 0);
            uvs[v] = Vector2.UnitY;
            uvs[v + 1] = Vector2.One;
            uvs[v + 2] = Vector2.Zero;
            uvs[v + 3] = Vector2.UnitX;
            colors.Slice(v, 4).Fill(Color32.White);
        }
        // The spans write straight into the mesh's arrays, so the mesh is told once all quads are
        // in.
        mesh.Changed();
    }
}
