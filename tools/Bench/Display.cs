using Lobbyhop.Host.Window;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

/// <summary>The game's own OpenGL screen without the wait for the monitor, or a surface that the processor draws on.</summary>
sealed unsafe class Display : IDisposable
{
    public static readonly SKRect Bounds = new(0, 0, View.Width, View.Height);

    readonly SDL_Window* window;
    readonly GlScreen? screen;
    readonly SKSurface? surface;

    /// <param name="onProcessor">Also the fallback where there is no display or no OpenGL.</param>
    public Display(bool onProcessor = false)
    {
        // Mesa's software OpenGL then fills the pixels on the calling thread, where they are measured.
        SDL_setenv_unsafe("LP_NUM_THREADS", "0", 1);
        if (!onProcessor && SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            GlScreen.Prepare();
            window = SDL_CreateWindow("Bench", (int)View.Width, (int)View.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window != null) screen = GlScreen.Open(window);
        }
        if (screen != null) SDL_GL_SetSwapInterval(0);
        else surface = SKSurface.Create(new SKImageInfo((int)View.Width, (int)View.Height));
    }

    public string Name => screen != null ? "OpenGL" : "the processor";

    public void Show(Action<SKCanvas> draw)
    {
        var canvas = screen?.Begin((int)View.Width, (int)View.Height) ?? surface!.Canvas;
        canvas.Clear(SKColors.Black);
        draw(canvas);
        screen?.Show();
    }

    /// <summary>Returns the milliseconds that it took.</summary>
    public double Show(SKPicture frame) => ThreadTime.Of(() => Show(canvas => canvas.DrawPicture(frame)));

    public void Dispose()
    {
        surface?.Dispose();
        screen?.Dispose();
        if (window != null) SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
