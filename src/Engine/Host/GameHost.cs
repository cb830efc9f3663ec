using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Tarvik.Engine;

/// <summary>Runs the games in a window: hands in, steps, picture and sound out, until somebody wants to quit.</summary>
public sealed class GameHost : IDisposable
{
    /// <summary>Without a move for so long, the mouse pointer gets out of the picture's way.</summary>
    private const double PointerRest = 2.5;

    /// <summary>A menu that fades and pulses still looks smooth.</summary>
    private const int StepsOfAStillPicture = 3;

    private readonly GameWindow window = new();
    private readonly MachineDevices devices;
    private readonly StepPacer pacer = new();
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private GL gl = null!;
    private GlRenderer? renderer;
    private AudioOutput? audio;
    private bool isFirstPicture = true;
    private double last;
    private double pointerMoved;

    private static volatile bool isToldToStop;

    /// <summary>A message waits for the player, and the game with it.</summary>
    private static volatile bool isTelling;

    private GameHost(bool mouseIsFinger) => devices = new MachineDevices(window.ToPicture, mouseIsFinger);

    /// <summary>Everything from the window's opening to its end; faults are shown to the player.</summary>
    /// <param name="start">Makes the games known and asks for the first scene; the window is already open.</param>
    /// <returns>The process's exit code.</returns>
    public static int Run(bool mouseIsFinger, Action start)
    {
        try
        {
            using var host = new GameHost(mouseIsFinger);
            host.Open();
            // After the window's library, which has an answer of its own to these.
            using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, StopOnSignal);
            using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, StopOnSignal);
            using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, StopOnSignal);
            using var quit = PosixSignalRegistration.Create(PosixSignal.SIGQUIT, StopOnSignal);
            start();
            host.Loop();
            // A user who loses patience may send a second signal: it must find nothing half written.
            Storage.Finish();
            if (Storage.TakeNews() is { } fault) ShowFault($"What you won last could not be saved: {fault} Make room in {Storage.Folder}.");
            return 0;
        }
        // What several threads load comes wrapped.
        catch (Exception e) when (e.GetBaseException() is HostException or NotSupportedException or ContentException)
        {
            QuitAfterFault();
            ShowFault(e.GetBaseException().Message);
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
            QuitAfterFault();
            ShowFault($"{App.ProductName} has stopped because of a fault of its own: {e.Message}");
        }
        finally
        {
            SDL_Quit();
        }
        return 1;
    }

    /// <summary>What a page still has in hand is saved before anybody reads a message: the window could be closed there.</summary>
    private static void QuitAfterFault()
    {
        try
        {
            App.Quit();
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
        }
        Storage.Finish();
    }

    /// <summary>Ends the game after the step, as its own menu would; while a message is open, there won't be another step.</summary>
    private static void StopOnSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isToldToStop = true;
        if (!isTelling) return;
        QuitAfterFault();
        Environment.Exit(0);
    }

    /// <summary>In the log, and in a box for the player; whoever ends the game by a signal doesn't wait for an answer.</summary>
    public static unsafe void ShowFault(string message)
    {
        Log.Error(message);
        isTelling = true;
        if (!isToldToStop) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, App.ProductName, InLines(message), null);
        isTelling = false;
    }

    /// <summary>Not every desktop breaks the lines of its message boxes by itself.</summary>
    private static string InLines(string message)
    {
        const int Longest = 56;
        var lines = new StringBuilder();
        int length = 0;
        foreach (string word in message.Split(' '))
        {
            bool fits = length + word.Length < Longest;
            if (length > 0) lines.Append(fits ? ' ' : '\n');
            lines.Append(word);
            length = fits ? length + word.Length + 1 : word.Length;
        }
        return lines.ToString();
    }

    private void Open()
    {
        SDL_SetHint(SDL_HINT_APP_NAME, App.ProductName);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        window.Open(App.ProductName);
        gl = GL.GetApi(GameWindow.GetProcAddress);
        ClearWindow();
        window.Show();
        Storage.Sweep(Storage.Folder);
        if (Storage.FaultOfSaves() is { } fault)
            ShowFault($"Nothing that you win will be kept: {fault} Make {Storage.Folder} a folder that can be written to.");
        renderer = new GlRenderer(GameWindow.GetProcAddress);
        // Pads and sensors are welcome, not needed.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD | SDL_InitFlags.SDL_INIT_SENSOR)) Log.Warning($"No pads: {SDL_GetError()}");
        devices.Open();
        audio = new AudioOutput();
        Devices.Feed = devices;
    }

    private void Loop()
    {
        last = clock.Elapsed.TotalSeconds;
        double from = last;
        long stepsBefore = Clock.Steps;
        int pictures = 0, stepsNotSeen = 0;
        while (!App.WantsToQuit)
        {
            HandleEvents();
            if (isToldToStop) App.Quit();
            if (!App.WantsToQuit && Storage.TakeNews() is { } fault) ShowFault($"What you win can't be saved any more: {fault} Make room in {Storage.Folder}; the game goes on and tries again each time.");
            KeepScreenAsAsked();
            double now = clock.Elapsed.TotalSeconds;
            int steps = pacer.StepsFor(now - last);
            last = now;
            for (int i = 0; i < steps && !App.WantsToQuit; i++) World.Step();
            if (Scenes.IsFresh) World.Step();
            if (steps == 0)
            {
                if (window.IsSeen) SDL_DelayPrecise((ulong)(pacer.Wait * 1e9));
                else SDL_DelayNS((ulong)(pacer.Wait * 1e9));
                continue;
            }
            audio!.Publish();
            stepsNotSeen += steps;
            if (!window.IsSeen || stepsNotSeen < (Display.IsStill ? StepsOfAStillPicture : 1)) continue;
            Draw();
            stepsNotSeen = 0;
            if (isFirstPicture) Log.Info($"first picture {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:F2} s after the start, drawn by {renderer!.Description}");
            isFirstPicture = false;
            pictures++;
        }
        Log.Info($"{pictures / Math.Max(1, clock.Elapsed.TotalSeconds - from):F0} pictures and {(Clock.Steps - stepsBefore) / Math.Max(1, clock.Elapsed.TotalSeconds - from):F0} steps a second");
    }

    private static void KeepScreenAsAsked()
    {
        if (SDL_ScreenSaverEnabled() != Display.StaysOn) return;
        if (Display.StaysOn) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }

    private void Draw()
    {
        var (x, y, width, height) = window.Picture;
        if (width != window.Width || height != window.Height) ClearWindow();
        renderer!.Draw(width, height, 0, x, y);
        window.Show();
    }

    private void ClearWindow()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    private unsafe void HandleEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    App.Quit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    App.SetFocus(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    devices.LetGo();
                    App.SetFocus(false);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                    window.Measure();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullscreenKey(e.key):
                    if (!e.key.repeat) window.ToggleFullscreen();
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    devices.MoveMouse(window.FractionOf(e.motion.x, e.motion.y));
                    pointerMoved = clock.Elapsed.TotalSeconds;
                    SDL_ShowCursor();
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                    if (e.button.Button == SDLButton.SDL_BUTTON_LEFT) devices.PressMouse(e.button.down);
                    break;
                default:
                    devices.Handle(e);
                    break;
            }
        }
        if (clock.Elapsed.TotalSeconds - pointerMoved > PointerRest && SDL_CursorVisible()) SDL_HideCursor();
    }

    private static bool IsFullscreenKey(in SDL_KeyboardEvent key) =>
        key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || (key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    public void Dispose()
    {
        Devices.Feed = null;
        devices.Dispose();
        audio?.Dispose();
        renderer?.Dispose();
        window.Dispose();
    }
}
