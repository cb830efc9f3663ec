/*
 * Collects quads from back to front and batches them into draw requests. Paint takes the immediate
 * textures first, then walks each canvas's tree, where graphics hand their rectangles back through
 * Add. Add fills the current run until the texture changes or the run is full; Finish then turns
 * it into a request. Runs and the returned list are reused by the next Paint, so a caller must be
 * done with them by then.
 */
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Turns what the canvases show into draws: one for every run of rectangles with the same texture.</summary>
internal sealed class CanvasPainter
{
    private const int QuadsPerRun = 128;
    private static readonly int[] Indices = DynamicMesh.QuadIndices(QuadsPerRun);
    private readonly List<Run> runs = [];
    private readonly List<DrawRequest> requests = [];
    private int used;
    private int quads;

    private sealed class Run
    {
        public readonly DynamicMesh Mesh = new(QuadsPerRun * 4, Indices);
        public readonly Material Material = new(Shader.SpriteAlpha);
    }

    /// <summary>Everything that is shown now, from the back to the front.</summary>
    public List<DrawRequest> Paint()
    {
        requests.Clear();
        used = 0;
        quads = 0;
        for (int i = 0; i < Canvas.Immediate.Count; i++)
        {
            var (texture, min, max) = Canvas.Immediate[i];
            Add(texture, min, max, Vector2.Zero, Vector2.One, Color.White);
        }
        for (int i = 0; i < Canvas.All.Count; i++) Paint(Canvas.All[i].Object, 1);
        Finish();
        return requests;
    }

    /// <summary>One rectangle in pixels of the picture.</summary>
    public void Add(Texture texture, Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Color color)
    {
        if (color.A <= 0) return;
        // Only neighbours are joined, which keeps the drawing order: textures A, A, B, A make
        // three runs.
        if (quads == QuadsPerRun || (quads > 0 && runs[used].Material.MainTexture != texture)) Finish();
        if (used == runs.Count) runs.Add(new Run());
        var run = runs[used];
        run.Material.MainTexture = texture;
        var (positions, uvs, colors) = (run.Mesh.Positions, run.Mesh.Uvs, run.Mesh.Colors);
        // Corners go top left, top right, bottom left, bottom right, with y upwards; the shared
        // indices rely on this order.
        int v = quads++ * 4;
        positions[v] = new Vector3(min.X, max.Y, 0);
        positions[v + 1] = new Vector3(max, 0);
        positions[v + 2] = new Vector3(min, 0);
        positions[v + 3] = new Vector3(max.X, min.Y, 0);
        uvs[v] = new Vector2(uvMin.X, uvMax.Y);
        uvs[v + 1] = uvMax;
        uvs[v + 2] = uvMin;
        uvs[v + 3] = new Vector2(uvMax.X, uvMin.Y);
        colors.AsSpan(v, 4).Fill(new Color32(color));
    }

    private void Paint(SceneObject from, float alpha)
    {
        if (!from.ActiveSelf) return;
        var components = from.Components;
        for (int i = 0; i < components.Count; i++)
        {
            // Multiplied before any graphic draws, so the group's place among the components
            // doesn't matter. Nested groups of 0.5 give 0.25.
            if (components[i] is CanvasGroup { Enabled: true } group) alpha *= group.Alpha;
        }
        if (alpha <= 0) return;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { Enabled: true } graphic) graphic.Draw(this, alpha);
        }
        for (int i = 0; i < from.Children.Count; i++) Paint(from.Children[i], alpha);
    }

    private void Finish()
    {
        if (quads == 0) return;
        // Moving on leaves this mesh and material to their request; the next quad starts another
        // run.
        var run = runs[used++];
        run.Mesh.IndexCount = quads * 6;
        run.Mesh.Changed();
        quads = 0;
        // Pixels from 0 to the display's size become -1 to 1: at a width of 1280, x = 960 gives
        // 1.5 - 1 = 0.5.
        var toClipSpace = Matrix4x4.CreateScale(2f / Display.Width, 2f / Display.Height, 1);
        toClipSpace.Translation = new Vector3(-1, -1, 0);
        requests.Add(new DrawRequest(run.Mesh, toClipSpace, run.Material, 0, Color.White));
    }
}
