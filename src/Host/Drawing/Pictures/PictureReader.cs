using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Lobbyhop.Host.Drawing;

/// <summary>Makes drawings of files, told apart by what is in them.</summary>
static class PictureReader
{
    static PictureReader()
    {
        // Pictures also come from outside: they are shapes, and nothing in them may reach for other files.
        SvgDocument.ResolveExternalImages = SvgDocument.ResolveExternalElements = SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
    }

    /// <summary>A picture of the game's content, which the packer may have read already.</summary>
    public static SKPicture? ReadOwn(byte[] data) => data.AsSpan().StartsWith("skiapict"u8) ? SKPicture.Deserialize(data) : Read(data);

    /// <summary>None when it is neither SVG nor PNG, JPEG and the like.</summary>
    public static SKPicture? Read(byte[] data) => LooksLikeText(data) ? ReadSvg(data) : ReadPhoto(data);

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
