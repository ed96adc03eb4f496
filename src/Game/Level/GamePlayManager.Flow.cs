namespace GamePlay;

// A level from its data to the first guest, and everything put away afterwards.
public sealed partial class GamePlayManager
{
    /// <summary>Loads the current level and shows the hotel.</summary>
    public void SetUpLevel()
    {
        LoadDataLevel();
        if (objGamePlay is { Alive: true })
        {
            objGamePlay.Active = true;
            return;
        }
        if (ResourceManager.Instance.LoadFileGameplay() is not { } hotel) return;
        objGamePlay = hotel;
        hotel.Parent = rootGamePlay;
        hotel.SiblingIndex = 0;
        PathController.Instance!.CreatMatrixDistance();
    }

    public void LoadDataLevel()
    {
        var data = GamePlayDataManager.Instance;
        Load(currentMode switch
        {
            LevelModeType.Endless => data.GetLevelDataEndless(currentLevel),
            LevelModeType.Tulip => data.GetLevelDataTulip(currentLevel),
            _ => data.GetLevelData(currentLevel),
        });
        UiCanvasGameplay.Instance?.ShowCanvas();
        UiTopbarGameplay.Instance?.InitData();
        if (currentMode == LevelModeType.Normal) data.CreatDataCandy();
    }

    /// <summary>The loading popup goes when all guests are ready.</summary>
    public void AllowActiveSceneDelay() => Run(ActivateWhenReady());

    IEnumerator<Wait> ActivateWhenReady()
    {
        yield return Wait.Until(static () => CustomerManager.Instance is { } guests && guests.DoneCreatCus());
        GameSceneManager.Instance.ActiveScene();
    }

    /// <summary>Shows the goal; when its banner is gone the guests come.</summary>
    public void StartLevel()
    {
        previousState = GamePreviousState.None;
        inGame = true;
        isPreventTouch = isWon = lifeCharged = false;
        TutorialController.Instance?.OnSetUpLevelEvent();
        PopupManager.Instance.OpenPopup(UIConstants.UIGoal, hideCallBack: OnGoalSeen);
        EventManager.Subscribe<BoostUnlimitGPChangeEvent>(this, BoostUnlimitGPChangeEvent);
    }

    void OnGoalSeen()
    {
        if (UnlockAnimController.Instance is not { } unlocks || !unlocks.OnStartLevel())
        {
            LetGuestsCome();
            return;
        }
        isPreventTouch = true;
        Node.After(.5f, () =>
        {
            isPreventTouch = false;
            LetGuestsCome();
        });
    }

    void LetGuestsCome()
    {
        TutorialController.Instance?.OnStartGameEvent();
        SpawnCustomer();
        onStartLevel.Fire();
        // Paused meanwhile: what has begun just now waits too.
        if (isPaused) PauseTimers();
    }

    /// <summary>A timed booster runs out, or begins, while somebody plays.</summary>
    public void BoostUnlimitGPChangeEvent(BoostUnlimitGPChangeEvent e)
    {
        if (!inGame) return;
        switch (e.boostType)
        {
            case BoostType.DoubleIncome: boostData.doubleIncome = e.hasUnlimit; break;
            case BoostType.SuperMachines: boostData.superMachines = e.hasUnlimit; break;
            case BoostType.SuperStaff:
                boostData.superStaff = e.hasUnlimit;
                StaffController.Hurry(e.hasUnlimit);
                break;
            default: return;
        }
        UiCanvasGameplay.Instance?.UpdateBoosterUi();
    }

    void ResetDataCache()
    {
        dataCount = new();
        currentLevelData = new();
        jsonCurrentLevel = "";
        hasGameResult = showSecondChance = finishCountTime = inGame = false;
        countCusSpecial = countCusGoOut = countTimeNSC = 0;
        boostData.Reset();
        StopSpawning();
        // Guests that were about to come, and a win that was about to be shown.
        Stage.Tweens.KillAll(Node);
        GamePlayDataManager.ForgetCandy();
        EventHalloween.APIManager.OnResetLevel();
    }

    /// <summary>Puts the level away, before another one or the map.</summary>
    public void RefreshLevel()
    {
        AchievementManager.ResetCache();
        GameSupport.Reset();
        ResetDataCache();
        onResetLevel.Fire();
        PositonCheckManager.Instance?.HideAll();
        PlayerController.Instance?.RefreshPlayer();
        ReceptionistController.Instance?.Refresh();
        UiCanvasGameplay.Instance?.HideCanvas();
        UiTopbarGameplay.Instance?.ResetTopbar();
        CustomerManager.Instance?.HideAllCus();
        if (objGamePlay is { Alive: true }) objGamePlay.Active = false;
        HandTouchController.Instance?.Reset();
        EventManager.Unsubscribe<BoostUnlimitGPChangeEvent>(BoostUnlimitGPChangeEvent);
    }

    /// <summary>Another hotel, or another player's progress: the hotel is made anew next time.</summary>
    public void CleanEveryThing()
    {
        objGamePlay?.Destroy();
        objGamePlay = null;
        GamePlayDataManager.Instance.ClearCache();
    }
}
