namespace Lobbyhop.Host.Drawing;

/// <summary>Nine-slice borders, in units of the file. With scale 0 they scale with the stretched height.</summary>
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
