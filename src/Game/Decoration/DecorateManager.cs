namespace Decorate;

/// <summary>
/// What the rest of the game asks of the villa. Won levels give cards and cards decorate items; once the last gift is
/// claimed, the cards that are left become coins.
/// </summary>
public static class DecorateManager
{
    /// <summary>The game has one area.</summary>
    public const int currentId = 1;

    const string KEY_CLAIM_CONVERT_CARD = "dc_convert";

    sealed class State
    {
        public bool AddCard, Full, ShowLevelGoal;
    }

    static readonly PerSave<State> state = new(static () => new());

    /// <summary>A won level gave cards that the map has not yet shown.</summary>
    public static ref bool cacheAddCard => ref state.Value.AddCard;

    /// <summary>There was nothing left to decorate when the map last started.</summary>
    public static ref bool cacheDecorateFull => ref state.Value.Full;

    /// <summary>The player left the scene to win cards, so the map offers the next level.</summary>
    public static ref bool canShowLevelGoal => ref state.Value.ShowLevelGoal;

    public static DataDecorate Saved => DataManager.Get().GetDataDeco(currentId);

    static DecorateDataManager Files => DecorateDataManager.Instance;
    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static bool IsUnlocked => GameUtils.IsFeatureUnlocked(Rules.unlockDecorate);

    public static void LoadSceneDecorate()
    {
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        AudioManager.Instance.ResetMusicMap();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.DECORATE, release: false);
    }

    public static void AddCardWin(int numCard)
    {
        if (!IsUnlocked || (numCard > 0 && cacheDecorateFull)) return;
        if (numCard > 0)
        {
            CurrencyManager.AddCardDeco(numCard, new() { ["change_type"] = "WIN" });
            cacheAddCard = true;
        }
        GameAnalytics.TrackEventGamePlayOld("AddCardDecoWin", new() { ["num_card"] = $"{numCard}" });
    }

    public static bool CheckCanDecoAnyItem() =>
        IsUnlocked && Files.GetListItemInforToDo().Exists(item => item.card_require <= CurrencyManager.GetCardDeco());

    /// <summary>Every stage's final gift is claimed. Also true if the files could not be read, which hides the feature.</summary>
    public static bool IsFinishDecor() => Files.GetNumStage() < Saved.StageReward;

    public static void CacheCheckFullDecorate() => cacheDecorateFull = IsUnlocked && IsFinishDecor();

    /// <summary>Cards are left over. Files that could not be read must not cost the player any.</summary>
    public static bool CheckNeedShowConvertPopup() => Files.GetNumStage() > 0 && IsFinishDecor() && CurrencyManager.GetCardDeco() > 0
        && DataManager.Get().common.GetInt(KEY_CLAIM_CONVERT_CARD) != 1;

    /// <summary>Turns all cards into coins of the newest hotel, without telling the top bar.</summary>
    public static GameRewardItem ConvertCards()
    {
        var coins = new GameRewardItem(RewardType.Coin, CurrencyManager.GetCardDeco() * Rules.decorateCardToCoinRate);
        var reason = new Dictionary<string, object> { ["change_type"] = TRACK_EVENT_NAME.DECORATE_CARD_CONVERT };
        GameUtils.SaveGameRewardItem(coins, raiseEvent: false, new(reason) { ["location"] = "Map", ["des"] = "save_reward" });
        DataManager.Get().common.SetInt(KEY_CLAIM_CONVERT_CARD, 1);
        CurrencyManager.SetCardDeco(0, reason);
        return coins;
    }

    public static void CheckHasTutInfor() => StartTutorial("deco_infor", after: "deco_tut");
    public static void CheckHasTutBackMap() => StartTutorial("deco_backmap", after: "deco_infor");

    static void StartTutorial(string saveKey, string after)
    {
        var tutorials = TutorialMapManager.Instance;
        if (DataManager.Get().tutorial.GetInt(after) == 1 && !tutorials.IsRunning) tutorials.CheckCustomTut(saveKey);
    }

    /// <summary>Downloads newer packages in the background; they are read at the next start.</summary>
    public static void CheckHasBundleAutoUpdate()
    {
        var old = TableManager.Instance.tableBundleDeco.configs.FindAll(r => DownloadDefine.IsOutdated(r, r.version));
        if (old.Count > 0) DownloadData.Instance.DownloadFiles(old);
    }
}
