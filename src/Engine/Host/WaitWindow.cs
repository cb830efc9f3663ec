/*
 * Opens a plain SDL window and paints progress into it on the processor. The constructor opens the
 * display and the window; each call of Show then empties the event queue, redraws the whole bitmap
 * through Paint and copies it to the window's surface. Nothing moves between calls, so the caller
 * has to keep calling Show. Dispose ends SDL as a whole, not just this window.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tarvik.Engine;

/// <summary>What there is to see while the first start makes everything else: the emblem, and a bar that grows.</summary>
public sealed unsafe class WaitWindow : IDisposable
{
    private const int Width = 640;
    private const int Height = 400;
    private const float EmblemScale = 2.5f;
    private const float BarWidth = 400;

    private readonly SKBitmap picture = new(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
    private readonly string title;
    private SDL_Window* window;

    /// <exception cref="HostException">There is no display.</exception>
    public WaitWindow(string title)
    {
        this.title = title;
        GameWindow.OpenDisplay();
        window = SDL_CreateWindow(title, Width, Height, 0);
        if (window == null) throw new HostException($"No window can be opened ({SDL_GetError()}).");
    }

    /// <param name="done">0 to 1.</param>
    /// <returns>False once the player has closed the window.</returns>
    public bool Show(float done)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            // Leaves before painting; events behind this one stay in the queue.
            if (e.Type == SDL_EventType.SDL_EVENT_QUIT) return false;
        }
        SDL_SetWindowTitle(window, $"{title} {(int)(100 * done)} %");
        Paint(done);
        // The surface borrows the bitmap's pixels instead of copying them, so it must be gone
        // before the bitmap is. Both formats put the bytes in the order R, G, B, A.
        var surface = SDL_CreateSurfaceFrom(Width, Height, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        var screen = SDL_GetWindowSurface(window);
        if (surface != null && screen != null && SDL_BlitSurface(surface, null, screen, null)) SDL_UpdateWindowSurface(window);
        SDL_DestroySurface(surface);
        return true;
    }

    private void Paint(float done)
    {
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(new SKColor(0xFF060A16));
        canvas.Save();
        canvas.Translate((Width - Emblem.Size * EmblemScale) / 2, 80);
        canvas.Scale(EmblemScale);
        Emblem.Draw(canvas);
        canvas.Restore();
        paint.Color = new SKColor(0xFF1C2748);
        canvas.DrawRoundRect((Width - BarWidth) / 2, 300, BarWidth, 12, 6, 6, paint);
        paint.Color = new SKColor(0xFF45E0FF);
        // Never narrower than 12, twice the corner radius, so that the ends stay round: 0.01 would
        // give 4, 0.5 gives 200.
        canvas.DrawRoundRect((Width - BarWidth) / 2, 300, Math.Max(12, BarWidth * done), 12, 6, 6, paint);
    }

    public void Dispose()
    {
        if (window != null) SDL_DestroyWindow(window);
        // A second call then finds no window to destroy.
        window = null;
        picture.Dispose();
        SDL_Quit();
    }
}
