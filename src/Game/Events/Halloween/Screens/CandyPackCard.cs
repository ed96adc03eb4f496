/*
 * Fills one shop card from a pack; CandyShop calls Show again when the sale state may have
 * changed.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHalloween;

/// <summary>One pack of the candy shop.</summary>
public sealed class CandyPackCard : Component
{
    public Label txtCandyAdded = null!;
    public RewardList rewards = null!;
    public Button btnBuy = null!;
    public StorePrice txtPrice = null!;

    public void Show(IapPack pack, bool forSale)
    {
        txtCandyAdded.SetTextI18n("Halloween/candies", "CANDY", pack.candyAdded);
        // Candy has its own label, and doubling is left out too, so the list holds just the other
        // rewards.
        rewards.Show(pack.rewards.FindAll(static reward => reward.type is not (RewardType.Candy or RewardType.DoubleCandy)));
        txtPrice.Show(pack.productId);
        btnBuy.Interactable = forSale;
    }
}
