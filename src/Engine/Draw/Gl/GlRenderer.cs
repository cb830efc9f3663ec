using System.Diagnostics;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>
/// Makes pictures of what <see cref="Graphics"/> lists, with OpenGL 3.3. It belongs to the context and the thread
/// that it was made on.
/// </summary>
/// <remarks>
/// Lit models need light that is brighter than white; sprites and texts must keep the colours they were painted in.
/// So there are two targets of sixteen-bit floats. Perspective cameras draw light into the scene. Before an
/// orthographic camera draws, or an image effect reads the picture, the scene is settled: its glow is added, its
/// tone turned into screen colours, and the result laid over the picture. Everything after that, bloom on the
/// finished picture included, works on screen colours and nothing changes their tone again.
/// </remarks>
public sealed unsafe partial class GlRenderer : IDisposable
{
    private readonly GL gl;
    private readonly GlDevice device;
    private readonly uint emptyVertexArray;
    private readonly uint frameValues;
    private readonly List<Camera> cameras = [];
    private FrameBlock frame;
    private GpuTexture? scene;
    private GpuSamples? samples;
    private bool sceneIsOpen;
    private bool pictureHasContent;
    private bool effectsReadDepth;
    private FillMeter? fills;

    /// <param name="getProcAddress">Finds the functions of the current OpenGL context.</param>
    /// <exception cref="NotSupportedException">The graphics card or its driver is too old.</exception>
    public GlRenderer(Func<string, nint> getProcAddress)
    {
        gl = GL.GetApi(getProcAddress);
        int major = gl.GetInteger(GetPName.MajorVersion);
        int minor = gl.GetInteger(GetPName.MinorVersion);
        Description = gl.GetStringS(StringName.Renderer) ?? "unknown";
        if (major * 10 + minor < 33)
            throw new NotSupportedException(
                $"Tarvik needs OpenGL 3.3, but this computer offers {major}.{minor} ({Description}). A newer graphics driver may help.");
        IsSoftware = Description.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase)
            || Description.Contains("softpipe", StringComparison.OrdinalIgnoreCase)
            || Description.Contains("SwiftShader", StringComparison.OrdinalIgnoreCase)
            || Description.Contains("Software", StringComparison.OrdinalIgnoreCase);
        SamplesPerPixel = IsSoftware ? 1 : 4;
        // Without a graphics card three steps may pass between two pictures: play keeps its speed from twenty a second on.
        detail = new DetailChooser(IsSoftware) { Budget = IsSoftware ? 0.042 : 0.0155 };
        device = new GlDevice(gl) { SamplesSlants = !IsSoftware };
        if (!IsSoftware) timer = new GpuTimer(gl);
        emptyVertexArray = device.MakeVertexArray();
        frameValues = device.MakeBuffer();
        hasReversedDepth = getProcAddress("glClipControl") != 0
            && (major * 10 + minor >= 45 || gl.IsExtensionPresent("GL_ARB_clip_control"));
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        // Meshes that code writes have no surface: they are plain, and don't shine.
        gl.VertexAttrib4(5, 0f, 0f, 0f, 0f);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        Current = this;
    }

    /// <summary>The renderer made last, for pictures of a game that runs in a window.</summary>
    public static GlRenderer? Current { get; private set; }

    /// <summary>What the driver calls the graphics card.</summary>
    public string Description { get; }

    /// <summary>The processor draws, there is no graphics card.</summary>
    public bool IsSoftware { get; }

    /// <summary>
    /// How finely the edges of models are drawn at high quality. With 1, which suits a processor, they are smoothed
    /// in the finished picture instead.
    /// </summary>
    public int SamplesPerPixel { get; set; }

    /// <summary>Finds out for <see cref="RenderStats.Layers"/> what fills the picture, which takes its time.</summary>
    public bool MeasuresLayers
    {
        get => fills != null;
        set
        {
            if (value == MeasuresLayers) return;
            fills?.Delete();
            fills = value ? new FillMeter(gl) : null;
        }
    }

    /// <summary>Draws one picture of the present scene into a part of a framebuffer; 0 is the window.</summary>
    public void Draw(int width, int height, uint framebuffer = 0, int left = 0, int bottom = 0)
    {
        if (width <= 0 || height <= 0) return;
        UploadAhead();
        long started = Stopwatch.GetTimestamp();
        Graphics.TrimTemporaries();
        device.DeleteAbandoned();
        RenderStats.Reset();
        if (Budget > 0) timer?.Begin();
        PrepareTargets(width, height);
        ForgetState();
        BindSurfaces();
        WarmShaders();
        SortCameras();
        BeginPicture();
        for (int i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].TargetTexture is { IsFreed: false } target) DrawInto(target, cameras[i]);
        }
        int next = Graphics.HoldsScene ? ShowHeldScene() : 0;
        if (next == 0) ForgetHeldScene();
        DrawCameras(next, cameras.Count);
        Settle();
        if (!pictureHasContent) Clear(GpuOf(picture!), Vector4.UnitW);
        Present(framebuffer, left, bottom, width, height);
        DrawInterface(left, bottom, width, height);
        RenderStats.LiveObjects = device.LiveObjects;
        timer?.End();
        if (fills != null) RenderStats.Layers = fills.Read();
        JudgeDetail(started);
    }

    public void Dispose()
    {
        timer?.Delete();
        fills?.Delete();
        samples?.Delete();
        scene?.Delete();
        picture?.Dispose();
        spare?.Dispose();
        held?.Dispose();
        device.DeleteAbandoned();
        DeleteLookTargets();
        DeleteSkyAndShadows();
        surfaces?.Delete();
        relief?.Delete();
        foreach (var program in programs.Values) program.Delete();
        device.DeleteVertexArray(emptyVertexArray);
        device.DeleteBuffer(frameValues);
        if (Current == this) Current = null;
    }

    private void BeginPicture()
    {
        sceneIsOpen = false;
        pictureHasContent = false;
        effectsReadDepth = false;
        veil = default;
    }

    private void DrawCameras(int from, int to)
    {
        for (int i = from; i < to; i++)
        {
            if (cameras[i].TargetTexture == null) Draw(cameras[i]);
        }
    }

    /// <summary>What cameras of light saw when the game began to hold the scene.</summary>
    /// <returns>The first camera that is still to be drawn.</returns>
    private int ShowHeldScene()
    {
        int flat = cameras.Count;
        while (flat > 0 && cameras[flat - 1].Orthographic) flat--;
        if (held != null && held.Width == picture!.Width && held.Height == picture.Height)
        {
            Blit(held, picture);
        }
        else
        {
            ForgetHeldScene();
            DrawCameras(0, flat);
            Settle();
            held = new RenderTexture(picture!.Width, picture.Height, picture.IsFloat, hasDepth: false);
            Blit(picture, held);
        }
        pictureHasContent = true;
        return flat;
    }

    private void ForgetHeldScene()
    {
        held?.Dispose();
        held = null;
    }

    private void Draw(Camera camera)
    {
        if (camera.Orthographic) DrawFlat(camera);
        else DrawScene(camera);
    }

    /// <summary>A whole picture of one camera's own.</summary>
    private void DrawInto(RenderTexture target, Camera camera)
    {
        Draw(camera);
        Settle();
        Present(GpuOf(target).Framebuffer, 0, 0, target.Width, target.Height);
        BeginPicture();
    }

    private void PrepareTargets(int width, int height)
    {
        if (picture == null || picture.Width != width || picture.Height != height)
        {
            picture?.Dispose();
            spare?.Dispose();
            spare = null;
            picture = new RenderTexture(width, height, isFloat: !IsSoftware, hasDepth: true);
        }
        var (sceneWidth, sceneHeight) = ChooseDetail(width, height);
        if (scene == null || scene.Width != sceneWidth || scene.Height != sceneHeight)
        {
            scene?.Delete();
            samples?.Delete();
            samples = null;
            DeleteLookTargets();
            scene = GpuTexture.MakeTarget(device, sceneWidth, sceneHeight, InternalFormat.Rgba16f, hasDepth: true);
        }
        bool isSmooth = isHigh && SamplesPerPixel > 1;
        if (isSmooth == (samples != null)) return;
        samples?.Delete();
        samples = isSmooth ? new GpuSamples(device, scene, (uint)SamplesPerPixel) : null;
    }

    /// <summary>With a level, so many bytes of uploaded pixels may wait to be given back.</summary>
    private const long MostLeft = 64 << 20;

    /// <summary>Pixels that have become garbage since the last collection.</summary>
    private long left;
    private bool isLevelNew = true;

    /// <summary>One a picture: they are loaded with a scene or a level, which begins in the dark.</summary>
    private void UploadAhead()
    {
        // First what the level's files have left: its pictures will need as much again.
        if (Graphics.LeavesGarbage && isLevelNew)
        {
            GiveMemoryBack();
            detail.BeginLevel(RenderSettings.HighQuality);
        }
        isLevelNew = !Graphics.LeavesGarbage;
        // What the last picture showed was uploaded for it.
        if (Graphics.LeavesGarbage) left += RenderStats.UploadedBytes;
        while (Texture.Waiting.TryDequeue(out var next))
        {
            if (!next.TryGetTarget(out var texture) || texture.IsFreed || texture.Data == null) continue;
            if (Graphics.LeavesGarbage && left + texture.Data.Rgba.Length > MostLeft) GiveMemoryBack();
            left += texture.Data.Rgba.Length;
            GpuTexture.Of(device, texture);
            // Making its smaller copies took as much again.
            if (Graphics.LeavesGarbage) SpareMemory.GiveBack();
            return;
        }
        // Play leaves too little garbage for all this to be collected soon.
        if (Graphics.LeavesGarbage)
        {
            GiveMemoryBack();
        }
        else if (left > 0)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            // A page has time for it, and the level that follows will need the room.
            if (!Graphics.IsInPlay) SpareMemory.GiveBack();
        }
        left = 0;
        Graphics.LeavesGarbage = false;
    }

    /// <summary>Only the thorough way does that. It takes a tenth of a second, which the dark before a level hides.</summary>
    private void GiveMemoryBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // What was drawn by the last page or level has just been forgotten.
        GC.WaitForPendingFinalizers();
        device.DeleteAbandoned();
        SpareMemory.GiveBack();
        left = 0;
    }

    /// <summary>
    /// Between two things of a level's first picture, for which more is uploaded than for all others: their pixels would
    /// stand in memory twice until it is done.
    /// </summary>
    private void GivePixelsBack()
    {
        if (!Graphics.LeavesGarbage || left + RenderStats.UploadedBytes <= MostLeft) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SpareMemory.GiveBack();
        // The next picture adds what this one has uploaded.
        left = -RenderStats.UploadedBytes;
    }

    private void SortCameras()
    {
        cameras.Clear();
        for (int i = 0; i < Graphics.CameraList.Count; i++)
        {
            var camera = Graphics.CameraList[i];
            int at = cameras.Count;
            while (at > 0 && cameras[at - 1].Order > camera.Order) at--;
            cameras.Insert(at, camera);
        }
    }

    /// <summary>A camera that draws light: lit models and what flies among them.</summary>
    private void DrawScene(Camera camera)
    {
        bool isFirst = !sceneIsOpen && !pictureHasContent;
        effectsReadDepth |= camera.RendersDepthTexture;
        SetFrame(camera, holdsLight: true);
        DrawHelpers(camera);
        Target(scene!, camera.Viewport, samples?.Framebuffer);
        bool clearsColor = isFirst || camera.ClearMode is ClearMode.SolidColor or ClearMode.Sky;
        bool paintsSky = clearsColor && RenderSettings.Look.HasSky;
        if (clearsColor) Clear(BackgroundLight(camera, isFirst), camera.ClearMode != ClearMode.Nothing || isFirst);
        else if (!sceneIsOpen) Clear(Vector4.Zero, true);
        else if (camera.ClearMode == ClearMode.DepthOnly) Clear(null, true);
        sceneIsOpen = true;
        Collect(camera);
        DrawQueued(paintsSky, queue.Count);
        RunEffects(camera);
    }

    /// <summary>A camera for sprites and texts, which keep their colours.</summary>
    private void DrawFlat(Camera camera)
    {
        bool isFirst = !sceneIsOpen && !pictureHasContent;
        Settle();
        SetFrame(camera, holdsLight: false);
        Target(GpuOf(picture!), camera.Viewport);
        bool clearsColor = isFirst || camera.ClearMode is ClearMode.SolidColor or ClearMode.Sky;
        var background = camera.ClearMode == ClearMode.DepthOnly ? RenderSettings.Fog ? RenderSettings.FogColor : Color.Black : camera.Background;
        Clear(clearsColor ? new Vector4(background.Rgb, 1) : null, true);
        pictureHasContent = true;
        Collect(camera);
        if (camera == cameras[^1] && camera.TargetTexture == null && queue.Count > 0) veil = VeilOf(queue[queue.Count - 1], camera);
        DrawQueued(paintsSky: false, veil.W > 0 ? queue.Count - 1 : queue.Count);
        RunEffects(camera);
    }

    private static Vector4 BackgroundLight(Camera camera, bool isFirst)
    {
        // The first camera has nothing to leave standing; fog then goes on to the horizon.
        var color = isFirst && camera.ClearMode == ClearMode.DepthOnly ? RenderSettings.Fog ? RenderSettings.FogColor : Color.Black : camera.Background;
        return new Vector4(Tone.LightThatShows(color.Rgb, RenderSettings.Look.Exposure), 1);
    }

    private void Present(uint framebuffer, int left, int bottom, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(left, bottom, (uint)width, (uint)height);
        SetBlend(Blending.Replace);
        SetDepth(test: false, write: false);
        SetCull(Culling.None);
        var copy = Program("Fullscreen.vert", "Copy.frag", "VEILED");
        Use(copy);
        copy.Set("veil", veil);
        Bind(copy, "source", GpuOf(picture!).Name);
        DrawFullScreen(1);
    }

    private void DrawInterface(int left, int bottom, int width, int height)
    {
        var requests = Graphics.CollectInterface();
        if (requests.Count == 0) return;
        gl.Viewport(left, bottom, (uint)width, (uint)height);
        frame = default;
        frame.ToPicture = Matrix4x4.Identity;
        frame.Clock.Z = 1;
        UploadFrame();
        queue.Clear();
        for (int i = 0; i < requests.Count; i++)
        {
            // Buttons for fingers may come some pictures later: play must not stand still for them.
            if (Budget <= 0 || requests[i].Material.MainTexture is not { IsBeingRead: true }) Add(requests[i], Vector3.Zero);
        }
        isFlat = true;
        for (int i = 0; i < queue.Count; i++) Draw(queue.InOrderOfAdding(i));
    }
}
