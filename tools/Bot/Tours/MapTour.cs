/*
 * Brings up the map's popups by changing saved values and loaded tables, then checks what each one
 * pays or costs against a balance read beforehand. The steps from Update to ChangeLanguage share
 * one start with 30 levels won and 100 gems. The two hotel endings each begin anew, because they
 * need a hotel that is one win from completion.
 */
namespace Lobbyhop.Bot;

/// <summary>What the map itself offers: updates, the rating, languages, boosters, and the way from a completed hotel to the next.</summary>
sealed class MapTour : Tour
{
    static int Gems => CurrencyManager.GetGem();
    static TableManager Tables => TableManager.Instance;

    protected override void Play()
    {
        Begin(new() { Won = 30, Gems = 100 });
        Update();
        Rate();
        BuyBooster();
        ChangeLanguage();
        GoToNextHotel();
        CompleteLastHotel();
    }

    void Update()
    {
        int gems = Gems;
        // Both versions must be set before CanAutoPopupList runs: that call brings up the update
        // offer, and once it is put off, the reward of 10 gems.
        Tables.tableUpdate.update_data.version = "9.0.0";
        DataManager.Get().common.SetString("last_ver", "1.0.0");
        MapController.Instance!.CanAutoPopupList();
        Game.WaitFor<UpdateVersionController>();
        Picture("update");
        Tap("btnLater");
        Game.WaitFor<UIRewardUpdate>();
        Game.Run(1);
        Picture("thanks");
        Tap("btnClaim");
        Game.ClearMap();
        Expect(gems + 10, Gems);
    }

    void Rate()
    {
        int gems = Gems;
        // Clears the marks of an earlier rating and lowers the unlock level to 1, which the 30 won
        // levels exceed, so that the reward and then the rating panel can appear.
        DataManager.Get().common.SetInt("claim_rate", 0);
        DataManager.Get().common.SetInt("rate", 0);
        Tables.tableGlobal.unlockRate.level = 1;
        MapController.Instance!.CanAutoPopupList();
        Game.ClearUntil<UIRewardRate>();
        Picture("rating_reward");
        Tap("btnClaim");
        Game.WaitFor<UIRate>();
        Picture("rating");
        Tap("btnRate");
        Game.ClearMap();
        Expect(gems + Tables.tableGlobal.rewardRate.number, Gems);
    }

    void BuyBooster()
    {
        var pack = Tables.tableBooster.GetBoostData(BoostType.SuperStaff)!;
        int gems = Gems;
        // With none in stock, tapping the booster leads to the purchase, and the quantity
        // afterwards must equal one pack exactly.
        CurrencyManager.SetBooster(BoostType.SuperStaff, 0);
        Tap("btnPlay2");
        Game.Tap(Stage.FindAll<BoosterButton>().First(static button => button.type == BoostType.SuperStaff).btnUse);
        Picture("booster");
        Tap("UIBuyBoost/btnBuy");
        Expect((pack.quantity, gems - pack.cost), (CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff), Gems));
        Game.ClearMap();
    }

    void ChangeLanguage()
    {
        string before = I18nManager.Instance.GetCurrentLanguage();
        Tap("btnSetting", "btnLanguage");
        Picture("languages");
        // Takes the first language that is not the current one. The restart then shows that the
        // choice was saved.
        Game.Tap(Stage.FindAll<LanguageItem>().First(row => row.data.name != before).btnSelect);
        Game.ClearMap();
        Game.Restart();
        Game.ClearMap();
        Check(I18nManager.Instance.GetCurrentLanguage() != before);
    }

    void GoToNextHotel()
    {
        // With Won at -1 a single win completes the hotel, whatever its number of levels.
        Begin(new() { Won = -1 });
        Game.WinLevel();
        Game.ClearUntil<UICompletedHotel>();
        Game.Run(2);
        Picture("completed");
        Tap("btnLetGo");
        var card = Game.WaitFor<NaviController>().GetNaviItem(2)!;
        Picture("hotels");
        Game.Tap(card.btnEnter);
        Game.TakeRewards();
        Game.ClearMap();
        Expect(2, GamePlayManager.currentHotel);
        // Entering hotel 2 must leave some coins to play with; the amount is not checked.
        Check(CurrencyManager.GetCoin(2) > 0);
    }

    void CompleteLastHotel()
    {
        // Completing hotel 4 leads to the coming-soon panel, where hotel 1 leads on to the list of
        // hotels.
        Begin(new() { Hotel = 4, Won = -1 });
        Game.WinLevel();
        Game.ClearUntil<UIComingSoon>();
        Game.Run(2);
        Picture("coming_soon");
        Game.ClearMap();
    }
}
