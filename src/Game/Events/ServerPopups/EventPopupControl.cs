using Lobbyhop.Host.Drawing;

/// <summary>What the buttons and the pack cells of a server popup share: settings from the layout, a price, a purchase.</summary>
public abstract class EventPopupControl : Component
{
    public Label? btnText;
    public List<EventPopupActionData> actionData = [];

    /// <summary>Kept, because a purchase may be granted after the window is gone.</summary>
    protected EventPopupController Window { get; private set; } = null!;
    protected int PopupId => Window.data.id;
    protected string? SuccessKey => Window.data.GetParams()?.set_key_action_success;

    /// <summary>Null if the layout has no such entry.</summary>
    protected string? this[string key] => actionData.Find(entry => entry.key == key)?.value;

    protected override void OnStart()
    {
        Window = Node.GetAbove<EventPopupController>()!;
        if (this["button_text"] == "[IAP_PRICE]" && this["product_id"] is { Length: > 0 } product)
            btnText?.Node.GetOrAdd<StorePrice>().Show(product);
    }

    protected abstract Goods GoodsOf(List<GameRewardItem> rewards);

    protected void Close() => Window.OnHide(checkAutoPopupList: true);

    /// <summary>Read before anything is paid or claimed. If it is unreadable, the window closes and the result is null.</summary>
    protected List<GameRewardItem>? ReadReward()
    {
        var rewards = JsonUtils.ReadOrLog<List<GameRewardItem>>(this["reward"] ?? "", "parse gift exception");
        if (rewards == null) Close();
        return rewards;
    }

    /// <param name="onClaim">The reward box was closed.</param>
    /// <param name="onBought">The purchase was granted and recorded.</param>
    protected void Buy(string product, Action onClaim, Action? onBought = null)
    {
        if (ReadReward() is not { } rewards) return;
        FloatUtils.TryParseExact(this["price"], out float price);
        var goods = GoodsOf(rewards);
        IAPManager.Instance.BuyProduct(product, Grant, null, price, "EVENT_POPUP", $"EVENT_POPUP_{PopupId}", goods);

        void Grant()
        {
            var report = Report(TRACK_EVENT_NAME.EVENT_POPUP_IAP);
            report["detail"] = product;
            UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = onClaim }, report);
            goods.RecordSale();
            onBought?.Invoke();
        }
    }

    protected Dictionary<string, object> Report(TRACK_EVENT_NAME changeType) => new()
    {
        ["change_type"] = changeType,
        ["des"] = PopupId,
        ["location"] = "Map",
        ["item_id"] = $"event_popup_{PopupId}",
    };
}
