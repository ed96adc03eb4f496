/*
 * Decides a level once and leads to its popup. CheckGameResult compares score with goal, and a
 * shortfall goes through CallNeedSecondChange, which pauses with an offer or falls through to
 * HandleGameLose. hasGameResult is set before any animation, so later events cannot change the
 * outcome. Wins are booked immediately, while popups wait for a timer or the end of the player's
 * animation. previousState carries the reason for failing and must be set before an offer is
 * sought.
 */
namespace GamePlay;

// How a level ends: the goal is reached in time, or another chance is offered and refused.
public sealed partial class GamePlayManager
{
    /// <summary>
    /// StartLevel clears both, so they hold for one run.
    /// </summary>
    bool isWon, lifeCharged;

    /// <summary>What the last won level has paid.</summary>
    public WinReward winReward { get; private set; } = null!;

    /// <summary>When the time is up, or as many guests have left as the level has.</summary>
    public void CheckGameResult()
    {
        if (hasGameResult) return;
        if (APIManager.GetGameScore(currentLevelData, dataCount) >= APIManager.GetLevelGoal(currentLevelData))
        {
            HandleGameWin();
            return;
        }
        Log.Info("CheckGameResult HandleGameLose score not enough");
        // A reason noted earlier is kept; only without one does the kind of goal supply it.
        if (previousState == GamePreviousState.None && GoalKind.LoseReasonOf(currentLevelData) is { } reason) previousState = reason;
        CallNeedSecondChange();
    }

    public void CallNeedSecondChange()
    {
        // An open offer blocks further ones, so several failures in a row use up just one.
        if (showSecondChance || hasGameResult) return;
        var offers = TableManager.Instance.tableSecondChance.datas;
        bool open = currentMode == LevelModeType.Tulip || GameUtils.IsFeatureUnlocked(offers.unlockData);
        // Tulip skips the unlock check. The pack is found by the reason in previousState, and
        // without a filled pack the level is lost at once.
        if (!open || offers.dataPacks.Find(p => p.reasonLoses.Contains((int)previousState)) is not { rewardDatas.Count: > 0 } pack)
        {
            if (open) Log.Error("nsc null");
            else Log.Info("second chance is locked");
            HandleGameLose();
            return;
        }
        // Endless runs draw on the offers of all packs, not just the matching one, minus those
        // containing extra time.
        var choices = IsEndless ? offers.OffersWithoutTime() : pack.rewardDatas;
        if (choices.Count == 0)
        {
            HandleGameLose();
            return;
        }
        // With two choices, the third offer has countTimeNSC 2, and Math.Min(2, 1) repeats the
        // last.
        var offer = choices[Math.Min(countTimeNSC, choices.Count - 1)];
        countTimeNSC++;
        PauseGame(false);
        showSecondChance = true;
        PopupManager.Instance.OpenPopup<UISecondChance>(UIConstants.UISecondChance, popup => popup.InitData(offer));
    }

    public void HandleGameWin()
    {
        if (hasGameResult || !inGame) return;
        // Set before booking, so a second call cannot pay twice.
        hasGameResult = isWon = true;
        BookWin();
        // RefreshLevel kills this delay together with the node's other tweens. The reward is
        // unaffected, being booked already.
        if (currentMode == LevelModeType.Normal) Node.After(1.5f, ShowWin);
        PlayResult(AudioConstant.Game_Win);
        ReceptionistController.Instance?.PlayAnimWin();
        PlayerController.Instance?.PlayAnimWin(() =>
        {
            // Freezing waits until the cheer has ended.
            Freeze();
            if (currentMode == LevelModeType.WorldTour) PopupManager.Instance.OpenPopup(UIConstants.UIWorldTourWin);
            else if (currentMode == LevelModeType.Tulip) PopupManager.Instance.OpenPopup(UIConstants.UIGameWinTulip);
        });
    }

    /// <summary>A win belongs to the player at once, whatever happens before it is celebrated. The popups only show it.</summary>
    void BookWin()
    {
        switch (currentMode)
        {
            case LevelModeType.Normal:
                winReward = new WinReward(currentLevelData);
                winReward.Book();
                LevelManager.OnGameWin(currentRegion, currentHotel, currentLevel);
                break;
            case LevelModeType.WorldTour: EventWT.EventManagers.LevelUp(); break;
            case LevelModeType.Tulip: EventTulip.APIManager.LevelUp(); break;
        }
        Stage.Preferences.SaveSoon();
    }

    void ShowWin()
    {
        previousState = GamePreviousState.Win;
        PopupManager.Instance.OpenPopup(UIConstants.UIGameWin);
    }

    /// <summary>One life for a run that is given up or lost, whichever way; none for a won one.</summary>
    /// <param name="gameCloses">Closing the game costs the life, but does not restart a tulip stage.</param>
    public void ChargeLife(bool gameCloses = false)
    {
        // Giving up and losing may both arrive here; lifeCharged lets only the first one count.
        if (lifeCharged || isWon || !inGame) return;
        lifeCharged = true;
        switch (currentMode)
        {
            case LevelModeType.Normal: HeartManager.Minus(); break;
            case LevelModeType.WorldTour: EventWT.HeartEventManager.Minus(); break;
            // The order matters: the guarded case must precede the plain Tulip case, which resets
            // the stage instead of taking a heart.
            case LevelModeType.Tulip when gameCloses: EventTulip.HeartEventManager.Minus(); break;
            case LevelModeType.Tulip: EventTulip.APIManager.ResetLevel(); break;
        }
    }

    public void HandleGameLose()
    {
        if (hasGameResult || !inGame) return;
        hasGameResult = true;
        if (currentMode == LevelModeType.Normal) LevelManager.OnGameLose(currentRegion, currentHotel, currentLevel);
        // Only Tulip is charged in this method, before the animation, so leaving during it does
        // not avoid the reset.
        if (currentMode == LevelModeType.Tulip) ChargeLife();
        // No new guests should arrive while the losing animation plays.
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
        // Stopping comes first, or it would silence the result sound too.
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
