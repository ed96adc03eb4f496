using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>In the upgrade screen: the cheapest thing first, as long as there are coins.</summary>
sealed class Shopping(UpgradeController shop, Finger finger)
{
    int Hotel => shop.upgradeArgs.mapId;

    /// <summary>False when there is nothing to buy, or something lies over the screen.</summary>
    public bool GoOn()
    {
        if (!finger.Reaches(shop.btnClose!)) return false;
        var next = shop.Node.GetAllBelow<UpgradeItem>(hiddenToo: false).Where(CanBuy).MinBy(static i => i.Progress.Next.costCoin);
        if (next == null) return false;
        if (next.imgSelect.Node.Active) return finger.Tap(shop.upgradeDetail.btnUpgrade);
        if (finger.Tap(next.btnSelect)) return true;
        finger.ScrollTowards(next.Node);
        return true;
    }

    bool CanBuy(UpgradeItem item)
    {
        var next = item.Progress.Next;
        return item.Progress.GetUpgradeStateEnum() == Upgrade_State.Available
            && next.costCoin <= CurrencyManager.GetCoin(Hotel) && next.costGem <= CurrencyManager.GetGem();
    }
}
