using Lobbyhop.Host.Drawing;

namespace EventHalloween;

/// <summary>Swaps the picture on its node with that picture's "_down" form.</summary>
public sealed class FlappingBat : Component
{
    const float Beat = .18f;

    protected override void OnStart()
    {
        var image = Get<Image>()!;
        string up = image.Picture, down = up + "_down";
        Node.Every(Beat, () => image.Picture = image.Picture == up ? down : up);
    }
}
