using Lobbyhop.Host.Drawing;

/// <summary>The guide in this picture wears what the staff of the current hotel wear.</summary>
public sealed class GuideDress : Component
{
    protected override void OnCreate()
    {
        if (Node.Get<Image>() is { } guide) guide.Picture = HotelUtils.InUniform(guide.Picture);
    }
}
