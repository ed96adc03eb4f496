/// <summary>Balances that change are counted up or down to the new number.</summary>
public sealed partial class TopBarController
{
    void ListenToBalances()
    {
        EventManager.Subscribe<GemChangeEvent>(this, OnGemChangeEvent);
        EventManager.Subscribe<CoinChangeEvent>(this, OnCoinChangeEvent);
        EventManager.Subscribe<UnLimitHeartEvent>(this, OnUnlimitChangeEvent);
        EventManager.Subscribe<HeartChangeEvent>(this, OnHeartChangeEvent);
        EventManager.Subscribe<OnMapChangeEvent>(this, UpdateMapChangeEvent);
        EventManager.Subscribe<FashionCardChangeEvent>(this, OnFashionCardChangeEvent);
        EventManager.Subscribe<CardDecoChangeEvent>(this, OnCardDecoChangeEvent);
        EventManager.Subscribe<RubyChangeEvent>(this, OnRubyChangeEvent);
        EventManager.Subscribe<StoneChangeEvent>(this, StoneChangeEvent);
        EventManager.Subscribe<EventHalloween.CandyChangeEvent>(this, OnCandyChangeEvent);
    }

    void IgnoreBalances()
    {
        EventManager.Unsubscribe<GemChangeEvent>(OnGemChangeEvent);
        EventManager.Unsubscribe<CoinChangeEvent>(OnCoinChangeEvent);
        EventManager.Unsubscribe<UnLimitHeartEvent>(OnUnlimitChangeEvent);
        EventManager.Unsubscribe<HeartChangeEvent>(OnHeartChangeEvent);
        EventManager.Unsubscribe<OnMapChangeEvent>(UpdateMapChangeEvent);
        EventManager.Unsubscribe<FashionCardChangeEvent>(OnFashionCardChangeEvent);
        EventManager.Unsubscribe<CardDecoChangeEvent>(OnCardDecoChangeEvent);
        EventManager.Unsubscribe<RubyChangeEvent>(OnRubyChangeEvent);
        EventManager.Unsubscribe<StoneChangeEvent>(StoneChangeEvent);
        EventManager.Unsubscribe<EventHalloween.CandyChangeEvent>(OnCandyChangeEvent);
    }

    /// <summary>The balances of before, for rewards that are the player's already but still have to fly here.</summary>
    public void ShowWithout(List<GameRewardItem> rewards)
    {
        gemRoot.Show(CurrencyManager.GetGem() - rewards.Where(r => r.type == RewardType.Gem).Sum(r => r.number));
        coinRoot.Show(CurrencyManager.GetCoin(GetHotelId()) - rewards.Where(r => r.type == RewardType.Coin).Sum(r => r.number));
    }

    void OnGemChangeEvent(GemChangeEvent e) => gemRoot.CountTo(CurrencyManager.GetGem(), CountSeconds);
    void OnCoinChangeEvent(CoinChangeEvent e) => coinRoot.CountTo(CurrencyManager.GetCoin(GetHotelId()), CountSeconds);
    void OnFashionCardChangeEvent(FashionCardChangeEvent e) => cardRoot.CountTo(CurrencyManager.GetFashionCard(), CountSeconds);
    void OnCardDecoChangeEvent(CardDecoChangeEvent e) => cardDecoRoot.CountTo(CurrencyManager.GetCardDeco(), CountSeconds);
    void OnRubyChangeEvent(RubyChangeEvent e) => rubyRoot.CountTo(DataMiniGame.GetNumRuby(), CountSeconds);
    void StoneChangeEvent(StoneChangeEvent e) => stoneRoot.CountTo(DataMiniGame.GetNumStone(), CountSeconds);
    void OnCandyChangeEvent(EventHalloween.CandyChangeEvent e) => candyRoot.CountTo(DataHalloween.GetNumCandy(), CandySeconds);
    void UpdateMapChangeEvent(OnMapChangeEvent e) => UpdateUi();
    void OnUnlimitChangeEvent(UnLimitHeartEvent e) => RefreshHearts();
    void OnHeartChangeEvent(HeartChangeEvent e) => RefreshHearts();
}
