using Lobbyhop.Host.Drawing;

/// <summary>A level of an item, reached or not.</summary>
public sealed class UpgradePoint : Component
{
    public Image imgDot = null!;

    public void SetDot(bool active) => imgDot.Node.Active = active;
}
