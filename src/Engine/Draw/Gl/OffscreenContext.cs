using SDL;
using static SDL.SDL3;

namespace Tarvik.Engine;

/// <summary>An OpenGL context without a visible window, for pictures on any machine.</summary>
public sealed unsafe class OffscreenContext : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;

    /// <exception cref="NotSupportedException">The machine has no OpenGL 3.3, not even in software.</exception>
    public OffscreenContext()
    {
        // Set as a hint, the driver holds for this process only, and a window that is open already stays as it is.
        if ((SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) & SDL_InitFlags.SDL_INIT_VIDEO) == 0)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw Missing();
        SetAttributes();
        window = SDL_CreateWindow("Tarvik", 64, 64, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window == null) throw Missing();
        context = SDL_GL_CreateContext(window);
        if (context == null) throw Missing();
        Leave();
    }

    /// <summary>What every window of the game asks of its context.</summary>
    public static void SetAttributes()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    }

    public static nint GetProcAddress(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>Makes it the context of the calling thread.</summary>
    public void Enter() => SDL_GL_MakeCurrent(window, context);

    public void Leave() => SDL_GL_MakeCurrent(window, null);

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }

    private static NotSupportedException Missing() =>
        new($"There is no OpenGL 3.3 on this machine ({SDL_GetError()}). On Linux the packages libegl1 and libgl1-mesa-dri bring a software renderer.");
}
