using Fashion;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>Buys outfits with the player's cards, and with gems for the cards that are missing.</summary>
sealed class Wardrobe(WholeGame game)
{
    /// <summary>Gems that are kept for upgrades, boosters and second chances; fewer when a quest asks for the outfit.</summary>
    const int Reserve = 60, ReserveForQuest = 20;

    static IEnumerable<FashionData> ForSale =>
        TableManager.Instance.tableFashion.GetAll().Where(static f => f.CheckIsUnlockThisFashion() && !f.CheckIsOwnThisFashion());

    static int GemsFor(FashionData outfit) => Math.Clamp(new FashionOrder(outfit).GemsForMissingCards, 0, outfit.price_gem);

    /// <summary>Null if that outfit is locked or too dear.</summary>
    public static FashionData? Affordable(int id) =>
        ForSale.FirstOrDefault(f => f.id == id && GemsFor(f) <= CurrencyManager.GetGem() - ReserveForQuest);

    /// <summary>From the free map and back: the cheapest outfit, if gems are to spare.</summary>
    public void SpendSpareGems()
    {
        if (ForSale.MinBy(static f => f.price_gem) is not { } outfit || GemsFor(outfit) > CurrencyManager.GetGem() - Reserve) return;
        game.Tap("btnFashion");
        Buy(outfit);
        game.ClearMap();
    }

    /// <summary>In the fitting room.</summary>
    public void Buy(FashionData outfit)
    {
        var room = game.WaitFor<UIFashion>();
        game.Finger.Tap(outfit.IsForWaiter ? room.btnChoiceWaiter : room.btnChoiceReceptionist);
        game.Run(.5f);
        game.Tap(game.Stage.FindAll<FashionItem>().Single(tile => tile.data == outfit).Get<Button>()!);
        game.Tap(GemsFor(outfit) < outfit.price_gem ? room.btnBuyCard : room.btnBuyGem);
        if (game.Stage.Find<UIFashionCardConvertController>() is { } rest) game.Tap(rest.btnBuy);
    }
}
