public static partial class CurrencyManager
{
    public static int GetFashionCard() => Wallet.FashionCard;

    public static void AddFashionCard(int num, Dictionary<string, object>? analyticDatas = null) =>
        ChangeFashionCard("FashionCardAdd", Wallet.FashionCard + num, num, analyticDatas);

    /// <summary>
    /// A set reports the new total as its change, whatever the player had before.
    /// </summary>
    public static void SetFashionCard(int num, Dictionary<string, object>? analyticDatas = null) =>
        ChangeFashionCard("FashionCardSet", num, num, analyticDatas);

    public static void MinusFashionCard(int num, Dictionary<string, object>? analyticDatas = null)
    {
        // A negative number takes every card: with 8 owned, -1 spends 8, and TrackSpent sends the
        // event as FashionCardSpent_Cheat.
        int before = Wallet.FashionCard, spent = num < 0 ? before : num;
        Wallet.FashionCard -= spent;
        EventManager.Fire(new FashionCardChangeEvent());
        TrackSpent("FashionCardSpent", analyticDatas, num, before, spent, Wallet.FashionCard);
    }

    /// <summary>
    /// The count is the new total, while the change is only reported. The total is saved before the
    /// event fires, so listeners that read the balance get the new one.
    /// </summary>
    static void ChangeFashionCard(string eventName, int count, int change, Dictionary<string, object>? datas)
    {
        int before = Wallet.FashionCard;
        Wallet.FashionCard = count;
        EventManager.Fire(new FashionCardChangeEvent());
        BalanceReport.Track(eventName, datas, before, change, count);
    }

    // The screen that shows decoration cards arriving announces them, once they are there.

    public static int GetCardDeco() => Wallet.CardDeco;

    public static void AddCardDeco(int numCard, Dictionary<string, object>? analyticDatas = null) =>
        ChangeCardDeco("AddCardDeco", Wallet.CardDeco + numCard, numCard, analyticDatas);

    public static void SetCardDeco(int numCard, Dictionary<string, object>? analyticDatas = null) =>
        ChangeCardDeco("SetCardDeco", numCard, numCard, analyticDatas);

    public static void SubCardDeco(int numCard, Dictionary<string, object>? analyticDatas = null)
    {
        if (numCard >= 0)
        {
            // The change is reported without a sign: taking 2 of 5 sends 5 before, a change of 2
            // and 3 after, and only the event's name tells it from a gain.
            ChangeCardDeco("SubCardDeco", Wallet.CardDeco - numCard, numCard, analyticDatas);
            return;
        }
        // A negative number empties the stock and sends a bare event, without the balances or the
        // caller's dictionary.
        Wallet.CardDeco = 0;
        GameAnalytics.TrackEvent("CheatCardDeco");
    }

    /// <summary>
    /// Saves and reports but fires no event, so a caller that needs the screen to follow must see
    /// to that itself. The report also leaves out the popup step that the other balances send.
    /// </summary>
    static void ChangeCardDeco(string eventName, int count, int change, Dictionary<string, object>? datas)
    {
        int before = Wallet.CardDeco;
        Wallet.CardDeco = count;
        BalanceReport.TrackWithoutStep(eventName, datas, before, change, count);
    }
}
