/*
 * Wires the pause popup, keeps the help cards that are needed, and leads back into the level or
 * out of it. Continue, close and a tap outside all end in GoOn, which unpauses before hiding. Quit
 * in endless mode unpauses and loses the level at once; in other modes it opens UILoseHeart and
 * leaves the pause standing.
 */
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>The level waits: go on, leave, sounds and help.</summary>
public sealed class UIGamePause : UIPopup
{
    const float BetweenCards = .2f;
    const int LargeCards = 6;

    public Button btnQuit = null!, btnContinue = null!;
    public Button btnHelp = null!, btnCloseHelp = null!;
    public BoosterController boosterController = null!;
    public Node uiHelper = null!;
    public List<GameHelpItem> listItemHelp = [];
    public Grid cards = null!;

    protected override void OnEnable() => AllAdsManager.Instance.ShowInterstitial("Pause");

    protected override void InitEvents()
    {
        btnQuit.AddListener(OnClickBtnQuit);
        btnContinue.AddListener(() => GoOn("PauseContinue"));
        btnHelp.AddListener(OnClickBtnHelp);
        ChooseCards();
        boosterController.CheckRecomentBoost(GamePlayManager.Instance!.currentLevelData);
    }

    /// <summary>A hotel with more to explain has smaller cards.</summary>
    void ChooseCards()
    {
        foreach (var card in listItemHelp) card.Node.Active = card.IsNeeded;
        // Unneeded cards leave the list as well, so the count below and the stagger in
        // OnClickBtnHelp see only cards on show.
        listItemHelp.RemoveAll(static card => !card.IsNeeded);
        // Six cards keep the grid as it was set up; a seventh switches it to four columns at 84%
        // size.
        if (listItemHelp.Count > LargeCards) (cards.Columns, cards.Node.Scale) = (4, new(.84f));
    }

    public override void OnClickBtnClose() => GoOn("PauseClose");
    public override void OnClickBtnOutSide() => GoOn("PauseOutSide");

    void GoOn(string how)
    {
        // A further tap while the popup is closing must not unpause and report again.
        if (IsClosing) return;
        GamePlayManager.Instance!.UnPause();
        OnHideAnimation();
        EventManager.Fire(new GamePauseContinueEvent());
        GameAnalytics.TrackEventGamePlayOld(how);
    }

    void OnClickBtnQuit()
    {
        OnHideAnimation();
        if (GamePlayManager.IsEndless)
        {
            GamePlayManager.Instance!.UnPause();
            GamePlayManager.Instance!.HandleGameLose();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UILoseHeart);
        EventManager.Fire(new GamePauseQuitEvent());
    }

    void OnClickBtnHelp()
    {
        uiHelper.Active = true;
        for (int i = 0; i < listItemHelp.Count; i++)
        {
            listItemHelp[i].Hide();
            // Cards start 0.2 s apart: the first at once, the third after 0.4 s.
            listItemHelp[i].ShowAnim(i * BetweenCards);
        }
        // The tap that opens the page must not close it.
        Node.After(BetweenCards, () => btnCloseHelp.AddListener(OnClickBtnCloseHelp));
        GameAnalytics.TrackEvent("ClickHelpButton");
    }

    void OnClickBtnCloseHelp()
    {
        uiHelper.Active = false;
        // OnClickBtnHelp adds this listener at each opening, so one left behind would make a
        // single tap run it twice.
        btnCloseHelp.ClearListeners();
    }
}
