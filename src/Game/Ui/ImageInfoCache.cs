using Lobbyhop.Host.Layouts;

/// <summary>A layout's record of a picture and its placement. It only holds the values.</summary>
public sealed class ImageInfoCache : Component
{
    [Names("picture")]
    public string sprite = "";

    public Vector2 position, transform_position, localPosition, positionWorld, scale, size, imgTextureSize;
    public int sortingOrder;
}
