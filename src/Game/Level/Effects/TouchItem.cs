using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Ripples on one thing, as many at a time as it has pictures.</summary>
public sealed class TouchItem : Component
{
    const float Spread = 1, FadeOut = .2f;

    public int touchId;
    public List<Image> listImage = [];

    public void Show()
    {
        if (listImage.Find(static i => !i.Node.Active)?.Node is not { } ripple) return;
        (ripple.Active, ripple.Opacity, ripple.Scale) = (true, 1, Vector2.One);
        ripple.ScaleTo(3, Spread);
        ripple.Sequence().Append(ripple.FadeTo(.7f, Spread)).Append(ripple.FadeTo(0, FadeOut)).Then(() => ripple.Active = false);
    }
}
