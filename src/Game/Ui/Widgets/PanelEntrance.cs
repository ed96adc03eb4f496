using Lobbyhop.Host.Drawing;

/// <summary>How a window appears: a little too large, a little too small, there.</summary>
public static class PanelEntrance
{
    public const float Seconds = 3 * Step;
    const float Step = .15f;

    /// <summary>Until a window that no click has opened is there, taps are meant for what was there before, and do nothing.</summary>
    /// <param name="owner">Ends with it.</param>
    public static Sequence BounceIn(this Node root, Node owner)
    {
        var pointers = Stage.Current.Pointers;
        if (!pointers.IsAnswering) pointers.Ignore(Seconds);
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
