using System.Numerics;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Layouts;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Where a filled picture begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }

/// <summary>A picture as large as its node. Pieces with borders (see art/pictures.txt) keep them when they stretch.</summary>
public class Image : Drawable
{
    string picture = "";
    Sprite? sprite;
    bool looked = true;
    float fill = 1;

    /// <summary>The picture's name, see <see cref="Pictures"/>. If empty, nothing is drawn, but the image still blocks touches.</summary>
    [Names("picture")]
    public string Picture
    {
        get => picture;
        set
        {
            if (picture == value) return;
            (picture, sprite, looked) = (value, null, value == "");
        }
    }

    /// <summary>Sets the picture directly, for those without a name, such as downloaded ones.</summary>
    public Sprite? Sprite
    {
        get
        {
            if (!looked) (sprite, looked) = (Stage.Pictures.Find(picture), true);
            return sprite;
        }
        set => (picture, sprite, looked) = (value?.Name ?? "", value, true);
    }

    /// <summary>Fits into the node without changing its shape.</summary>
    public bool KeepShape { get; set; }

    /// <summary>The drawn fraction, 0 to 1, for progress bars and cooldowns.</summary>
    public float Fill { get => fill; set => fill = Math.Clamp(value, 0, 1); }
    public FillFrom FillFrom { get; set; }

    /// <summary>Mirrored, left for right.</summary>
    public bool Flip { get; set; }

    /// <summary>How large borders are drawn; 0: as the table says.</summary>
    public float BorderScale { get; set; }

    /// <summary>Draws only the borders, to save filling a middle that something else covers.</summary>
    public bool Hollow { get; set; }

    /// <summary>Gives the node the picture's own size.</summary>
    public void UseNaturalSize()
    {
        if (Sprite != null) Node.Size = Sprite.Size;
    }

    /// <summary>Without a size in the layout the node takes the picture's size, unless it is sized by its content.</summary>
    protected internal override void OnCreate()
    {
        if (Node.SizeDelta == default && Node.AnchorMin == Node.AnchorMax && Get<ILayoutGroup>() == null) UseNaturalSize();
    }

    internal override Box? OpaqueBox
    {
        get
        {
            if (fill < 1 || Tint.A < 1 || KeepShape || Hollow || Flip || Sprite is not { Renditions.IsOpaque: true } picture) return null;
            var box = Node.Box;
            if (box.Width <= 0 || box.Height <= 0) return null;
            if (picture.Borders is not { } borders) return box;
            float scale = borders.ScaleFor(box.Width, box.Height, picture.FileSize.Y, BorderScale);
            return new(box.X + borders.Left * scale, box.Y + borders.Bottom * scale,
                box.Width - (borders.Left + borders.Right) * scale, box.Height - (borders.Top + borders.Bottom) * scale);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (fill <= 0 || Sprite is not { } picture) return;
        var place = DrawnBox;
        if (Flip)
        {
            painter.Mirror();
            place = new(-place.Right, place.Top, -place.Left, place.Bottom);
        }
        if (KeepShape) place = Fit(place, picture);
        if (fill >= 1) painter.Draw(picture, place, Tint, BorderScale, Hollow);
        else if (FillFrom >= FillFrom.Clockwise) DrawPie(painter, picture, place);
        else if (picture.Borders != null) painter.Draw(picture, ShortenWithEnds(place), Tint, BorderScale);
        else painter.DrawPart(picture, place, FilledPart(), Tint);
    }

    static SKRect Fit(SKRect place, Sprite picture)
    {
        float zoom = Math.Min(place.Width / picture.FileSize.X, place.Height / picture.FileSize.Y);
        float width = picture.FileSize.X * zoom, height = picture.FileSize.Y * zoom;
        return SKRect.Create(place.MidX - width / 2, place.MidY - height / 2, width, height);
    }

    SKRect FilledPart() => FillFrom switch
    {
        FillFrom.Left => new(0, 0, fill, 1),
        FillFrom.Right => new(1 - fill, 0, 1, 1),
        FillFrom.Top => new(0, 0, 1, fill),
        _ => new(0, 1 - fill, 1, 1),
    };

    /// <summary>A bar keeps both its round ends, so it is never shorter than it is thick.</summary>
    SKRect ShortenWithEnds(SKRect place)
    {
        float width = Math.Max(place.Width * fill, Math.Min(place.Width, place.Height));
        float height = Math.Max(place.Height * fill, Math.Min(place.Width, place.Height));
        return FillFrom switch
        {
            FillFrom.Left => new(place.Left, place.Top, place.Left + width, place.Bottom),
            FillFrom.Right => new(place.Right - width, place.Top, place.Right, place.Bottom),
            FillFrom.Top => new(place.Left, place.Top, place.Right, place.Top + height),
            _ => new(place.Left, place.Bottom - height, place.Right, place.Bottom),
        };
    }

    void DrawPie(Painter painter, Sprite picture, SKRect place)
    {
        // The wedge reaches beyond the corners, so that only its straight edges cut.
        float reach = place.Width + place.Height;
        painter.Canvas.Save();
        painter.Enter(new(FillFrom == FillFrom.Clockwise ? reach : -reach, 0, 0, reach, place.MidX, place.MidY));
        painter.Canvas.ClipPath(Wedges.Of(fill), antialias: true);
        painter.Enter(Matrix3x2.Identity);
        painter.Draw(picture, place, Tint, BorderScale);
        painter.Canvas.Restore();
    }
}
