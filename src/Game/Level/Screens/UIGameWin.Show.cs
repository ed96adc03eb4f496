/*
 * Plays the win screen's entrance and exit. OnShowAnimation hides the panel, darkens the
 * background and grows the rays, and 1.2 s later ShowPanel brings in the panel, the star, the coin
 * count and the buttons. ShowPanel reads the reward that OnShow has stored. On the way out both
 * click handlers go through GoOn, which locks the buttons, flies the coins, then hides the popup
 * and runs the step it was given.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

// How the win is celebrated, and the coins that fly to the purse on the way out.
public sealed partial class UIGameWin
{
    const float PanelDelay = 1.2f, BetweenCoins = .05f, Leave = 1.7f;

    /// <summary>The star, then the panel.</summary>
    public Node header = null!, panelWin = null!, groupBtn = null!, bgScore = null!;
    public Node star = null!;

    /// <summary>Rays behind them.</summary>
    public Node shine = null!;

    /// <summary>The coins' way begins here.</summary>
    public Node coinFly = null!;
    public Particles confetti = null!;

    protected override void OnShowAnimation()
    {
        panelWin.Active = header.Active = false;
        Shade!.Darken();
        shine.Scale = Vector2.Zero;
        shine.ScaleTo(1, PanelDelay).Eased(Ease.OutBack);
        Node.After(PanelDelay, ShowPanel);
        confetti.Play();
    }

    public override void OnHideAnimation()
    {
        shine.ScaleTo(0, .15f);
        base.OnHideAnimation();
    }

    void ShowPanel()
    {
        panelWin.Active = header.Active = true;
        root!.BounceIn(Node);
        bgScore.Scale = groupBtn.Scale = Vector2.Zero;
        // The count starts only 0.6 s later; until then the label would show whatever text it held
        // before.
        txtTotalCoin.Text = "0";
        LandStar();
        Node.After(.6f, () =>
        {
            Node.Count(0, reward.Total, 1.5f, v => txtTotalCoin.Text = $"{v}");
            AudioManager.Instance.PlayAudio(AudioConstant.Collect_Coin);
        });
        PopIn(bgScore, .3f);
        PopIn(groupBtn, 1.2f);
        // Called while the rest still plays: the buttons settle after 1.65 s and the count ends
        // after 2.1 s.
        SetShowCallBack();
    }

    void LandStar()
    {
        star.Scale = new(2);
        star.ScaleTo(1, .25f).Eased(Ease.In).Then(() => Effects.Show("star", star));
    }

    /// <summary>
    /// Overshoots to 1.05, dips to 0.95 and settles at 1, which takes 0.45 s after the delay. The
    /// part must be at scale zero beforehand, or it would be visible while it waits.
    /// </summary>
    void PopIn(Node part, float delay) =>
        Node.Sequence().Wait(delay).Append(part.ScaleTo(1.05f, .15f)).Append(part.ScaleTo(.95f, .15f)).Append(part.ScaleTo(1, .15f));

    void OnClickBtnGreat() => GoOn("WinGreatBtnClick", () =>
    {
        TopBarManager.Instance.UpdateTopBarConfig();
        LevelExit.ToMap();
    });

    void OnClickBtnNext() => GoOn("WinNextBtnClick", () =>
    {
        TopBarManager.Instance.HideTopBar();
        int next = LevelManager.GetNextLevelPlay(GamePlayManager.currentHotel);
        var level = GamePlayDataManager.Instance.GetLevelData(next);
        PopupManager.Instance.OpenPopup<LevelGoalController>(UIConstants.UILevelGoal, popup => popup.Init(level, next, -1));
    });

    void GoOn(string how, Action then)
    {
        // All four buttons are locked first, since a second tap within the next 1.7 s would fly
        // more coins and run the exit step twice.
        btnGreat.Enabled = closeBtn.Enabled = nextBtn.Enabled = btnWatchAd.Enabled = false;
        for (int i = 0; i < 8; i++) FlyCoin(i);
        GameAnalytics.TrackEvent(how);
        AudioManager.Instance.PlayAudio(AudioConstant.Collect_Coin);
        // The last coin starts at 7 × 0.05 = 0.35 s and lands at 0.95 s, so the coins are gone
        // before the popup hides.
        Node.After(Leave, () =>
        {
            OnHideAnimation();
            then();
        });
    }

    void FlyCoin(int index)
    {
        // Inactive until its turn, so that the eight coins do not lie in a heap at the start.
        var coin = new Node("coin", coinFly) { SizeDelta = new(44), Active = false };
        coin.Add(new Image { Picture = "coin" + GamePlayManager.currentHotel, Blocks = false });
        Node.After(index * BetweenCoins, () =>
        {
            coin.Active = true;
            coin.ScaleTo(.7f, .6f);
            coin.MoveWorldTo(TopBarManager.Instance.topBarController!.GetPosCoin(), .6f).Eased(Ease.In).Then(() =>
            {
                coin.Destroy();
                // The first one brings the new balance.
                if (index == 0) EventManager.Fire(new CoinChangeEvent());
                if (index == 3) TopBarManager.Instance.topBarController!.ZoomCoinTopbar();
            });
        });
    }
}
