/*
 * Holds one bag. ShelfController reads the node's Active flag as taken or free, so LoadImg fills
 * the place and Reset empties it.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>A place on the shelf for bags.</summary>
public sealed class CusBagItem : Component
{
    public Image imgItem = null!;

    public string itemName { get; private set; } = "";

    public void Reset()
    {
        Node.Active = false;
        itemName = "";
    }

    public void LoadImg(string itemNameCode)
    {
        itemName = itemNameCode;
        imgItem.Picture = ResourceManager.Instance.GetSpriteGameplay(itemNameCode);
        Node.Active = true;
    }
}
