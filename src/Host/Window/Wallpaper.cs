/*
 * Fills the bars around the game with a repeated tile. A background task draws the picture once
 * into an image and posts it to the stage's mailbox, from where Hang makes it the shader of the
 * paint that Draw uses. Without a picture, or if it isn't found, the paint stays black.
 */
using Lobbyhop.Host.Drawing;
using SkiaSharp;

namespace Lobbyhop.Host.Window;

/// <summary>A picture, repeated, in the bars beside the game. They are black until it is drawn.</summary>
sealed class Wallpaper : IDisposable
{
    const int Tile = 96;
    readonly SKPaint paint = new() { Color = SKColors.Black };

    public Wallpaper(string? picture, Stage stage)
    {
        if (picture != null) BackgroundTasks.Run(picture, name =>
        {
            if (stage.Pictures.Find(name) is not { } sprite) return;
            using var surface = SKSurface.Create(new SKImageInfo(Tile, Tile));
            sprite.DrawArt(surface.Canvas, SKRect.Create(Tile, Tile));
            // Outlives the surface, so Hang has to dispose of it.
            var image = surface.Snapshot();
            stage.Mailbox.Post(() => Hang(image));
        });
    }

    void Hang(SKImage image)
    {
        using (image) paint.Shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
        paint.Color = SKColors.White;
    }

    public void Draw(SKCanvas canvas, SKRect game, int width, int height)
    {
        // The game covers the whole window, so there are no bars.
        if (game.Width >= width && game.Height >= height) return;
        canvas.Save();
        canvas.ClipRect(game, SKClipOperation.Difference);
        canvas.DrawRect(0, 0, width, height, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        paint.Shader?.Dispose();
        paint.Dispose();
    }
}
