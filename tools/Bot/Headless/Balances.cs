namespace Lobbyhop.Bot;

public static class Balances
{
    /// <summary>Everything that the player of the current stage can earn and spend, by name.</summary>
    public static Dictionary<string, int> Read()
    {
        var wallet = DataManager.Get().currency;
        var balances = new Dictionary<string, int>
        {
            ["gems"] = wallet.Gems,
            ["hearts"] = wallet.Hearts,
            ["tour hearts"] = EventWT.HeartEventManager.GetHeart(),
            ["tulip hearts"] = EventTulip.HeartEventManager.GetHeart(),
            ["outfit cards"] = wallet.FashionCard,
            ["villa cards"] = wallet.CardDeco,
            ["candy"] = DataHalloween.GetNumCandy(),
            ["rubies"] = DataMiniGame.GetNumRuby(),
            ["stones"] = DataMiniGame.GetNumStone(),
            ["tickets"] = DataMiniGame.GetTicket(),
        };
        foreach (var hotel in HotelDataManager.GetListMapData())
            balances[$"coins{hotel.hotel_id}"] = CurrencyManager.GetCoin(hotel.hotel_id);
        // Each kind is kept in one of the two places, and reads 0 in the other.
        foreach (var type in Enum.GetValues<BoostType>())
            balances[type.ToString()] = wallet.GetBooster(type) + DataMiniGame.GetMiniGameBoosterQuantity(type);
        return balances;
    }
}
