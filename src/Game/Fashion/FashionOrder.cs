/*
 * Works out what the player lacks for one outfit and carries out the payment in gems, cards or
 * both. Each way of paying goes through Pay, which spends, delivers the outfit and then updates
 * the achievement score.
 */
namespace Fashion;

/// <summary>What an outfit costs this player now, and the ways to come to own it.</summary>
public sealed class FashionOrder(FashionData outfit)
{
    /// <summary>
    /// Zero or negative when the player has enough; the same goes for the cards.
    /// </summary>
    public int MissingGems => outfit.price_gem - CurrencyManager.GetGem();
    public int MissingCards => outfit.number_card - CurrencyManager.GetFashionCard();
    /// <summary>
    /// Rounded up to whole gems, so a result of 2.5 costs 3.
    /// </summary>
    public int GemsForMissingCards => (int)MathF.Ceiling(MissingCards / TableManager.Instance.tableGlobal.exchange_gem_to_fashioncard);

    public void PayWithGems() => Pay(() => CurrencyManager.CostGem(outfit.price_gem, Report(converted: false)));
    public void PayWithCards() => Pay(() => CurrencyManager.MinusFashionCard(outfit.number_card, Report(converted: false)));

    /// <summary>All the player's cards, and gems for the rest.</summary>
    public void PayWithBoth() => Pay(() =>
    {
        // Must be worked out before the cards are spent. With 4 of 10 cards, 6 are missing now,
        // but all 10 would be once the player's cards are gone.
        int gems = GemsForMissingCards;
        CurrencyManager.MinusFashionCard(CurrencyManager.GetFashionCard(), Report(converted: true));
        CurrencyManager.CostGem(gems, Report(converted: true));
    });

    /// <summary>Hands the outfit over, however it was paid.</summary>
    public void Deliver()
    {
        DataManager.Get().fashion.SetOwn(outfit);
        if (outfit.IsForWaiter) ChapterManager.CountFashionOwnStyleMale(outfit.id);
        else ChapterManager.CountFashionOwnStyleFemale(outfit.id);
        UIMap.Instance?.RefreshButtonOnMap();
    }

    void Pay(Action spend)
    {
        spend();
        Deliver();
        // Follows the delivery, so that the total is read after the new outfit has been saved as
        // owned.
        AchievementManager.SetScoreFashion(TableManager.Instance.tableFashion.GetTotalOwned());
    }

    Dictionary<string, object> Report(bool converted) => new()
    {
        ["change_type"] = converted ? TRACK_EVENT_NAME.SPENT_FASHSION_CONVERT : TRACK_EVENT_NAME.SPENT_FASHSION,
        ["location"] = GameAnalytics.GetTrackingLocation(),
        ["detail"] = outfit.id,
        ["is_convert"] = converted ? "1" : "0",
        ["char_type"] = outfit.Wearer.ToString(),
    };
}
