/*
 * Chooses the next thing to tap for the receptionist, and keeps no state of its own between calls.
 * NextTap first tries to give a waiting guest a room. Failing that, it joins the jobs found by the
 * five queries, each with an urgency, drops those the receptionist already has, and takes the most
 * urgent.
 */
using static Lobbyhop.Bot.HotelView;

namespace Lobbyhop.Bot;

/// <summary>What the receptionist should do: the least patient guest comes first, and stock is made in between.</summary>
static class DeskPlan
{
    /// <summary>Urgencies, on the scale of <see cref="Impatience"/>, of stock that has run out and of stock that has not.</summary>
    const float SoldOut = .5f, InSpareTime = -1;

    static ReceptionistController Receptionist => ReceptionistController.Instance!;
    static bool IsIdle => Receptionist.status == CharacterStatus.Free && Receptionist.GetNumPositon() == 0;

    public static Component? NextTap()
    {
        // A guest without a suitable room does not block the rest: the other jobs are then
        // considered.
        if (Guests.GetFirstCusCheckIn("CheckIn") is { } guest && RoomFor(guest) is { } room) return room.touchArea;
        var jobs = JobsOf(Receptionist);
        // The sort is stable, so at equal urgency the order of this chain decides: a tray at
        // InSpareTime goes before a barrow. With no job left the result is null.
        return Desks().Concat(Counters()).Concat(Shows()).Concat(Trays()).Concat(Garden())
            .Where(work => work.Thing is not StaffItem item || !jobs.Contains(item.PositionId))
            .OrderByDescending(static work => work.Urgency)
            .Select(static work => work.Thing.touchArea)
            .FirstOrDefault();
    }

    /// <summary>
    /// A guest who checks out always counts; any other only if a room is free and
    /// CheckHasRoomEnable says no.
    /// </summary>
    static IEnumerable<(InteractItemBase Thing, float Urgency)> Desks() =>
        from desk in Things<InteractItemBase>()
        where desk is DeskPoint or InteractItemCounter
        let guest = Guests.GetFirstCusCheckInCheckOut(desk.nameCodeManagerCus)
        where guest != null
        where guest.status == CharacterStatus.CheckOut || HasFreeRoom && !InteractItemManager.Instance!.CheckHasRoomEnable()
        select (desk, Impatience(guest.bubble));

    /// <summary>
    /// The test of the worker holds for both kinds of counter.
    /// </summary>
    static IEnumerable<(InteractItemBase Thing, float Urgency)> Counters() =>
        from counter in Things<StaffItem>()
        where counter is ServeInTime or InteractToServeFlower && counter.Worker == TargetItem.Receptionist
        let guest = GuestAt(counter)
        where guest != null && HasStock(counter, guest.currentFoodInfor!)
        select ((InteractItemBase)counter, Impatience(guest.bubble));

    /// <summary>
    /// A flower stall needs just one finished flower, whatever was ordered; a bar needs a hidden
    /// item with the order's name code.
    /// </summary>
    static bool HasStock(StaffItem counter, FoodInfor order) => counter switch
    {
        InteractToServeFlower stall => Count(stall.listFlower, FlowerStatus.Done) > 0,
        ServeInTime bar => ItemFillUpData.Current(bar.itemFillDatas, bar.fillUpItemBy)?.GetHideItem(order.nameCode) != null,
        _ => false,
    };

    static IEnumerable<(InteractItemBase Thing, float Urgency)> Shows() =>
        from stage in Things<MusicShowController>()
        where stage.orderAuto.canServe
        select ((InteractItemBase)stage, Impatience(stage.orderAuto));

    /// <summary>
    /// With 4 places, an idle receptionist refills at a stock of 2 or less. An empty machine counts
    /// even when she is busy, but a guest whose impatience is above SoldOut still goes first.
    /// </summary>
    static IEnumerable<(InteractItemBase Thing, float Urgency)> Trays() =>
        from machine in Things<InteractToCreatOtherItem>()
        where machine.autoCreatFood?.timer.IsPlaying() != true
        let stock = StockOf(machine.objCreat ?? machine.autoCreatFood!.Node)
        let places = UpgradeGameplayManager.GetUpgradeConfig(machine.Get<ResourceFile>()!.upgradeByConfigName)!.quantity
        where stock == 0 || IsIdle && stock <= places / 2
        select ((InteractItemBase)machine, stock == 0 ? SoldOut : InSpareTime);

    static IEnumerable<(InteractItemBase Thing, float Urgency)> Garden() =>
        from barrow in Things<InteractToSeedsFlower>()
        where IsIdle && Count(barrow.listFlower, FlowerStatus.Base) > 0
        select ((InteractItemBase)barrow, InSpareTime);

    /// <summary>The one that the guest asked for, else any; where wishes are counted, a patient guest can wait for it.</summary>
    static InteractToMove? RoomFor(CustomerController guest)
    {
        var free = Rooms.Where(static r => r.GetCurrentAnim() == RoomAnim.Enable).ToList();
        var wished = free.Find(r => GamePlayConfig.Instance!.GetRoomNameCodeOrder(r.Node.Name) == guest.currentFoodInfor?.nameCode);
        bool waits = GamePlayManager.Instance!.currentLevelData.match_keys > 0 && guest.bubble.status == BubbleStatus.Happy;
        // Null makes the guest wait for the wished room. Once the bubble is no longer Happy, any
        // free room will do.
        return wished ?? (waits ? null : free.FirstOrDefault());
    }
}
