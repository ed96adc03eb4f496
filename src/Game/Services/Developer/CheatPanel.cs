/*
 * Gives testers buttons that change the saved game and end levels. OnCreate ties each button to
 * its handler, and the handlers read their amounts from the text fields through Number, which
 * gives null for anything that is not a whole number. Applying the wallet fields treats null as
 * zero, while the handlers for levels, cards and quest scores do nothing without their numbers.
 * The changes then go through the managers and saved data that the game itself uses.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>The developer panel: it changes the wallet, levels, quests and upgrades through the game's ordinary operations.</summary>
public sealed class CheatPanel : Component
{
    /// <summary>
    /// The buttons must be assigned before OnCreate runs, since it adds a listener to each of them.
    /// </summary>
    public Button btnApply = null!, btnWin = null!, btnLose = null!, btnTestMediation = null!, btnAddLevel = null!, btnAddCard = null!;
    public Button btnAddCardFashion = null!, btnChapterSetFull = null!, btnChapterSetQuestScore = null!, btnFullUpgrade = null!;
    public TextField inputGem = null!, inputCoin = null!, inputRuby = null!, inputStone = null!, inputCandy = null!;
    public TextField inputCardMachine = null!, inputCardStaff = null!, inputCardDouble = null!;
    public TextField inputCardRocket = null!, inputCardGenie = null!;
    public TextField inputHotel = null!, inputLevel = null!, inputCard = null!, inputCardFashion = null!;
    public TextField inputQuestId = null!, inputQuestScore = null!;

    static DataManager Data => DataManager.Get();

    protected override void OnCreate()
    {
        btnApply.AddListener(OnClickBtnApply);
        btnWin.AddListener(() => EndLevel(static level => level.HandleGameWin()));
        btnLose.AddListener(() => EndLevel(static level => level.HandleGameLose()));
        btnTestMediation.AddListener(() => Stage.Options.Ads.ValidateIntegration());
        btnAddLevel.AddListener(OnClickBtnSetLevel);
        btnAddCard.AddListener(OnAddCard);
        btnAddCardFashion.AddListener(OnAddCardFashion);
        btnChapterSetFull.AddListener(OnClickChapterSetFull);
        btnChapterSetQuestScore.AddListener(OnClickChapterSetQuestScore);
        btnFullUpgrade.AddListener(SetFullUpgrade);
    }

    /// <summary>
    /// Applies all wallet fields in one press. A blank field adds 0, so a tester can fill in just
    /// one; a negative number is passed on as it is.
    /// </summary>
    void OnClickBtnApply()
    {
        const string Reason = "CHEAT_BUTTON";
        CurrencyManager.AddGem(Number(inputGem) ?? 0, raiseEvent: true, Report(Reason));
        // Coins belong to a hotel, so they go to the current one.
        CurrencyManager.AddCoin(GamePlayManager.currentHotel, Number(inputCoin) ?? 0, raiseEvent: true, Report(Reason));
        AddCards(BoostType.CardDoubleIncome, inputCardDouble);
        AddCards(BoostType.CardSuperMachine, inputCardMachine);
        AddCards(BoostType.CardSuperStaff, inputCardStaff);
        AddCards(BoostType.CardGenie, inputCardGenie);
        AddCards(BoostType.CardRocket, inputCardRocket);
        DataMiniGame.AddRuby(Number(inputRuby) ?? 0, raiseEvent: true, Report(Reason));
        DataMiniGame.AddStone(Number(inputStone) ?? 0, raiseEvent: true, Report(Reason));
        Data.halloween.AddCandy(Number(inputCandy) ?? 0, Report(Reason));
        // A cleared field reads as 0, so these amounts are not added again by the next press.
        Clear(inputCardDouble, inputCardMachine, inputCardStaff, inputStone, inputRuby, inputCandy);

        static void AddCards(BoostType card, TextField input) =>
            CurrencyManager.AddBooster(card, Number(input) ?? 0, raiseEvent: true, Report(Reason));
    }

    void OnClickBtnSetLevel()
    {
        // Both numbers are needed. After a refusal the fields keep their text, so the tester can
        // correct it.
        if (Number(inputHotel) is not { } hotel || Number(inputLevel) is not { } level) return;
        // Only a hotel from the map list is accepted, so no level is stored for one that does not
        // exist.
        if (!HotelDataManager.GetListMapData().Any(map => map.hotel_id == hotel)) return;
        Data.GetDataHotel(hotel).Level = level;
        Clear(inputHotel, inputLevel);
    }

    void EndLevel(Action<GamePlayManager> end)
    {
        // Outside a running level there is nothing to end, but the panel still closes.
        if (GameUtils.InSceneGamePlay() && GamePlayManager.Instance is { } level) end(level);
        Node.Active = false;
    }

    void OnAddCard()
    {
        if (Number(inputCard) is not { } cards) return;
        CurrencyManager.AddCardDeco(cards, Report("CHEAT"));
        // Tells the listeners that the number of cards has changed.
        EventManager.Fire(new CardDecoChangeEvent());
    }

    void OnAddCardFashion()
    {
        if (Number(inputCardFashion) is { } cards) CurrencyManager.AddFashionCard(cards, Report("CHEAT"));
    }

    void OnClickChapterSetQuestScore()
    {
        if (Number(inputQuestId) is { } id && Number(inputQuestScore) is { } score)
            Data.chapter.AddScoreForQuest(id, score, forceUpdate: true);
    }

    static void OnClickChapterSetFull()
    {
        // Hands each quest of the current chapter its whole goal as the score to add: one at 3 of
        // 10 gets 10, not the missing 7, so the present score need not be known.
        foreach (var quest in ChapterManager.Chapters[ChapterManager.GetCurrentChapterConfigIndex()].list_quest)
            Data.chapter.AddScoreForQuest(quest.quest_id, quest.config_count.goal, forceUpdate: true);
    }

    static void SetFullUpgrade()
    {
        int hotel = GamePlayManager.currentHotel;
        // A hotel without upgrade data is left unchanged.
        if (UpgradeManager.GetUpgradeDatas(hotel) is not { } config) return;
        var saved = Data.GetDataUpgrade(hotel);
        // The table has a row for each level of an item, so the rows are grouped by item and the
        // highest level is taken. Rows with levels 1, 2 and 3 give 3. A group has at least one
        // row, so Max cannot fail on an empty one.
        foreach (var item in config.data.GroupBy(static row => row.id))
        {
            var model = saved.GetModel(item.Key);
            model.level = item.Max(static row => row.level);
            // The changed model is handed back to the saved data item by item.
            saved.SaveModel(model);
        }
    }

    /// <summary>
    /// Gives 12 for "12" and -5 for "-5", but null for blank text, "1.5" or a number too large for
    /// an int. Callers can thus tell a missing number from a typed 0.
    /// </summary>
    static int? Number(TextField input) => int.TryParse(input.Text, out int number) ? number : null;
    /// <summary>
    /// Builds a new dictionary for each call, because the tracking methods may add entries to the
    /// one they receive.
    /// </summary>
    static Dictionary<string, object> Report(string changeType) => new() { [GameAnalytics.track_change_type] = changeType };

    static void Clear(params ReadOnlySpan<TextField> inputs)
    {
        foreach (var input in inputs) input.Text = "";
    }
}
