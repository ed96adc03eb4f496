using Lobbyhop.Host.Drawing;

/// <summary>How a window appears: a little too large, a little too small, there.</summary>
public static class PanelEntrance
{
    const float Step = .15f;

    /// <param name="owner">Ends with it.</param>
    public static Sequence BounceIn(this Node root, Node owner)
    {
        root.Scale = new(.8f);
        return owner.Sequence().Append(root.ScaleTo(1.03f, Step)).Append(root.ScaleTo(.99f, Step)).Append(root.ScaleTo(1, Step));
    }

    /// <summary>What lies behind steps back.</summary>
    public static void Darken(this Image shade)
    {
        shade.Tint = Color.White.WithAlpha(.4f);
        shade.TintTo(Color.White, .2f);
    }
}
