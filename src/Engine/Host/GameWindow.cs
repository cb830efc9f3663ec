using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tarvik.Engine;

/// <summary>The window, its graphics context, and the 16:10 part of it that the picture fills.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const int PictureWidth = 1280;
    private const int PictureHeight = 800;
    private SDL_Window* window;
    private SDL_GLContextState* context;

    /// <summary>Left, bottom, width and height of the picture in the window's pixels.</summary>
    public (int X, int Y, int Width, int Height) Picture { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <exception cref="HostException">There is no display.</exception>
    public static void OpenDisplay()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new HostException($"No display can be opened ({SDL_GetError()}). Start {App.ProductName} from a desktop session.");
    }

    /// <exception cref="HostException">There is no display, or it lacks what the games draw with.</exception>
    public void Open(string title)
    {
        OpenDisplay();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        // Mac OS gives a modern context only to those who ask for it.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        var (width, height) = FittingSize();
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, width, height, Flags);
        if (window != null) context = SDL_GL_CreateContext(window);
        if (context == null)
            throw new HostException($"{title} draws with OpenGL 3.3, which this machine does not offer ({SDL_GetError()}). Update the graphics driver, or install a software renderer such as Mesa.");
        SDL_SetWindowMinimumSize(window, PictureWidth / 4, PictureHeight / 4);
        SetIcon();
        Display.SyncCount = SDL_GL_SetSwapInterval(-1) || SDL_GL_SetSwapInterval(1) ? 1 : 0;
        Measure();
    }

    /// <summary>Fits the picture into the window; to be called when the window's size may have changed.</summary>
    public void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        Picture = Letterbox(Width, Height);
        float scale = SDL_GetWindowDisplayScale(window);
        Display.SetSize(Picture.Width, Picture.Height, 96 * (scale > 0 ? scale : 1));
        var screen = SDL_GetDisplayForWindow(window);
        var mode = SDL_GetCurrentDisplayMode(screen);
        Display.RefreshRate = mode == null ? 0 : mode->refresh_rate;
        Preferences.Set("Screenmanager Resolution Width", Width);
        Preferences.Set("Screenmanager Resolution Height", Height);
        Preferences.Set("Screenmanager Fullscreen mode", (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0 ? 1 : 0);
        Preferences.Set("Monitor", (int)screen);
    }

    /// <summary>The largest 16:10 picture in the middle of a window.</summary>
    public static (int X, int Y, int Width, int Height) Letterbox(int width, int height)
    {
        int w = Math.Max(1, Math.Min(width, (int)MathF.Round(height * 1.6f)));
        int h = Math.Max(1, Math.Min(height, (int)MathF.Round(width / 1.6f)));
        return ((width - w) / 2, (height - h) / 2, w, h);
    }

    /// <summary>From a fraction of the window, y downwards, to a pixel of the picture, y upwards.</summary>
    public Vector2 ToPicture(Vector2 fraction) =>
        new(fraction.X * Width - Picture.X, (1 - fraction.Y) * Height - Picture.Y);

    /// <summary>From the mouse's own coordinates to a fraction of the window.</summary>
    public Vector2 FractionOf(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return new Vector2(x / Math.Max(1, width), y / Math.Max(1, height));
    }

    public void ToggleFullscreen()
    {
        bool full = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        if (!SDL_SetWindowFullscreen(window, !full)) Log.Warning($"The window cannot change to or from the whole screen: {SDL_GetError()}");
    }

    /// <summary>A function of the graphics context.</summary>
    public static nint GetProcAddress(string name) => SDL_GL_GetProcAddress(name);

    public void Show() => SDL_GL_SwapWindow(window);

    public void Dispose()
    {
        if (context != null) SDL_GL_DestroyContext(context);
        if (window != null) SDL_DestroyWindow(window);
        context = null;
        window = null;
    }

    /// <summary>Whether anybody can see the window.</summary>
    public bool IsSeen => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    /// <summary>The largest multiple of the picture's size that leaves room around it; on small screens a part of it.</summary>
    private static (int Width, int Height) FittingSize()
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? FittingSize(room.w, room.h) : (PictureWidth, PictureHeight);
    }

    public static (int Width, int Height) FittingSize(int roomWidth, int roomHeight)
    {
        float times = MathF.Min(roomWidth * 0.95f / PictureWidth, roomHeight * 0.95f / PictureHeight);
        if (times >= 1) times = MathF.Min(MathF.Floor(times), 4);
        return ((int)(PictureWidth * times), (int)(PictureHeight * times));
    }

    private void SetIcon()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Emblem.Size, Emblem.Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            Emblem.Draw(canvas);
        }
        var surface = SDL_CreateSurfaceFrom(Emblem.Size, Emblem.Size, SDL_PIXELFORMAT_RGBA32, bitmap.GetPixels(), bitmap.RowBytes);
        if (surface == null) return;
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }
}

/// <summary>Something about this machine that keeps the game from running; the message says what to do.</summary>
public sealed class HostException(string message) : Exception(message);
