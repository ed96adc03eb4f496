/*
 * Plays a memory game. StartLevel finds the board by its number, deals shuffled pairs and starts
 * the clock; taps and hints both go through OnClickCard, which opens cards and schedules a verdict
 * once two are up. The open try holds at most two cards, and further ones are ignored until the
 * verdict has emptied it through EndTry. When no card is face down, the board is solved.
 */
using Lobbyhop.Host.Interface;

namespace CardGame;

/// <summary>Memory cards: find all pairs before the clock runs out, on ever larger boards.</summary>
public sealed class GamePlayController : PromotableGame
{
    /// <summary>Real seconds for which two cards stay up.</summary>
    const float MatchPause = .6f, MissPause = 1;

    public Grid myGrid = null!;
    public ItemCard cardPrefab = null!;
    public MiniGameBoosterButton btnHint = null!;

    readonly List<ItemCard> listItemCard = [];

    /// <summary>The cards of the current try.</summary>
    readonly List<ItemCard> listCardClick = [];
    List<ModelLevel> levels = [];
    GeneralData general = null!;
    ModelLevel level = null!;
    /// <summary>
    /// The verdict that waits while two cards are up. EndTry ends it, so that it cannot act on a
    /// board that has been replaced.
    /// </summary>
    Routine? judging;
    int? currentLevelPromote;

    public override MiniGameTraits Traits { get; } =
        new(MinigameType.MemoryCard, "best_score_card", "MiniGame/grid_level", "ClaimMemoryCard", "claim mini game card")
        {
            BoostPlacement = "MiniGameWatchAdsBoostByGame_" + MiniGameController.GameName,
        };

    public IReadOnlyList<ItemCard> Cards => listItemCard;
    protected override List<MiniGameStage> Stages => general.reward_datas;
    protected override string HelpKey => "tut_card";

    /// <summary>Not once the last pair is up: the next board or the prize follows at once.</summary>
    protected override bool CanPause => base.CanPause && FaceDown is not [];

    List<ItemCard> FaceDown => listItemCard.FindAll(card => !card.isShow);

    public override bool LoadData()
    {
        if (MiniGameFiles.Read<List<ModelLevel>>("CardGame/DataFile.json") is not { } levelFile) return false;
        if (MiniGameFiles.Read<GeneralData>("CardGame/GeneralData.json") is not { } generalFile) return false;
        // Stored only after both files are read, so a failed load leaves neither field changed.
        levels = levelFile;
        general = generalFile;
        return true;
    }

    protected override void Begin()
    {
        uiNMT!.Init(general.price_nmt, general.limit_ads_nmt, OnBuyNMT, uiSecondChance.Show);
        uiSecondChance.Init(general.price_nsc, general.limit_ads_nsc, RetryLevel, ShowGameFinish);
        btnHint.AddListener(OnClickBtnHint);
        base.Begin();
        CheckHasTut();
    }

    protected override void StartLevel()
    {
        // A retry can come while a verdict is pending; it has to go before the old cards do.
        EndTry();
        // The promoted number is drawn once and kept, so a retry deals the same level.
        int number = IsPromoted ? currentLevelPromote ??= MiniGamePromote.GetRandomLevelToPlay() : currentLevel;
        // Boards count from 1, the list from 0. A number past the end gives null, and that or a
        // board without cards ends the run with the finish popup.
        if (levels.ElementAtOrDefault(number - 1) is not { num_card: > 0 } found)
        {
            ShowFinishPopup(fanfare: true);
            return;
        }
        level = found;
        ShowLevel();
        SetUpCard();
        ShowTimer(level.time);
    }

    void SetUpCard()
    {
        myGrid.Rows = level.num_row;
        myGrid.Cell = new(level.img_size);
        myGrid.Node.DestroyChildren();
        listItemCard.Clear();
        // Halving the index makes the pairs: 6 cards give 1, 1, 2, 2, 3, 3. Only an even num_card
        // gives every face a twin.
        int[] faces = [.. Enumerable.Range(0, level.num_card).Select(i => i / 2 + 1)];
        Stage.Random.Shuffle(faces);
        foreach (int face in faces)
        {
            var card = cardPrefab.Node.Copy(myGrid.Node).Get<ItemCard>()!;
            card.Init(face, OnClickCard);
            listItemCard.Add(card);
        }
        Deal.PopIn(listItemCard.ConvertAll(card => card.Node));
    }

    void ShowTimer(int seconds)
    {
        clock.Stop();
        // The last argument is the share of the board's full time, 30 of 60 seconds being .5;
        // without the cast it would be 0.
        clock.CountDown(seconds, OnLoseGame, (float)seconds / level.time);
    }

    void OnClickCard(ItemCard card)
    {
        // An open card cannot be its own twin, and a third card has to wait for the verdict on the
        // first two.
        if (card.isShow || listCardClick.Count == 2) return;
        card.ShowCardId();
        AudioManager.Instance.PlayButtonAudio();
        listCardClick.Add(card);
        if (listCardClick is not [var first, var second]) return;

        bool isPair = first.cardId == second.cardId;
        // With the last pair up, the clock must not run out during the pause before
        // HandleClickCorrect.
        if (isPair && FaceDown is []) clock.Stop();
        judging = isPair ? this.InvokeSafe(HandleClickCorrect, MatchPause) : this.InvokeSafe(HandleClickFalse, MissPause);
    }

    void HandleClickFalse()
    {
        listCardClick.ForEach(card => card.HideCardId());
        EndTry();
    }

    void HandleClickCorrect()
    {
        // The cards are handled before EndTry, which empties this list.
        listCardClick.ForEach(card => card.HideCard());
        EndTry();
        if (FaceDown is not []) return;
        if (IsPromoted) uiGameWin.Show();
        else NextLevel(level.score_add);
    }

    void EndTry()
    {
        judging?.End();
        listCardClick.Clear();
    }

    /// <summary>Turns up the twin of the turned card, or a random pair.</summary>
    void OnClickBtnHint()
    {
        // FaceDown gives a new list, so the cards turned below do not change it during the loop.
        if (!HasBooster(BoostType.MiniGameHint) || listCardClick.Count == 2 || FaceDown is not [_, ..] hidden) return;
        // With one card up, only its twin is still hidden, so a single card is turned. With none
        // up, a random hidden card sets the face and both its cards are turned. Either way the try
        // is full and judged as usual.
        int face = (listCardClick.FirstOrDefault() ?? hidden[Stage.Random.Next(hidden.Count)]).cardId;
        hidden.FindAll(card => card.cardId == face).ForEach(OnClickCard);
        UseBooster(BoostType.MiniGameHint);
    }

    /// <summary>
    /// Multiplying first keeps the whole-number division useful: 25 percent of 90 seconds is 2250 /
    /// 100 = 22, while 25 / 100 would already be 0.
    /// </summary>
    void OnBuyNMT() => ShowTimer(general.time_add_nmt * level.time / 100);

    /// <summary>
    /// Deals the same board number again, newly shuffled and with its full time.
    /// </summary>
    public override void RetryLevel() => StartLevel();

    public override void ShowGameFinish()
    {
        // Drops a pending verdict, which could otherwise start the next board behind the popup.
        EndTry();
        ShowFinishPopup(fanfare: false);
    }

    protected override void OnClickBtnCheat() => NextLevel(level.score_add);
}
