/// <summary>How an icon shows that something has reached it: larger, smaller, as it was.</summary>
public static class IconPulse
{
    public static Sequence Pulse(this Node icon) =>
        icon.Sequence().Append(icon.ScaleTo(1.2f, .25f)).Append(icon.ScaleTo(.9f, .15f)).Append(icon.ScaleTo(1, .1f));
}
