/*
 * Buys upgrades in one save and checks coins, gems, level and delivery state. BuyDelivery is
 * shared: it buys until a delivery takes long enough to be waited for or hurried. WaitForDelivery
 * lets the time pass with the game closed, Hurry pays gems to end it, and PayWithGems comes last
 * because it takes nearly all coins away.
 */
namespace Lobbyhop.Bot;

/// <summary>Upgrades bought with coins and with gems, waited for and hurried.</summary>
sealed class UpgradesTour : Tour
{
    /// <summary>
    /// Belongs to the running game, so OpenScreen has to be called again after a restart.
    /// </summary>
    UpgradeController screen = null!;

    protected override void Play()
    {
        Begin(new() { Won = 30, Coins = 100_000, Gems = 500 });
        OpenScreen();
        Picture("screen");
        WaitForDelivery();
        Hurry();
        PayWithGems();
        Game.ClearMap();
    }

    void OpenScreen()
    {
        Game.Tap(Stage.Find<UpgradeBtnController>()!.btnUpgrade);
        screen = Game.WaitFor<UpgradeController>();
    }

    /// <summary>Buys until something has to be waited for.</summary>
    UpgradeProgress BuyDelivery()
    {
        while (true)
        {
            var item = SelectNext();
            int coins = CurrencyManager.GetCoin(1);
            // Kept before the tap, because Next moves on once the upgrade is bought.
            var bought = item.Next;
            Game.Tap(screen.upgradeDetail.btnUpgrade);
            Expect(coins - bought.costCoin, CurrencyManager.GetCoin(1));
            Expect(bought.level, item.Current.level);
            // Deliveries of up to 30 seconds are waited for on the spot, and the next upgrade is
            // tried; a longer one is handed to the caller still on its way.
            if (bought.timeDelivery > 30) return item;
            TakeDelivery();
        }
    }

    UpgradeProgress SelectNext()
    {
        var row = Stage.FindAll<UpgradeItem>().First(static i => i.Progress.GetUpgradeStateEnum() == Upgrade_State.Available);
        Game.Tap(row.btnSelect);
        return row.Progress;
    }

    void TakeDelivery()
    {
        var van = Game.WaitFor<UpgradeClaimController>(60);
        Game.WaitUntil(() => van.btnClaim.IsActive);
        Picture("delivered");
        Game.Tap(van.btnClaim);
        // The van has to be gone before the next tap is meant for the screen below it.
        Game.WaitUntil(() => !van.Alive);
    }

    void WaitForDelivery()
    {
        var item = BuyDelivery();
        Picture("on_its_way");
        Expect(Upgrade_State.Count_Down, item.GetUpgradeStateEnum());
        Game.Restart(after: TimeSpan.FromSeconds(item.Current.timeDelivery));
        Game.ClearUntil<UpgradeClaimController>();
        TakeDelivery();
        // Read from the data by id, since the item found before the restart belongs to the earlier
        // game.
        Expect(1, DataManager.Get().GetDataUpgrade(1).GetModel(item.ItemId).claim_dv);
        Game.ClearMap();
        OpenScreen();
    }

    void Hurry()
    {
        var item = BuyDelivery();
        int gems = CurrencyManager.GetGem();
        Game.Tap(screen.upgradeDetail.btnSpeedUp);
        TakeDelivery();
        Check(CurrencyManager.GetGem() < gems);
        Check(item.GetUpgradeStateEnum() != Upgrade_State.Count_Down);
    }

    void PayWithGems()
    {
        CurrencyManager.SetCoin(1, 10);
        var item = SelectNext();
        // Level and gems are worked out before the purchase, which changes Next and the balance.
        // The 10 coins are spent too, so the expected coins are 0 and gems pay for the rest.
        int level = item.Next.level, gems = CurrencyManager.GetGem() - new UpgradeOrder(1, item.Next).Gems;
        Game.Tap(screen.upgradeDetail.btnUpgrade);
        var offer = Game.WaitFor<UpgradeConvertController>();
        Picture("convert");
        Game.Tap(offer.btnBuy);
        Expect((level, 0, gems), (item.Current.level, CurrencyManager.GetCoin(1), CurrencyManager.GetGem()));
    }
}
