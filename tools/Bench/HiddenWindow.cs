/*
 * Gives the benchmark an OpenGL canvas whose frames don't wait for the monitor. Open is the way to
 * get one; after that each frame takes Begin, the drawing on its canvas and then Show.
 */
using Lobbyhop.Host.Window;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

/// <summary>The game's own OpenGL screen, without the wait for the display.</summary>
sealed unsafe class HiddenWindow : IDisposable
{
    readonly SDL_Window* window;
    readonly GlScreen screen;

    HiddenWindow(SDL_Window* window, GlScreen screen)
    {
        this.window = window;
        this.screen = screen;
        // Applies to the current OpenGL context, so the screen must have been opened before.
        SDL_GL_SetSwapInterval(0);
    }

    /// <summary>None where there is no display or no OpenGL.</summary>
    public static HiddenWindow? Open()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return null;
        GlScreen.Prepare();
        var window = SDL_CreateWindow("Bench", (int)View.Width, (int)View.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        return window != null && GlScreen.Open(window) is { } screen ? new(window, screen) : null;
    }

    public SKCanvas Begin() => screen.Begin((int)View.Width, (int)View.Height);
    public void Show() => screen.Show();

    /// <summary>
    /// The screen goes before the window it draws to, and SDL itself last.
    /// </summary>
    public void Dispose()
    {
        screen.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
