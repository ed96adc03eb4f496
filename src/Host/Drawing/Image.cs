namespace Lobbyhop.Host.Drawing;

/// <summary>Where a filled picture begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }

/// <summary>A picture as large as its node. Pieces with borders (see art/slices.txt) keep them when they stretch.</summary>
public class Image : Drawable
{
    /// <summary>The picture's name, see <see cref="Pictures"/>. Empty: nothing is drawn, but touches are still kept.</summary>
    public string Picture { get; set; } = "";

    /// <summary>The picture itself, for those without a name, such as downloaded ones.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Fits into the node without changing its shape.</summary>
    public bool KeepShape { get; set; }

    /// <summary>How much of it is there, 0 to 1: progress bars, cooldowns.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    /// <summary>Mirrored, left for right.</summary>
    public bool Flip { get; set; }

    /// <summary>How large borders are drawn; 0: as the table says.</summary>
    public float BorderScale { get; set; }

    /// <summary>Gives the node the picture's own size.</summary>
    public void UseNaturalSize() { }

    protected internal override void Draw(Painter painter) { }
}
