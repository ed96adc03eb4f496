using SDL;
using SkiaSharp;
using Lobbyhop.Host.Drawing;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

static unsafe class WindowIcon
{
    const int Size = 128;

    public static void Set(SDL_Window* window, Sprite picture)
    {
        using var bitmap = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using (var canvas = new SKCanvas(bitmap)) picture.DrawArt(canvas, SKRect.Create(Size, Size));
        var icon = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
