/*
 * Handles the gem and card buttons of the fitting room. Both start with BeginOrder, which reports
 * the click and makes an order only for an outfit not yet owned. If gems are short the gem shop
 * opens; if cards are short a popup offers gems instead and calls Convert on consent. A paid order
 * goes on to OnClickBtnUseThis and then to the success event.
 */
namespace Fashion;

// Buying the viewed outfit. It is put on at once.
public sealed partial class UIFashion
{
    /// <summary>As in the names of analytics events.</summary>
    string Role => Viewing.IsForWaiter ? "Waiter" : "Receptionist";

    void OnClickBuyGem()
    {
        if (BeginOrder("BuyGemClick") is not { } order) return;
        if (order.MissingGems > 0)
        {
            UIUtils.OpenSmallIAP(order.MissingGems);
            return;
        }
        order.PayWithGems();
        // Has to follow the payment, because it returns early for an outfit that is not owned.
        OnClickBtnUseThis();
        GameAnalytics.TrackEvent($"Fashion{Role}BuyGemSuccess", Report());
    }

    void OnClickBuyCard()
    {
        if (BeginOrder("BuyCardClick") is not { } order) return;
        if (order.MissingCards > 0)
        {
            PopupManager.Instance.OpenPopup<UIFashionCardConvertController>(UIConstants.UIFashionCardConvert,
                popup => popup.Init(order, () => Convert(order)));
            return;
        }
        order.PayWithCards();
        OnPaidWithCards(isConvert: "0");
    }

    void Convert(FashionOrder order)
    {
        // The gems are checked only now, after the player has agreed to convert.
        if (CurrencyManager.GetGem() < order.GemsForMissingCards)
        {
            UIUtils.OpenSmallIAP(order.GemsForMissingCards);
            return;
        }
        order.PayWithBoth();
        OnPaidWithCards(isConvert: "1");
    }

    void OnPaidWithCards(string isConvert)
    {
        OnClickBtnUseThis();
        GameAnalytics.TrackEvent($"Fashion{Role}BuyCardSuccess", new(Report()) { ["is_convert"] = isConvert });
    }

    /// <summary>Null if the outfit has become the player's meanwhile.</summary>
    FashionOrder? BeginOrder(string click)
    {
        GameAnalytics.TrackEvent($"Fashion{Role}{click}", Report());
        if (!Viewing.CheckIsOwnThisFashion()) return new(Viewing);
        // Repaints the buttons, which still offered the outfit for sale.
        ShowOutfit();
        return null;
    }

    Dictionary<string, object> Report() => new() { ["item_id"] = $"{Viewing.id}" };
}
