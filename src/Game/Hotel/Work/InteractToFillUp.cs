/*
 * Refills a stock in exchange for the item the waiter brings. Work checks his hand, fills
 * everything through FillAll, then takes the item and releases him; without it he only gets a
 * hint. The genie calls FillAll directly, so it costs no item and needs no waiter.
 */
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Where the waiter fills a counter's stock.</summary>
public sealed class InteractToFillUp : StaffItem
{
    public int posId;
    [Names("upgrade")]
    public string fillUpItemBy = "";
    public string itemRequire = "";
    public int touchHelperId = -1;
    public TargetItem target = TargetItem.MainChar;
    public List<ItemFillUpData> itemFillDatas = [];

    public override TargetItem Worker => target;
    public override int PositionId => posId;

    protected override void OnEnable()
    {
        base.OnEnable();
        this.Listen(GamePlayManager.onUsingGenie, FillAll);
    }

    protected internal override void Work()
    {
        if (!Waiter.CheckHasItem(itemRequire))
        {
            Waiter.bubble.ShowBubbleFood(GamePlayConfig.Instance!.GetFoodInforByNameCode(itemRequire));
            // An id of -1 means that there is no place to point at.
            if (touchHelperId != -1) TouchHelper.Instance?.ShowTouchId(touchHelperId);
            Waiter.HandleDontHaveItem();
            return;
        }
        FillAll();
        Waiter.RemoveHandItem(itemRequire);
        Waiter.RemoveCachePositionWithId(posId);
        Release(Waiter);
    }

    void FillAll()
    {
        // The upgrade named by fillUpItemBy selects which of the entries is filled.
        if (ItemFillUpData.Current(itemFillDatas, fillUpItemBy) is { } stock) stock.ShowAll();
        else Log.Error("null itemShowData at InteractToFillUp");
    }
}
