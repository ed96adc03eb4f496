namespace GamePlay;

// How a level ends: the goal is reached in time, or another chance is offered and refused.
public sealed partial class GamePlayManager
{
    bool winPaid, lifeCharged;

    bool IsWon { get; set; }

    /// <summary>When the time is up, or as many guests have left as the level has.</summary>
    public void CheckGameResult()
    {
        if (hasGameResult) return;
        if (APIManager.GetGameScore(currentLevelData, dataCount) >= APIManager.GetLevelGoal(currentLevelData))
        {
            HandleGameWin();
            return;
        }
        if (previousState == GamePreviousState.None && GoalKind.Of(currentLevelData) is { } goal) previousState = goal.Missed;
        CallNeedSecondChange();
    }

    public void CallNeedSecondChange()
    {
        if (showSecondChance || hasGameResult) return;
        var offers = TableManager.Instance.tableSecondChance.datas;
        bool open = currentMode == LevelModeType.Tulip || GameUtils.IsFeatureUnlocked(offers.unlockData);
        if (!open || offers.dataPacks.Find(p => p.reasonLoses.Contains((int)previousState)) is not { rewardDatas.Count: > 0 } pack)
        {
            HandleGameLose();
            return;
        }
        var offer = pack.rewardDatas[Math.Min(countTimeNSC, pack.rewardDatas.Count - 1)];
        countTimeNSC++;
        PauseGame(false);
        showSecondChance = true;
        PopupManager.Instance.OpenPopup(UIConstants.UISecondChance, popup => ((UISecondChance)popup).InitData(offer));
    }

    public void HandleGameWin()
    {
        if (hasGameResult || !inGame) return;
        hasGameResult = IsWon = true;
        if (currentMode == LevelModeType.Normal) Node.After(1.5f, ShowWin);
        PlayResult(AudioConstant.Game_Win);
        ReceptionistController.Instance?.PlayAnimWin();
        PlayerController.Instance?.PlayAnimWin(() =>
        {
            Freeze();
            if (currentMode == LevelModeType.WorldTour)
            {
                EventWT.EventManagers.LevelUp();
                PopupManager.Instance.OpenPopup(UIConstants.UIWorldTourWin);
            }
            else if (currentMode == LevelModeType.Tulip)
            {
                EventTulip.APIManager.LevelUp();
                PopupManager.Instance.OpenPopup(UIConstants.UIGameWinTulip);
            }
        });
    }

    void ShowWin()
    {
        if (winPaid) return;
        previousState = GamePreviousState.Win;
        PopupManager.Instance.OpenPopup(UIConstants.UIGameWin);
        LevelManager.OnGameWin(currentRegion, currentHotel, currentLevel);
    }

    /// <summary>Pays the won level, once.</summary>
    internal WinReward TakeWinReward()
    {
        var reward = new WinReward(currentLevelData);
        if (!winPaid) reward.Grant("GameWin");
        winPaid = true;
        return reward;
    }

    /// <summary>One life for a run that is given up or lost, whichever way; none for a won one.</summary>
    public void ChargeLife()
    {
        if (lifeCharged || IsWon || !inGame) return;
        lifeCharged = true;
        switch (currentMode)
        {
            case LevelModeType.Normal: HeartManager.Minus(); break;
            case LevelModeType.WorldTour: EventWT.HeartEventManager.Minus(); break;
            case LevelModeType.Tulip: EventTulip.APIManager.ResetLevel(); break;
        }
    }

    /// <summary>The window is closed: a won level stays won, a running one costs its life.</summary>
    protected override void OnQuit()
    {
        if (IsWon && !winPaid && currentMode == LevelModeType.Normal)
        {
            TakeWinReward();
            LevelManager.OnGameWin(currentRegion, currentHotel, currentLevel);
        }
        ChargeLife();
    }

    public void HandleGameLose()
    {
        if (hasGameResult || !inGame) return;
        hasGameResult = true;
        if (currentMode == LevelModeType.Normal) LevelManager.OnGameLose(currentRegion, currentHotel, currentLevel);
        StopSpawning();
        PlayResult(AudioConstant.Game_Lose);
        ReceptionistController.Instance?.PlayAnimLose();
        PlayerController.Instance?.PlayAnimLose(() =>
        {
            Freeze();
            if (currentMode is LevelModeType.Normal or LevelModeType.WorldTour) countGameLose++;
            PopupManager.Instance.OpenPopup(currentMode switch
            {
                LevelModeType.WorldTour => UIConstants.UIWorldTourLose,
                LevelModeType.Tulip => UIConstants.UIGameLoseTulip,
                LevelModeType.Endless => UIConstants.UIFinishEndless,
                _ => UIConstants.UIGameLose,
            });
        });
    }

    static void PlayResult(string sound)
    {
        AudioManager.Instance.StopAll();
        AudioManager.Instance.PlayAudio(sound);
    }

    /// <summary>Nothing moves under the result.</summary>
    void Freeze()
    {
        isPaused = true;
        onGamePause.Fire();
    }
}
