/*
 * Sets the window's icon in two steps: a background task draws the picture into a bitmap, then a
 * call posted to the stage's mailbox gives it to SDL and frees it.
 */
using SDL;
using SkiaSharp;
using Lobbyhop.Host.Drawing;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

static unsafe class WindowIcon
{
    const int Size = 128;

    /// <summary>Draws it on another thread: the player waits for the first scene, not for this.</summary>
    public static void Set(SDL_Window* window, string picture, Stage stage) => BackgroundTasks.Run(picture, name =>
    {
        if (stage.Pictures.Find(name) is not { } sprite) return;
        var bitmap = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using (var canvas = new SKCanvas(bitmap)) sprite.DrawArt(canvas, SKRect.Create(Size, Size));
        stage.Mailbox.Post(() => Set(window, bitmap));
    });

    static void Set(SDL_Window* window, SKBitmap bitmap)
    {
        // Borrows the bitmap's pixels, so the bitmap must outlive it. ABGR names the bits from the
        // highest, which is RGBA in little-endian memory.
        var icon = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
        bitmap.Dispose();
    }
}
