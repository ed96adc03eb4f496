/// <summary>Balances that change are counted up or down to the new number.</summary>
public sealed partial class TopBarController
{
    /// <summary>
    /// OnEnable calls this after UpdateUi, so the counters already hold full balances when the
    /// first change is counted.
    /// </summary>
    void ListenToBalances()
    {
        this.Listen<GemChangeEvent>(OnGemChangeEvent);
        this.Listen<CoinChangeEvent>(OnCoinChangeEvent);
        this.Listen<UnLimitHeartEvent>(OnUnlimitChangeEvent);
        this.Listen<HeartChangeEvent>(OnHeartChangeEvent);
        this.Listen<OnMapChangeEvent>(UpdateMapChangeEvent);
        this.Listen<FashionCardChangeEvent>(OnFashionCardChangeEvent);
        this.Listen<CardDecoChangeEvent>(OnCardDecoChangeEvent);
        this.Listen<RubyChangeEvent>(OnRubyChangeEvent);
        this.Listen<StoneChangeEvent>(StoneChangeEvent);
        this.Listen<EventHalloween.CandyChangeEvent>(OnCandyChangeEvent);
    }

    /// <summary>The balances of before, for rewards that are the player's already but still have to fly here.</summary>
    public void ShowWithout(List<GameRewardItem> rewards)
    {
        // With 120 gems, 20 of them in the rewards, the bar shows 100, and the next GemChangeEvent
        // counts up to 120. Several rewards of one type are summed; without any, the full balance
        // is shown. Only gems and coins are held back.
        gemRoot.Show(CurrencyManager.GetGem() - rewards.Where(r => r.type == RewardType.Gem).Sum(r => r.number));
        coinRoot.Show(CurrencyManager.GetCoin(GetHotelId()) - rewards.Where(r => r.type == RewardType.Coin).Sum(r => r.number));
    }

    /// <summary>
    /// The event carries no number used here: the new balance is read from CurrencyManager, so it
    /// has to be stored before the event is fired.
    /// </summary>
    void OnGemChangeEvent(GemChangeEvent e) => gemRoot.CountTo(CurrencyManager.GetGem(), CountSeconds);
    /// <summary>
    /// Counts to the balance of the hotel that the bar shows, which need not be the current one.
    /// </summary>
    void OnCoinChangeEvent(CoinChangeEvent e) => coinRoot.CountTo(CurrencyManager.GetCoin(GetHotelId()), CountSeconds);
    void OnFashionCardChangeEvent(FashionCardChangeEvent e) => cardRoot.CountTo(CurrencyManager.GetFashionCard(), CountSeconds);
    void OnCardDecoChangeEvent(CardDecoChangeEvent e) => cardDecoRoot.CountTo(CurrencyManager.GetCardDeco(), CountSeconds);
    void OnRubyChangeEvent(RubyChangeEvent e) => rubyRoot.CountTo(DataMiniGame.GetNumRuby(), CountSeconds);
    void StoneChangeEvent(StoneChangeEvent e) => stoneRoot.CountTo(DataMiniGame.GetNumStone(), CountSeconds);
    void OnCandyChangeEvent(EventHalloween.CandyChangeEvent e) => candyRoot.CountTo(DataHalloween.GetNumCandy(), CandySeconds);
    /// <summary>
    /// Sets the numbers without counting, because another current hotel can mean other coins and
    /// another coin icon.
    /// </summary>
    void UpdateMapChangeEvent(OnMapChangeEvent e) => UpdateUi();
    void OnUnlimitChangeEvent(UnLimitHeartEvent e) => RefreshHearts();
    void OnHeartChangeEvent(HeartChangeEvent e) => RefreshHearts();
}
