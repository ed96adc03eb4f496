namespace Lobbyhop.Host.Drawing;

/// <summary>What keeps its shape when a picture stretches, in units of its file. Scale 0: as high as the picture is stretched.</summary>
readonly record struct Borders(float Left, float Top, float Right, float Bottom, float Scale)
{
    /// <summary>The scale the borders are drawn at: never larger than fits.</summary>
    public float ScaleFor(float width, float height, float fileHeight, float wanted)
    {
        if (wanted == 0) wanted = Scale;
        float most = Math.Min(width / (Left + Right), height / (Top + Bottom));
        return Math.Min(wanted == 0 ? height / fileHeight : wanted, most);
    }
}
