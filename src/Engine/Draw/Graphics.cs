using System.Numerics;

namespace Tarvik.Engine;

/// <summary>One mesh asked for until the next step begins.</summary>
public readonly record struct DrawRequest(Geometry Geometry, Matrix4x4 Matrix, Material Material, int Layer, Color Color);

/// <summary>All that is there to be drawn. It is complete without a window; pictures are made from it.</summary>
public static partial class Graphics
{
    private static readonly List<DrawRequest> RequestList = new(1024);

    private static readonly List<Frustum> Frusta = [];

    internal static readonly PlacedList<Renderer> RendererList = new(static renderer => ref renderer.Place);
    internal static readonly List<Camera> CameraList = [];
    internal static readonly List<Light> LightList = new(512);

    /// <summary>What was asked for since the last step began, in that order.</summary>
    public static IReadOnlyList<DrawRequest> Requests => RequestList;

    public static IReadOnlyList<Renderer> Renderers => RendererList.Items;

    public static IReadOnlyList<Camera> Cameras => CameraList;

    /// <summary>
    /// What the interface canvases show over the finished picture, from back to front, made anew by every call.
    /// The matrices lead straight to the picture, where x and y run from -1 at its lower-left corner to 1.
    /// </summary>
    public static IReadOnlyList<DrawRequest> CollectInterface() => Canvas.Paint();

    /// <summary>Draws a mesh in every picture until the next step begins, for all cameras that see the layer.</summary>
    public static void DrawMesh(Geometry geometry, in Matrix4x4 matrix, Material material, int layer) =>
        RequestList.Add(new DrawRequest(geometry, matrix, material, layer, Color.White));

    public static void DrawMesh(Geometry geometry, in Matrix4x4 matrix, Material material, int layer, Color color) =>
        RequestList.Add(new DrawRequest(geometry, matrix, material, layer, color));

    /// <summary>
    /// Has the next picture compile every program and draw with it, so that none does so in the middle of play.
    /// Asked again, it does nothing.
    /// </summary>
    public static void WarmShaders() => WantsWarmShaders = true;

    /// <summary>
    /// Does beforehand what would make play stutter when something is first seen: compiles shaders and, where the plain look
    /// needs them, cuts coarse stand-ins of everything large in the scene. Call it when a level stands, pools included, and
    /// nothing is to be seen yet.
    /// </summary>
    public static void PrepareForPlay()
    {
        WarmShaders();
        LeavesGarbage = IsInPlay = true;
        if (RenderSettings.IsFullLook && float.IsNaN(RenderSettings.Look.MirrorHeight)) return;
        var renderers = new List<MeshRenderer>();
        for (int i = 0; i < World.Roots.Count; i++) World.Roots[i].GetComponentsInChildren(renderers);
        CoarseMesh.Prepare(renderers);
    }

    /// <summary>From here on only pages are drawn: they don't tell how fast a level can be.</summary>
    public static void EndPlay() => IsInPlay = false;

    /// <summary>A level is being drawn, not a page.</summary>
    public static bool IsInPlay { get; private set; }

    /// <summary>
    /// To be called in every step in which nothing but sprites on the screen moves as far as anybody can see: what stands
    /// behind them is drawn once and then kept.
    /// </summary>
    public static void HoldScene() => HoldsScene = true;

    public static bool HoldsScene { get; private set; }

    internal static bool WantsWarmShaders { get; private set; }

    /// <summary>A level was loaded, and the memory that this took has not been given back yet.</summary>
    internal static bool LeavesGarbage { get; set; }

    internal static void BeginStep()
    {
        RequestList.Clear();
        HoldsScene = false;
    }

    /// <summary>Says which renderers a camera sees, and tells roots what has come into view below them.</summary>
    internal static void TestVisibility()
    {
        while (Frusta.Count < CameraList.Count) Frusta.Add(default);
        for (int c = 0; c < CameraList.Count; c++) Frusta[c] = Frustum.Of(CameraList[c]);
        for (int i = 0; i < RendererList.Count; i++)
        {
            var renderer = RendererList[i];
            bool seen = IsSeen(renderer);
            bool comesIntoView = seen && !renderer.IsVisible;
            renderer.IsVisible = seen;
            if (!comesIntoView) continue;
            var components = renderer.Object.Root.Components;
            for (int c = 0; c < components.Count; c++) components[c].OnBecameVisible();
        }
    }

    private static bool IsSeen(Renderer renderer)
    {
        if (renderer.IsEmpty) return false;
        var box = renderer.WorldBounds;
        for (int c = 0; c < CameraList.Count; c++)
        {
            if ((CameraList[c].CullingMask >> renderer.Object.Layer & 1) != 0 && Frusta[c].Touches(box)) return true;
        }
        return false;
    }
}
