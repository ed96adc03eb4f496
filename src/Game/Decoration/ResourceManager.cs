using Lobbyhop.Host.Drawing;

namespace Decorate;

/// <summary>The area's two atlases. A picture is read when it is first asked for, so looks that are not in use cost nothing.</summary>
public static class ResourceManager
{
    /// <param name="variant">0 for the look before the item is decorated.</param>
    public static string LookName(string name, int variant) => $"decoration/deco_atlas{DecorateManager.currentId}/{name}-{variant}";

    public static string PreviewName(ItemInfor item, int variant) =>
        $"decoration/deco_preview{DecorateManager.currentId}/{item.img_preview}-{variant}";

    public static Sprite? GetLook(string name, int variant) => Find(LookName(name, variant));
    public static Sprite? GetSpritePreview(ItemInfor item, int variant) => Find(PreviewName(item, variant));

    static Sprite? Find(string name) => Stage.Current.Pictures.Has(name) ? Stage.Current.Pictures.Find(name) : null;
}
