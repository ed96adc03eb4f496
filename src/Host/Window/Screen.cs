using SDL;
using SkiaSharp;

namespace Lobbyhop.Host.Window;

/// <summary>What a window's frames are drawn on.</summary>
abstract unsafe class Screen(SDL_Window* window) : IDisposable
{
    protected SDL_Window* Window { get; } = window;

    /// <summary>A canvas as large as the window. What the last frame left on it is undefined.</summary>
    public abstract SKCanvas Begin(int width, int height);

    public abstract void Show();
    public virtual void Dispose() { }
}
