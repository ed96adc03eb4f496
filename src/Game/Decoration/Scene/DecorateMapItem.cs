namespace Decorate;

/// <summary>The root of an area. The camera stays within its node.</summary>
public sealed class DecorateMapItem : Component
{
    /// <summary>Half the height that is seen at first.</summary>
    public float default_scale = 10;
}
