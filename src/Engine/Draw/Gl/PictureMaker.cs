/*
 * Renders the scene into an offscreen framebuffer and hands the pixels back as RGBA bytes, which
 * can then be written to a PNG file. The public Capture makes the context, GL bindings and
 * renderer on first use and keeps them in static fields for later calls. One lock guards them, and
 * the context is current on the calling thread only while a capture runs. Save needs none of this
 * state.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Tarvik.Engine;

/// <summary>Pictures of the present scene without a window, to look at and to test.</summary>
public static unsafe class PictureMaker
{
    private static readonly Lock OneAtATime = new();
    private static OffscreenContext? context;
    private static GlRenderer? renderer;
    private static GL? gl;

    /// <summary>Why this machine can make no pictures; null if it can.</summary>
    public static string? WhyNot
    {
        get
        {
            lock (OneAtATime)
            {
                try
                {
                    // A context made here is kept, so a later Capture reuses it. If the
                    // constructor throws, the field stays null and the next query tries again.
                    context ??= new OffscreenContext();
                    return null;
                }
                catch (NotSupportedException e)
                {
                    return e.Message;
                }
            }
        }
    }

    /// <summary>The scene as its cameras see it now. Steps are up to the caller.</summary>
    /// <exception cref="NotSupportedException">The machine has no OpenGL 3.3.</exception>
    public static TextureData Capture(int width, int height, bool highQuality = true)
    {
        lock (OneAtATime)
        {
            context ??= new OffscreenContext();
            context.Enter();
            // The setting is global, so the caller's value is put back in the finally block, even
            // when drawing throws.
            bool quality = RenderSettings.HighQuality;
            RenderSettings.HighQuality = highQuality;
            try
            {
                gl ??= GL.GetApi(OffscreenContext.GetProcAddress);
                renderer ??= new GlRenderer(OffscreenContext.GetProcAddress) { Budget = 0 };
                return Capture(width, height);
            }
            finally
            {
                RenderSettings.HighQuality = quality;
                context.Leave();
            }
        }
    }

    public static void Save(TextureData picture, string file)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        // The pixmap only points at the array, so the array must stay pinned until encoding is
        // done.
        fixed (byte* p = picture.Rgba)
        {
            using var pixels = new SKPixmap(info, (nint)p);
            using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))
                ?? throw new InvalidDataException("The picture cannot be encoded.");
            // Made absolute first, so that a bare file name also yields a folder.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            using var stream = File.Create(file);
            png.SaveTo(stream);
        }
    }

    private static TextureData Capture(int width, int height)
    {
        // Relies on the public overload having set both fields and made the context current.
        uint buffer = gl!.GenRenderbuffer();
        uint target = gl.GenFramebuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgba8, (uint)width, (uint)height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, buffer);
        renderer!.Draw(width, height, target);
        var upsideDown = new byte[width * height * 4];
        // Bound again so that reading doesn't depend on what Draw leaves bound.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, upsideDown);
        gl.DeleteFramebuffer(target);
        gl.DeleteRenderbuffer(buffer);
        var rows = new byte[upsideDown.Length];
        int row = width * 4;
        // OpenGL returns the bottom row first: with height 3, row 0 is copied from row 2.
        for (int y = 0; y < height; y++) Array.Copy(upsideDown, (height - 1 - y) * row, rows, y * row, row);
        return new TextureData(width, height, rows);
    }
}
