/*
 * Shows one bag order as one of two pictures, wanted or delivered. SetStatusOrder names the bag
 * and shows the first, SetStatusOrderDone swaps them, and HideOrder clears both.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>A bag that a room waits for, or has got before its guest.</summary>
public sealed class BagOrderItem : Component
{
    public Image itemOrder = null!, itemOrderDone = null!;

    /// <summary>Where the delivery's coins rise.</summary>
    public Node rootAnim = null!;
    public int touchHelpId = -1;

    public string bagName { get; private set; } = "";

    protected override void OnEnable() => HideOrder();

    public void HideOrder()
    {
        itemOrder.Node.Active = itemOrderDone.Node.Active = false;
        bagName = "";
    }

    public void SetStatusOrder(string itemName)
    {
        // The wanted picture has "-1" after the bag's name: "bag" loads "bag-1" here and "bag"
        // below.
        itemOrder.Picture = ResourceManager.Instance.GetSpriteGameplay(itemName + "-1");
        itemOrderDone.Picture = ResourceManager.Instance.GetSpriteGameplay(itemName);
        (itemOrder.Node.Active, itemOrderDone.Node.Active) = (true, false);
        bagName = itemName;
    }

    public void SetStatusOrderDone() => (itemOrder.Node.Active, itemOrderDone.Node.Active) = (false, true);
    /// <summary>
    /// False once delivered, although bagName stays until HideOrder.
    /// </summary>
    public bool HasOrder() => itemOrder.Node.Active;
}
