/*
 * Meets each offer in a start of its own, with the number of won levels set for it, then checks
 * the gems it pays and what becomes of its map button. Play runs the four offers in turn, and each
 * calls Begin first, so none builds on the state another has left. Buy and MeetStarterPack hold
 * the steps that repeat.
 */
namespace Lobbyhop.Bot;

/// <summary>The beginner, starter and VIP packs and the piggy bank, each from its first showing to its purchase.</summary>
sealed class OffersTour : Tour
{
    static int Gems => CurrencyManager.GetGem();

    protected override void Play()
    {
        BeginnerPack();
        PiggyBank();
        StarterPacks();
        VipPack();
    }

    /// <summary>
    /// Compares the balance before and after, so gems is what the pack adds, whatever the player
    /// already had.
    /// </summary>
    void Buy(string button, int gems)
    {
        int before = Gems;
        Game.Buy(button);
        Game.TakeRewards();
        Expect(before + gems, Gems);
    }

    void BeginnerPack()
    {
        // The map is left uncleared, since clearing it would dismiss the popup that ClearUntil has
        // to meet.
        Begin(new() { Won = 13 }, clearMap: false);
        Game.ClearUntil<UIBeginnerPack>();
        Picture("beginner");
        Game.ClearMap();
        Tap("beginnerPackButton");
        Buy("UIBeginnerPack/btnBuy", 300);
        Game.Run(1);
        Check(UIMap.IsFree() && !Game.CanTap("beginnerPackButton"));
    }

    void PiggyBank()
    {
        Begin(new() { Won = 16, Upgraded = true, Tutorials = ["mtut_piggy"] }, clearMap: false);
        Game.ClearUntil<UIPiggyBank>();
        Picture("piggy_empty");
        Tap("UIPiggyBank/btnInfor");
        Game.Run(.5f);
        Picture("piggy_info");
        Tap("btnBlur", "btnBuyDis");
        Picture("piggy_not_yet");
        Tap("btnYes", "UILevelGoal/btnPlay");
        Game.PlayLevel();
        Game.WaitFor<GamePlay.UIGameWin>();
        Game.Run(2.3f);
        Picture("piggy_after_win");
        Game.Run(1.5f);
        Expect("20", Stage.Find<UIPiggyBankDropDown>()!.txtQuantity.Text);

        while (!PiggyBankManager.IsFull()) PiggyBankManager.AddAmount(hardLevel: true);
        // The loop above fills the bank directly, which spares playing many levels before the
        // popup for a full one.
        Game.ClearUntil<UIPiggyBank>();
        Picture("piggy_full");
        Game.ClearMap();
        Picture("map");
        Tap("piggyBankButton");
        Buy("UIPiggyBank/btnBuy", 400);
        Game.Run(1);
        Check(UIMap.IsFree() && !Game.CanTap("piggyBankButton"));
    }

    /// <summary>
    /// Three packs in one save: welcome is bought, super is left to run out, mega is bought. Each
    /// Restart brings on the next, so the order matters.
    /// </summary>
    void StarterPacks()
    {
        Begin(new() { Won = 20 }, clearMap: false);
        MeetStarterPack("welcome");
        Buy("UIStarterPack/btnBuy", 280);
        Game.ClearMap();
        Check(!Game.CanTap("starterPackButton"));

        Game.Restart();
        MeetStarterPack("super");
        Game.ClearMap();
        Check(Game.CanTap("starterPackButton"));
        // Staying away for the whole countDown ends the offer without a purchase.
        Game.Leave(TimeSpan.FromSeconds(TableManager.Instance.tableStarterPackSuper.countDown));
        Game.Run(1.1f);
        Check(!Game.CanTap("starterPackButton"));

        Game.Restart();
        MeetStarterPack("mega");
        Game.ClearMap();
        Tap("starterPackButton");
        Game.Run(1.2f);
        Buy("UIStarterPack/btnBuy", 2200);
    }

    void MeetStarterPack(string name)
    {
        var popup = Game.ClearUntil<UIStarterPack>();
        Game.Run(1.2f);
        Picture(name);
        Expect("starter_" + name, popup.imgPack.Picture);
    }

    void VipPack()
    {
        Begin(new() { Won = 33 });
        Picture("map_vip");
        Tap("vipPackButton");
        Picture("vip");
        Buy("vipPack1/btnBuy", 220);
        Tap("vipPack1/btnGetNowDis");
        Picture("vip_info");
        Tap("btnOk");
        Game.ClearMap();

        Game.Leave(TimeSpan.FromDays(1));
        Game.Run(1.1f);
        Check(Stage.Find<VipPackButton>()!.redDot!.Active);
        // The map's chain of popups runs again, and this time it opens UIVipPack by itself, as the
        // daily gift is due.
        TutorialActions.RestartChain();
        Game.WaitFor<UIVipPack>();
        Picture("vip_claim");
        int gems = Gems;
        Tap("vipPack1/btnGetNow");
        Game.TakeRewards();
        Expect(gems + 60, Gems);
        // Once claimed, the first pack is back to its disabled button, while the second is still
        // for sale.
        Check(Game.CanTap("vipPack1/btnGetNowDis") && Game.CanTap("vipPack2/btnBuy"));
    }
}
