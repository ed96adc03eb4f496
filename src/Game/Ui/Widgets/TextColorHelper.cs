using Lobbyhop.Host.Drawing;

/// <summary>A text over a progress bar: its outline changes once the bar has reached it.</summary>
public sealed class TextColorHelper : Component
{
    public Color colorDefault = Color.Black, colorAfter = Color.Black;

    /// <summary>How full the bar is when it reaches the text.</summary>
    public float processValue = .5f;
    public Image? fillImage;

    protected override void OnFrame(float seconds)
    {
        if (fillImage != null) Get<Label>()!.Outline = fillImage.Fill < processValue ? colorDefault : colorAfter;
    }
}
