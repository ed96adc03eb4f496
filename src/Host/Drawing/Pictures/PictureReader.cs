using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Lobbyhop.Host.Drawing;

/// <summary>Decodes picture files, detecting the format from the content.</summary>
static class PictureReader
{
    static PictureReader()
    {
        // Downloaded SVG files must not be able to load other files.
        SvgDocument.ResolveExternalImages = SvgDocument.ResolveExternalElements = SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
    }

    /// <summary>Decodes a picture of the game's own content, which the packer may have precompiled.</summary>
    public static SKPicture? ReadOwn(byte[] data) => data.AsSpan().StartsWith("skiapict"u8) ? SKPicture.Deserialize(data) : Read(data);

    /// <summary>Null if the data is neither SVG nor a bitmap format.</summary>
    public static SKPicture? Read(byte[] data) => LooksLikeText(data) ? ReadSvg(data) : ReadPhoto(data);

    /// <summary>Reads a small drawing, so that the SVG library's code is compiled. That takes over 100 ms.</summary>
    public static void WarmUp() => ReadSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" viewBox="0 0 9 9"><defs>
        <linearGradient id="a"><stop stop-color="#fff"/><stop offset="1"/></linearGradient><clipPath id="b"><circle r="9"/></clipPath>
        </defs><g clip-path="url(#b)" transform="scale(2)" opacity=".5"><rect width="4" height="4" rx="1" fill="url(#a)"/>
        <ellipse rx="2" ry="1"/><path d="M0 0h2q1 1 2 2c1 1 2 2 3 1a1 1 0 0 1 1 1z" stroke="#000" stroke-linejoin="round"/></g></svg>
        """u8.ToArray())?.Dispose();

    static bool LooksLikeText(byte[] data)
    {
        var text = data.AsSpan();
        if (text.StartsWith("\ufeff"u8)) text = text[3..];
        foreach (byte b in text)
            if (b > ' ') return b == '<';
        return false;
    }

    static SKPicture? ReadSvg(byte[] data)
    {
        var svg = new SKSvg();
        svg.Settings.EnableJavaScript = false;
        return svg.Load(new MemoryStream(data));
    }

    static SKPicture? ReadPhoto(byte[] data)
    {
        using var image = SKImage.FromEncodedData(data);
        if (image == null) return null;
        using var recorder = new SKPictureRecorder();
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        recorder.BeginRecording(new SKRect(0, 0, image.Width, image.Height)).DrawImage(image, 0, 0, smooth);
        return recorder.EndRecording();
    }
}
