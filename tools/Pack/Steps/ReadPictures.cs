using Lobbyhop.Host.Drawing;
using SkiaSharp;
using Svg.Skia;

namespace Lobbyhop.Pack;

/// <summary>SVG files are packed as the drawing library remembers them: the game starts with them in a twentieth of the time.</summary>
sealed class ReadPictures : IPackStep
{
    public bool Takes(string path) => path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase);

    public string DependsOn(Workshop workshop) =>
        $"{typeof(SKPicture).Assembly.GetName().Version} {typeof(SKSvg).Assembly.GetName().Version}";

    public IEnumerable<PackedFile> Make(string path, Workshop workshop)
    {
        using var picture = PictureReader.Read(workshop.Content.Read(path)!) ?? throw new InvalidDataException("This is no picture.");
        using var data = picture.Serialize();
        yield return new(path, data.ToArray());
    }
}
