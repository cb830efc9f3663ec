/*
 * Builds the world that sprite tests run in: one object carries both a camera and the renderer
 * under test, already initialized. The readers, Quad, Uvs, ColorOf and Fill, look straight into
 * the mesh of a list, so they work before any World.Step. They count four vertices to a quad.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik.Tests.Render2D;

/// <summary>A camera with a sprite renderer on it, and a way to read what was inserted.</summary>
internal sealed class SpriteScene<T> where T : SpriteRenderer, new()
{
    public static readonly Texture[] OneTexture = [Texture.White];

    /// <summary>
    /// Clears the whole world first, survivors too, so a new scene ends the one before. Without
    /// lists it uses one alpha list at queue 4000.
    /// </summary>
    public SpriteScene(CameraType type = CameraType.CameraType2D, int quads = 32, params RenderingParameters[] lists)
    {
        World.Clear(survivorsToo: true);
        GameSetup.Register();
        Holder = new SceneObject("camera");
        // Relies on the flat camera types coming first in the enum. Size 400 is half the height,
        // which gives 800 units.
        Camera = Holder.AddComponent(new Camera { Orthographic = type <= CameraType.CameraType2DBefore, OrthographicSize = 400 });
        Renderer = Holder.AddComponent<T>();
        Renderer.Initialize(type, quads, lists.Length > 0 ? lists : [new(Blending.Alpha, 4000, true)], 0);
    }

    public SceneObject Holder { get; }

    public Camera Camera { get; }

    public T Renderer { get; }

    public static SPRSpriteInfo Sprite(int width, int height, float pivotX, float pivotY, int texture = 0) =>
        new((ushort)texture, 0, new Vector2(0.25f, 0.75f), new Vector2(0.5f, 0.5f), (ushort)width, (ushort)height, new Vector2(pivotX, pivotY));

    /// <summary>Positions of one quad, rounded so that float noise does not matter.</summary>
    public string Quad(int quad = 0, int list = 0, int mesh = 0) =>
        string.Join(' ', Renderer.MeshAt(list, mesh).verts.Skip(quad * 4).Take(4).Select(v => $"{Round(v.X)},{Round(v.Y)},{Round(v.Z)}"));

    public string Uvs(int quad = 0, int list = 0, int mesh = 0) =>
        string.Join(
            ' ',
            Renderer.MeshAt(list, mesh).uv.Skip(quad * 4).Take(4).Select(v => FormattableString.Invariant($"{v.X:0.####},{v.Y:0.####}")));

    public Color32 ColorOf(int vertex, int list = 0, int mesh = 0) => Renderer.MeshAt(list, mesh).colors32[vertex];

    public int Fill(int list = 0, int mesh = 0) => Renderer.MeshAt(list, mesh).currFrameQuadIndex;

    /// <summary>
    /// Adding zero turns -0 into 0, which would otherwise print as "-0".
    /// </summary>
    private static string Round(float value) => (MathF.Round(value, 2) + 0f).ToString(System.Globalization.CultureInfo.InvariantCulture);
}
