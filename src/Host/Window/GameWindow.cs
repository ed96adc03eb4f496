/*
 * Runs a stage in an SDL window. The constructor opens the window hidden, with an OpenGL screen if
 * that works and a processor one if not, and then registers an event watch and signal handlers.
 * Run repeats three steps until closed is set: handle events, advance and draw the stage, rest.
 * Frame does the first two for a caller with its own clock. Handle keeps window matters to itself
 * and passes other events to WindowInput, which maps the mouse through the letterbox that Draw
 * stores there.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using Lobbyhop.Host.Drawing;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Shows a stage to the player: frames out, mouse and keys in, until the window is closed.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    readonly Stage stage;
    readonly WindowOptions options;
    readonly SDL_Window* window;
    readonly Screen screen;
    readonly WindowPlace place;
    readonly WindowInput input;
    readonly Wallpaper wallpaper;
    readonly Painter painter = new();
    readonly FramePacer pacer = new();
    /// <summary>
    /// Together with lastFrame this measures frame times; the first one counts from the
    /// construction of the window.
    /// </summary>
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly PosixSignalRegistration[] signals;
    /// <summary>
    /// Lets the native event watch find this object. It must stay allocated for as long as the
    /// watch is registered.
    /// </summary>
    readonly GCHandle self;
    readonly Action<Stage> draw;
    double lastFrame;
    bool shown, closed;

    /// <summary>Wayland reports no minimised window, only one of which nothing can be seen.</summary>
    static bool OnWayland => SDL_GetCurrentVideoDriver() == "wayland";

    /// <exception cref="NoWindowException">There is no screen to open one on.</exception>
    public GameWindow(Stage stage, WindowOptions options)
    {
        this.stage = stage;
        this.options = options;
        draw = Draw;
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException(SDL_GetError());
        X11Errors.Survive();
        window = Open(out screen);
        input = new WindowInput(stage, window);
        wallpaper = new Wallpaper(options.Wallpaper, stage);
        place = new WindowPlace(window, stage.Preferences.Device);
        place.Restore();
        SDL_SetWindowMinimumSize(window, (int)View.Width / 4, (int)View.Height / 4);
        self = GCHandle.Alloc(this);
        // Comes after screen, input and wallpaper are set, because the callback can call Draw,
        // which uses them all.
        SDL_AddEventWatch(&RedrawWhileDragged, GCHandle.ToIntPtr(self));
        if (options.Icon != null) WindowIcon.Set(window, options.Icon, stage);
        signals = [PosixSignalRegistration.Create(PosixSignal.SIGINT, Close), PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close)];
    }

    SDL_Window* Open(out Screen screen)
    {
        if (!options.OnProcessor)
        {
            // OpenGL attributes only count for windows created after they are set.
            GlScreen.Prepare();
            var made = Create(SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (made != null && GlScreen.Open(made) is { } gl)
            {
                screen = gl;
                return made;
            }
            Log.Info($"No OpenGL, the processor draws: {SDL_GetError()}");
            // This window was created for OpenGL, so the processor gets a new one without that
            // flag. It is null if creation itself failed.
            if (made != null) SDL_DestroyWindow(made);
        }
        // Otherwise SDL would present the software frame through OpenGL again. macOS has no other way.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var plain = Create(0);
        if (plain == null) throw new NoWindowException(SDL_GetError());
        screen = new ProcessorScreen(plain);
        return plain;
    }

    /// <summary>
    /// Hidden, so that the player sees no empty window before Draw has a scene to show.
    /// </summary>
    SDL_Window* Create(SDL_WindowFlags more) => SDL_CreateWindow(options.Title, (int)View.Width, (int)View.Height,
        SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | more);

    /// <summary>Plays until the player closes the window; everything is saved then.</summary>
    public void Run()
    {
        while (!closed)
        {
            // With null the wait leaves the event in the queue, so HandleEvents below still
            // receives what ended it.
            if (stage.Paused)
            {
                // A minimised game sleeps, apart from keeping its clocks and reminders up to date.
                SDL_WaitEventTimeout(null, 1000);
                // Advances the stage without drawing. It also uses up the time slept, so the first
                // frame after a restore doesn't get that time again.
                stage.Frame(SinceLastFrame());
                ShowReminder();
            }
            HandleEvents();
            // An event may just have paused or closed the game, so ask again before drawing.
            if (stage.Paused || closed) continue;
            stage.FrameInSteps(SinceLastFrame(), draw);
            pacer.Rest(RefreshRate());
        }
        stage.Quit();
    }

    /// <summary>One frame, for a caller that keeps the time itself instead of calling <see cref="Run"/>.</summary>
    public void Frame(double seconds)
    {
        HandleEvents();
        stage.FrameInSteps(seconds, draw);
    }

    void HandleEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Handle(e);
    }

    void ShowReminder()
    {
        // Without a callback, or when it returns null, title and taskbar stay as they are. A title
        // set here lasts until Handle sees the window restored.
        if (options.Remind?.Invoke() is not { } text) return;
        WindowTitle.Set(window, $"{options.Title}: {text}");
        SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    /// <summary>Seconds since this was asked last.</summary>
    double SinceLastFrame()
    {
        double now = watch.Elapsed.TotalSeconds, since = now - lastFrame;
        lastFrame = now;
        return since;
    }

    void Handle(in SDL_Event e)
    {
        // Order and conditions matter: a key that toggles full screen never reaches the stage, so
        // Alt+Enter is not also an Enter there. An event whose condition fails goes on to the
        // default case.
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                // Only a flag: the events still queued are handled first, then Run leaves its loop
                // and calls stage.Quit.
                closed = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED when OnWayland:
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                stage.SetPaused(true);
                break;
            // The counterpart of the occluded case: being asked to draw while paused means that
            // the window can be seen again.
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED when OnWayland && stage.Paused:
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                stage.SetPaused(false);
                WindowTitle.Set(window, options.Title);
                place.Remember();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                place.Remember();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST when !options.IgnoreFocus:
                stage.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when !options.IgnoreFocus:
                stage.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when WantsFullScreen(e.key):
                // A held key repeats, which would switch back and forth. Repeats are swallowed
                // here too.
                if (!e.key.repeat) SDL_SetWindowFullscreen(window,
                    (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                break;
            default:
                input.Handle(e);
                break;
        }
    }

    /// <summary>
    /// F11 alone, or Return with either Alt key; &amp;&amp; binds before ||.
    /// </summary>
    static bool WantsFullScreen(in SDL_KeyboardEvent key) => key.key == SDL_Keycode.SDLK_F11
        || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>A termination signal closes the game as the player would, so everything is saved.</summary>
    static void Close(PosixSignalContext signal)
    {
        // Cancels the default action, which would end the process before Run could finish.
        signal.Cancel = true;
        // Signal handlers run on another thread, so this goes through SDL's queue, which accepts
        // events from any thread. The event also wakes a paused game from its wait.
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    /// <summary>Some systems block the event loop while the window is resized. The game is paused then, but is redrawn to fit.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool RedrawWhileDragged(nint self, SDL_Event* e)
    {
        // SDL sets data1 for an expose during a live resize. Other exposes need no drawing here,
        // as the loop is running. The stage is drawn but not advanced.
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0)
            Stage.Guard((GameWindow)GCHandle.FromIntPtr(self).Target!, static w => w.Draw(w.stage));
        // SDL ignores what an event watch returns; the event is queued anyway.
        return true;
    }

    /// <summary>
    /// Draws one frame from back to front: black, wallpaper in the bars, then the game clipped to
    /// its box. Without a current scene it does nothing, and a window not shown yet stays hidden.
    /// </summary>
    void Draw(Stage stage)
    {
        if (stage.Scenes.Current == null) return;
        if (!shown) SDL_ShowWindow(window);
        shown = true;
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        // Worked out anew for each frame, so a resize takes effect at once for both picture and
        // mouse. A window of 1920 by 1200 pixels gives a box of 1920 by 1080 that starts at y 60.
        var box = input.Letterbox = Letterbox.In(width, height);
        var canvas = screen.Begin(width, height);
        canvas.Clear(SKColors.Black);
        wallpaper.Draw(canvas, box.Pixels, width, height);
        // The screen may return the same canvas next frame, so the clip must be undone or it would
        // cut off the bars then.
        canvas.Save();
        canvas.ClipRect(box.Pixels);
        painter.Open(canvas, box.Pixels);
        stage.DrawList.Draw(stage.Root, painter);
        canvas.Restore();
        screen.Show();
    }

    /// <summary>
    /// Zero if SDL knows no mode; the pacer then assumes 60. Asked every frame, since the window
    /// can move to another display.
    /// </summary>
    float RefreshRate()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return mode == null ? 0 : mode->refresh_rate;
    }

    /// <summary>
    /// The order matters: the watch goes before the handle that its callback reads, and the screen
    /// before the window it draws on.
    /// </summary>
    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        SDL_RemoveEventWatch(&RedrawWhileDragged, GCHandle.ToIntPtr(self));
        self.Free();
        input.Dispose();
        wallpaper.Dispose();
        painter.Dispose();
        screen.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
