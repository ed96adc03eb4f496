using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>An image that was rendered at one size and can be rendered again.</summary>
/// <param name="forget">Removes it from its owner's cache.</param>
sealed class Rendition(SKImage image, Action<Rendition> forget)
{
    public SKImage Image { get; } = image;
    public int Bytes { get; } = image.Width * image.Height * 4;

    /// <summary>In frames of <see cref="PictureMemory.Now"/>.</summary>
    public long LastUse { get; set; }

    public void Release()
    {
        forget(this);
        Image.Dispose();
    }
}
