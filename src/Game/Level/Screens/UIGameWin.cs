/*
 * Fills the win screen with what the level paid and decides which ways out it offers. OnShow takes
 * the reward from GamePlayManager, ShowReward writes it line by line, and the unlock rules then
 * choose the buttons. The total itself is counted up later by the entrance animation, from the
 * same reward. Watching a video leads to DoubleCoins, which grants the reward once more and raises
 * the shown total.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level is won: what it paid, and on to the next one or to the map.</summary>
public sealed partial class UIGameWin : UIPopup
{
    /// <summary>Of a counter that is still locked, or a rule that the level did not have.</summary>
    const float GreyOpacity = .45f;
    const int LevelsThatStartAds = 3;

    public Label txtTotalCoin = null!;
    public Label txtNumGuests = null!, txtCoinGuests = null!;
    public Label txtNumLike = null!, txtNumSmile = null!, txtNumMatchKey = null!;
    public Label txtCoinLike = null!, txtCoinSmile = null!, txtCoinMatchKey = null!;
    public Label txtCoinMissKey = null!, txtCoinTrash = null!, txtCoinMissOrder = null!, txtCoinFashion = null!;
    public Node groupFashion = null!;
    public Button btnGreat = null!, closeBtn = null!, nextBtn = null!, btnWatchAd = null!;
    public Image iconLike = null!, iconHeart = null!, iconMatch = null!;
    public Image iconMissKey = null!, iconTrash = null!, iconMissOrder = null!;

    /// <summary>
    /// Set in OnShow before anything reads it; the entrance animation and DoubleCoins both rely on
    /// its Total.
    /// </summary>
    WinReward reward = null!;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    public override void OnShow()
    {
        base.OnShow();
        TopBarManager.Instance.ShowTopBarCoin(-1);
        reward = GamePlayManager.Instance!.winReward;
        // The coins are in the purse already, but the player sees them fly there first.
        TopBarManager.Instance.topBarController!.ShowWithout([new(RewardType.Coin, reward.Total)]);
        ShowReward();
        bool great = GameUtils.IsFeatureUnlockedCompleteLevel(Rules.unlockGreatBtn);
        // Either the single great button shows or the pair of close and next, so there is one set
        // of exits at a time.
        btnGreat.Node.Active = great;
        closeBtn.Node.Active = nextBtn.Node.Active = !great;
        // Needs all three: the feature unlocked, the doubling still allowed, and a rewarded video
        // that can be shown.
        btnWatchAd.Node.Active = GameUtils.IsFeatureUnlockedCompleteLevel(Rules.unlockAdsWin)
            && WatchAdsManager.CanWatchAdsDoubleCoin() && AllAdsManager.Instance.IsCanShowRewardedVideo();
        // Runs on a win of levels 1 to 3 in hotel 1, not on later levels or in other hotels.
        if (GamePlayManager.currentHotel == 1 && GamePlayManager.currentLevel <= LevelsThatStartAds)
            MediationAdsController.Instance.DoInit();
    }

    protected override void InitEvents()
    {
        btnGreat.AddListener(OnClickBtnGreat);
        // Close does the same as great: both lead to the map, and both are reported under the
        // great button's name.
        closeBtn.AddListener(OnClickBtnGreat);
        nextBtn.AddListener(OnClickBtnNext);
        btnWatchAd.AddListener(OnClickBtnWatchAd);
    }

    void ShowReward()
    {
        var count = reward.Count;
        (txtNumGuests.Text, txtCoinGuests.Text) = ($"{count.num_cus_checkout}", $"{count.gold}");
        ShowPart(reward.LikesOpen, iconLike, "like-dis", txtNumLike, count.likes, txtCoinLike, reward.Likes);
        ShowPart(reward.SmilesOpen, iconHeart, "smile_dis", txtNumSmile, count.smiles, txtCoinSmile, reward.Smiles);
        ShowPart(reward.MatchKeysOpen, iconMatch, "match_key_dis", txtNumMatchKey, count.match_keys, txtCoinMatchKey, reward.MatchKeys);
        ShowCondition(reward.MissKey, txtCoinMissKey, iconMissKey);
        ShowCondition(reward.Trash, txtCoinTrash, iconTrash);
        ShowCondition(reward.MissOrder, txtCoinMissOrder, iconMissOrder);
        txtCoinFashion.Text = $"{reward.Outfits}";
        groupFashion.Active = reward.Outfits > 0;
    }

    /// <summary>
    /// Here the open flag decides, not the amount: an open counter that paid 0 keeps its icon and
    /// shows the 0, while a closed one loses its number and its coins.
    /// </summary>
    static void ShowPart(bool open, Image icon, string greyIcon, Label number, int count, Label coins, int paid)
    {
        number.Text = $"{count}";
        coins.Text = $"{paid}";
        number.Node.Active = open;
        if (!open) GreyOut(icon, greyIcon, coins);
    }

    /// <summary>
    /// Here the amount alone decides. The grey picture's name is made from the current one by
    /// adding "_dis", so a second run on the same icon would add it twice.
    /// </summary>
    static void ShowCondition(int paid, Label coins, Image icon)
    {
        coins.Text = $"{paid}";
        if (paid == 0) GreyOut(icon, icon.Picture + "_dis", coins);
    }

    /// <summary>What pays nothing shows neither an amount nor the coin beside it.</summary>
    static void GreyOut(Image icon, string greyIcon, Label coins)
    {
        icon.Picture = greyIcon;
        // The parent is faded, so everything beside the icon under that node fades with it.
        icon.Node.Parent!.Opacity = GreyOpacity;
        coins.Node.Parent!.Active = false;
    }

    void OnClickBtnWatchAd() =>
        UIUtils.WatchVideo(btnWatchAd.Node, "GameWinX2", WatchAdsPlace.double_reward, DoubleCoins, "WinAdsBtnClick");

    void DoubleCoins()
    {
        // The reward was granted once before this screen opened; this second grant is what makes
        // it double.
        reward.Grant("GameWinAds");
        EventHT.APIManager.OnGameWin(reward.Count, reward.Total, onlyCoin: true);
        WatchAdsManager.CountWatchAdsDoubleCoin();
        // The popup may be gone when the video ends. The grant and the count above must happen
        // even so; only the display is skipped.
        if (!Alive) return;
        btnWatchAd.Node.Active = false;
        // With a total of 50 the label runs from +50 to +100.
        Node.Count(reward.Total, reward.Total * 2, 1.5f, v => txtTotalCoin.Text = $"+{v}");
    }
}
