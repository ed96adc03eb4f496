/*
 * Prepares the order of the first guest in a queue and pays it out after a timed wait. Work
 * settles the guest, the order and the stock unit, starts the staff member and the bar, and hands
 * everything to Serve. Serve checks the guest again before anything is earned. The stock unit
 * stays shown until then, so an order given up meanwhile uses up no stock.
 */
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>A counter where somebody prepares the first guest's order and hands it over.</summary>
public sealed class ServeInTime : StaffItem
{
    public TargetItem target;
    public ShowFoodTimer? showTimerItem;

    /// <summary>What the guest then carries on the head.</summary>
    public string takeItemOnHead = "";

    /// <summary>Whose upgrade decides over the stock; empty: there is always enough.</summary>
    [Names("upgrade")]
    public string fillUpItemBy = "";
    public List<ItemFillUpData> itemFillDatas = [];

    /// <summary>The hint at what fills the stock.</summary>
    public int touchHelperId = -1;

    public override TargetItem Worker => target;

    protected override void OnEnable()
    {
        showTimerItem ??= Get<ShowFoodTimer>();
        base.OnEnable();
    }

    protected internal override void Work()
    {
        var staff = Staff!;
        if (CustomerManager.Instance!.GetFirstCusInDic(nameCodeManagerCus) is not { } guest
            || guest.GetPreviousFoodInfor() is not { } order)
        {
            staff.HandleDontHaveItem();
            return;
        }
        Node? unit = null;
        // Two different nulls meet here. No stock means that supply is not counted, and work goes
        // on without a unit; a stock that yields no unit means that this dish has run out.
        if (Stock() is { } stock && (unit = stock.GetHideItem(order.nameCode)) == null)
        {
            staff.bubble.ShowBubbleFood(order);
            if (touchHelperId != -1) TouchHelper.Instance?.ShowTouchId(touchHelperId);
            staff.HandleDontHaveItem();
            return;
        }
        if (showTimerItem == null) Log.Error("show timer null");
        float time = showTimerItem?.GetTimePlay(staff.charType) ?? 0;
        if (staff is ReceptionistController receptionist) receptionist.DoingInTime();
        else Waiter.DoingInTime(time);
        // Has to come after DoingInTime: at time 0 Play runs Serve, and with it Release, before it
        // returns.
        if (showTimerItem == null) Serve(staff, guest, order, unit, time);
        else showTimerItem.Play(time, () => Serve(staff, guest, order, unit, time));
    }

    /// <summary>
    /// Null switches the supply check off. That happens for an empty fillUpItemBy, for an empty
    /// list and, after a log entry, when no entry has the current upgrade level.
    /// </summary>
    ItemFillUpData? Stock()
    {
        if (fillUpItemBy == "" || itemFillDatas.Count == 0) return null;
        var stock = ItemFillUpData.Current(itemFillDatas, fillUpItemBy);
        if (stock == null) Log.Error("null item hide data at ServeInTime");
        return stock;
    }

    void Serve(StaffController staff, CustomerController guest, FoodInfor order, Node? unit, float time)
    {
        // The guest may have lost patience meanwhile, and want something else by now.
        if (!guest.ReadyToSelect() || guest.GetPreviousFoodInfor() != order)
        {
            ReleaseInVain(staff);
            return;
        }
        if (takeItemOnHead != "")
        {
            if (GamePlayConfig.Instance!.GetFoodInforByNameCode(takeItemOnHead) is { } carried) guest.TakeItemOnHead(carried);
            else Log.Error("take item null");
        }
        guest.AddCoinServeFood(order);
        guest.SetStatusServeDone(isShowHappy: true);
        if (unit != null) unit.Active = false;
        // At time 0 the bar is never shown, so this animation is what marks the work as done.
        if (time <= 0) showTimerItem?.PlayAnimFastCook();
        Release(staff);
    }
}
