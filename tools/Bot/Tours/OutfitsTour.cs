/*
 * Follows outfits from the tutorial through the fitting room and a level to the offer made after a
 * win. Tutorial has a start of its own; the later steps share a second one, so BuyInFittingRoom
 * must come before WearInLevel, which expects the outfits bought there to be worn. Purse and Worn
 * read the saved state afresh at each use, so one Expect checks the price and the change of
 * clothes together.
 */
using Fashion;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Bot;

/// <summary>The tutorial, outfits bought with gems, cards, both and money, and what they do in a level.</summary>
sealed class OutfitsTour : Tour
{
    /// <summary>
    /// Ids of outfits: the waiter wears the odd ones, the receptionist the even ones that follow
    /// them.
    /// </summary>
    const int Sailor = 3, Ranger = 5, SailorLady = 4, RangerLady = 6, Silk = 9, SilkLady = 10;

    static DataFashion Saved => DataManager.Get().fashion;
    static (int Gems, int Cards) Purse => (CurrencyManager.GetGem(), CurrencyManager.GetFashionCard());
    static (int Waiter, int Receptionist) Worn => (Saved.GetIdInUse(CharType.MainChar), Saved.GetIdInUse(CharType.Reception));

    protected override void Play()
    {
        Tutorial();
        Begin(new() { Won = 31, Gems = 100, Upgraded = true, Prepare = static () => CurrencyManager.SetFashionCard(50) });
        BuyInFittingRoom();
        Game.Restart();
        Game.ClearMap();
        WearInLevel();
        BuyFromOffer();
    }

    void Tutorial()
    {
        Begin(new() { Won = 14, Tutorials = ["fashion_unlock", "chapter_unlock"] }, clearMap: false);
        var popup = Game.ClearUntil<UIFashion>();
        Game.Run(1);
        Picture("tutorial");
        // The condition itself acts: each check follows the spotlight one step further, until
        // FollowSpotlight returns false.
        Game.WaitUntil(() => !Game.FollowSpotlight());
        Game.Run(.3f);
        Picture("dressed");
        Expect((Sailor, 2), Worn);
        Check(Game.Popups.Single() == popup);

        // The map's chain goes on once the fitting room is closed.
        Tap("UIFashion/btnClose");
        Game.WaitUntil(Game.FollowSpotlight);
    }

    void BuyInFittingRoom()
    {
        Tap("btnFashion");
        Select(Ranger);
        Picture("for_sale");
        Tap("btnBuyGem");
        // The start gave 100 gems and 50 cards, so this outfit cost 90 gems and no cards.
        Expect(((10, 50), (Ranger, 2)), (Purse, Worn));

        Tap("btnChoiceReceptionist");
        Select(SailorLady);
        Tap("btnBuyCard");
        Expect(((10, 10), (Ranger, SailorLady)), (Purse, Worn));

        Select(RangerLady);
        // The 10 cards left do not cover the price, so a conversion to gems is offered; 10 gems do
        // not cover that either, which leads on to UISmallIAP.
        Tap("btnBuyCard");
        Picture("convert");
        Tap("UIFashionCardConvert/btnBuy");
        Game.Buy("UISmallIAP/btnBuy");
        Game.TakeRewards();
        Tap("UISmallIAP/btnClose", "btnBuyCard", "UIFashionCardConvert/btnBuy");
        // The purchase adds 80 gems to the 10 left and the conversion takes 75, so 15 gems and no
        // cards remain.
        Expect(((10 + 80 - 75, 0), (Ranger, RangerLady)), (Purse, Worn));

        Tap("btnRight", "btnRight");
        Select(16);
        Picture("locked");
        Check(!Game.CanTap("btnBuyGem") && !Game.CanTap("btnUseThis"));
        Game.ClearMap();
    }

    void Select(int id) => Game.Tap(Stage.FindAll<FashionItem>().Single(tile => tile.data.id == id).Get<Host.Interface.Button>()!);

    void WearInLevel()
    {
        Game.EnterLevel();
        Game.PlayLevel(until: () => GamePlayManager.dataCount.num_cus == 3);
        Picture("level");
        // Look numbers are not outfit ids: the worn outfits 5 and 6 appear as waiter_3 and
        // receptionist_3.
        Check(Stage.FindAll<Person>().Count(static person => person.Look is "waiter_3" or "receptionist_3") == 2);
        Game.PlayLevel();
        Game.WaitFor<UIGameWin>();
        var reward = GamePlayManager.Instance!.winReward;
        // Each of the two outfits adds 3 percent, rounded down before the doubling: 150 gold gives
        // 2 * 4 = 8, not 9.
        Expect(2 * (reward.Count.gold * 3 / 100), reward.Outfits);
        // Below 34 gold both sides above would be zero, and their equality would prove nothing.
        Check(reward.Outfits > 0);
    }

    void BuyFromOffer()
    {
        UIBuyFashion.OnGameWin();
        var offer = Game.ClearUntil<UIBuyFashion>();
        Picture("offer");
        Expect(SilkLady, offer.data.id);
        Tap("UIBuyFashion/btnNext");
        int gems = Purse.Gems;
        Game.Buy("UIBuyFashion/btnBuy");
        Game.Run(2);
        Picture("bought");
        Game.TakeRewards();
        Expect(gems + 200, Purse.Gems);
        Check(TableManager.Instance.tableFashion.GetListOwnedFashionWaiter().Contains(Silk));
        // With Silk owned, only its partner is left to offer, so there is no next one to turn to.
        Check(offer.data.id == SilkLady && !Game.CanTap("UIBuyFashion/btnNext"));
        Game.ClearMap();

        Picture("map");
        Tap("buyFashionButton");
        Game.Buy("UIBuyFashion/btnBuy");
        Game.TakeRewards();
        Game.Run(1);
        Check(UIMap.IsFree() && !Game.CanTap("buyFashionButton"));
    }
}
