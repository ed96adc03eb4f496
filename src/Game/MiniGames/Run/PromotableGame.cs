using Lobbyhop.Host.Interface;

/// <summary>A game with help pages and a second chance, of which the map may offer a single level for free.</summary>
public abstract class PromotableGame : MiniGameScreen, IMiniGame
{
    public Button btnHelp = null!, btnCheat = null!;
    public MiniGameHelp tutorial = null!;
    public MiniGameOffer uiSecondChance = null!;

    /// <summary>Null in a game that sells no time.</summary>
    public MiniGameOffer? uiNMT;
    public MiniGamePromoteWin uiGameWin = null!;
    public MiniGameRetry uiRetry = null!;
    public MiniGameLose uiGameLose = null!;

    /// <summary>Takes the place of the reward bar in a promoted level.</summary>
    public Node promoteNote = null!;
    public List<Node> listHidePromote = [];

    protected static bool IsPromoted => MiniGamePromote.isPromoteMode;

    /// <summary>Set in the saved game once the help has opened by itself.</summary>
    protected abstract string HelpKey { get; }

    protected override void OnStart()
    {
        base.OnStart();
        btnHelp.AddListener(OnClickBtnHelp);
        btnCheat.AddListener(OnClickBtnCheat);
        CheatManager.CheckTester(ShowCheatBtn);
    }

    public void HideUiPromote()
    {
        foreach (var part in listHidePromote) part.Active = false;
        promoteNote.Active = true;
    }

    public void OnPauseByDevice()
    {
        if (CanPause) btnPause.Click();
    }

    /// <summary>Opens the help the first time that the game is played for a ticket.</summary>
    protected bool CheckHasTut(Action? onClosed = null)
    {
        var saved = DataManager.Get().minigame;
        if (IsPromoted || saved.GetInt(HelpKey) == 1) return false;
        saved.SetInt(HelpKey, 1);
        tutorial.Open(onClosed);
        return true;
    }

    void OnClickBtnHelp()
    {
        if (!HasOpenPanel) tutorial.Open(null);
    }

    protected virtual void ShowCheatBtn(bool isTester) => btnCheat.Node.Active = isTester;
    protected abstract void OnClickBtnCheat();

    /// <summary>The same level once more, with a full clock.</summary>
    public abstract void RetryLevel();

    /// <summary>Ends the run with the score so far.</summary>
    public abstract void ShowGameFinish();

    public override void GiveUp()
    {
        if (IsPromoted) MiniGameController.Instance.QuitGamePromote();
        else ShowGameFinish();
    }

    public override void Replay()
    {
        uiNMT?.ResetCount();
        uiSecondChance.ResetCount();
        base.Replay();
    }

    /// <summary>More time is offered first, then a second chance.</summary>
    protected void OnLoseGame()
    {
        if (IsPromoted) OnLosePromote();
        else (uiNMT ?? uiSecondChance).Show();
    }

    void OnLosePromote()
    {
        if (MiniGamePromote.IsReachMaxLose()) uiGameLose.Show();
        else uiRetry.Show();
        MiniGamePromote.PlayLoseCount();
    }
}
