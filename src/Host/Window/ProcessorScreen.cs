using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Draws into the window's own memory, for machines without OpenGL.</summary>
sealed unsafe class ProcessorScreen : Screen
{
    SKSurface? surface;
    (nint Pixels, int Width, int Height) drawnOn;

    /// <exception cref="NoWindowException">The system has no memory to draw into either.</exception>
    public ProcessorScreen(SDL_Window* window) : base(window)
    {
        if (SDL_GetWindowSurface(window) == null) throw new NoWindowException(SDL_GetError());
    }

    public override SKCanvas Begin(int width, int height)
    {
        // A resize gives the window a new surface, sometimes at the old address.
        var memory = SDL_GetWindowSurface(Window);
        if (memory == null) throw new InvalidOperationException($"The window has no memory for its picture: {SDL_GetError()}");
        if (surface != null && drawnOn == (memory->pixels, memory->w, memory->h)) return surface.Canvas;
        surface?.Dispose();
        drawnOn = (memory->pixels, memory->w, memory->h);
        surface = SKSurface.Create(new SKImageInfo(memory->w, memory->h, SKColorType.Bgra8888, SKAlphaType.Opaque), memory->pixels,
            memory->pitch);
        return surface.Canvas;
    }

    public override void Show() => SDL_UpdateWindowSurface(Window);
    public override void Dispose() => surface?.Dispose();
}
