/*
 * Runs rounds of finding lit squares. StartLevel picks the level, CreatSquareItem draws the places
 * to light, and RetryLevel lays the squares out and shows them until the clock calls StartSearch,
 * which darkens them and opens the board. Taps go through OnClickSquare, and EndTry closes the
 * board again on the way to OnCleared or OnLoseGame. listIndexItemActive keeps its places until
 * the next draw, while listItemActive shrinks with each find. One clock carries the waits and the
 * countdown, so RetryLevel and EndTry stop it before they set a new wait.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace MemoryGrid;

/// <summary>Memory grid: some squares light up for a moment, and the player has to tap exactly those.</summary>
public sealed class GameController : PromotableGame
{
    /// <summary>Seconds from the last square found to the next level, and from a wrong one to the offer.</summary>
    const float ClearedPause = .5f, WrongPause = 2;

    public Grid myGrid = null!;
    public ItemSquare squarePrefab = null!;
    public Label txtNumSquare = null!;
    public MiniGameBoosterButton btnReset = null!, btnHint = null!;

    /// <summary>Keeps taps from the board, and darkens its surroundings while the lit squares are shown.</summary>
    public Node blockTouch = null!, blurStartPlay = null!;

    /// <summary>Every square made so far. Smaller levels hide the rest.</summary>
    readonly List<ItemSquare> listObject = [];

    /// <summary>The lit squares that are not found yet.</summary>
    readonly List<ItemSquare> listItemActive = [];
    /// <summary>
    /// Indexes into listObject. Kept apart from listItemActive, which is used up by finds, so that
    /// a retry can light the same places.
    /// </summary>
    HashSet<int> listIndexItemActive = [];
    List<LevelModel> levels = [];
    MiniGameGeneralData general = null!;
    LevelModel level = null!;
    /// <summary>
    /// Null until the first promoted start, then kept, so that a later start plays the same level.
    /// </summary>
    int? lastPromoteLevel;

    public override MiniGameTraits Traits { get; } =
        new(MinigameType.MemoryGrid, "best_score_grid", "MiniGame/grid_level", "ClaimMemoryGrid", "claim mini game grid")
        {
            BoostPlacement = "MiniGameWatchAdsBoostByGame_" + MiniGameController.GameName,
        };

    protected override List<MiniGameStage> Stages => general.reward_datas;
    protected override string HelpKey => "tut_grid";

    public override bool LoadData()
    {
        // Both files are read before a field is set, so a failed load leaves levels and general
        // unchanged.
        if (MiniGameFiles.Read<List<LevelModel>>("MemoryGrid/DataFile.json") is not { } levelFile) return false;
        if (MiniGameFiles.Read<MiniGameGeneralData>("MemoryGrid/GeneralData.json") is not { } generalFile) return false;
        levels = levelFile;
        general = generalFile;
        return true;
    }

    protected override void Begin()
    {
        // Reads general, so LoadData must have succeeded before.
        uiSecondChance.Init(general.price_nsc, general.limit_watch_ads, RetryLevel, ShowGameFinish);
        btnReset.AddListener(() => Boost(BoostType.MiniGameReset, RetryLevel));
        btnHint.AddListener(() => Boost(BoostType.MiniGameHint, FindRandomSquare));
        base.Begin();
    }

    protected override void StartLevel()
    {
        if (IsPromoted) currentLevel = lastPromoteLevel ??= MiniGamePromote.GetRandomLevelToPlay();
        // Levels count from 1, so level 1 is levels[0]. A number past the end finishes the game,
        // and so does a level with no lit squares, since no tap could ever clear it.
        if (levels.ElementAtOrDefault(currentLevel - 1) is not { num_item_active: > 0 } found)
        {
            ShowGameFinish();
            return;
        }
        level = found;
        ShowLevel();
        UpdateTextStep(numSquareCorrect: 0);
        // If the tutorial opens, the deal waits until it is closed, so the time for remembering
        // does not run out behind it.
        if (!CheckHasTut(onClosed: CreatSquareItem)) CreatSquareItem();
    }

    void CreatSquareItem()
    {
        // Taking the front of a shuffled list gives places without repeats: with 9 squares and 3
        // to light, an order that begins 4, 0, 7 lights those three.
        int[] places = [.. Enumerable.Range(0, level.num_square)];
        Stage.Random.Shuffle(places);
        listIndexItemActive = [.. places.Take(level.num_item_active)];
        // Must come before PopIn, because it makes the squares that listObject still lacks.
        RetryLevel();
        Deal.PopIn(listObject.ConvertAll(square => square.Node));
    }

    /// <summary>Shows the same lit squares again. Nothing that the last try was waiting for happens any more.</summary>
    public override void RetryLevel()
    {
        SetupMyGrid();
        UpdateTextStep(numSquareCorrect: 0);
        blockTouch.Active = blurStartPlay.Active = true;
        clock.Stop();
        clock.Fill = 1;
        clock.After(level.time_show_result, StartSearch);
    }

    void SetupMyGrid()
    {
        myGrid.Rows = level.num_row;
        myGrid.Cell = new(level.square_size);
        while (listObject.Count < level.num_square) AddSquare();
        listItemActive.Clear();
        foreach (var (index, square) in listObject.Index())
        {
            square.Node.Active = index < level.num_square;
            // Sets isActive, which the next line reads.
            square.Setup(listIndexItemActive.Contains(index));
            if (square.isActive) listItemActive.Add(square);
        }
    }

    void AddSquare()
    {
        var square = squarePrefab.Node.Copy(myGrid.Node).Get<ItemSquare>()!;
        // Added once, when the square is made. Later levels reuse the square, so adding it in
        // SetupMyGrid would answer one tap several times.
        square.Get<Button>()!.AddListener(() => OnClickSquare(square));
        listObject.Add(square);
    }

    /// <summary>The lights are out during a pause, which gives neither a longer look at them nor a shorter one.</summary>
    protected override void SetPaused(bool paused)
    {
        base.SetPaused(paused);
        // blurStartPlay is active only while the lit squares are shown. Without this check, the
        // end of a pause during the search would reveal the squares not found yet.
        if (blurStartPlay.Active) listItemActive.ForEach(square => square.iconCorrect.Active = !paused);
    }

    void StartSearch()
    {
        listItemActive.ForEach(square => square.HideItem());
        blockTouch.Active = blurStartPlay.Active = false;
        clock.CountDown(level.time, OnLoseGame);
    }

    void UpdateTextStep(int numSquareCorrect) => txtNumSquare.Text = $"{numSquareCorrect}/{level.num_item_active}";

    void OnClickSquare(ItemSquare square)
    {
        // A second tap on a found square would otherwise repeat its sound and sparkle.
        if (square.IsMarked) return;
        AudioManager.Instance.PlayAudio(square.isActive ? AudioConstant.Sound_Button : AudioConstant.Click_Wrong);
        if (square.isActive) HandleClickCorrect(square);
        else HandleClickWrong(square);
    }

    void HandleClickCorrect(ItemSquare square)
    {
        square.ShowItemCorrect();
        Effects.Show("sparkle", square.Node);
        listItemActive.Remove(square);
        // With 5 squares to find and 3 left, the text reads 2/5.
        UpdateTextStep(level.num_item_active - listItemActive.Count);
        if (listItemActive.Count == 0) EndTry(ClearedPause, OnCleared);
    }

    void HandleClickWrong(ItemSquare square)
    {
        square.ShowItemError();
        // Shows the player where the remaining squares were, so it has to run before the list is
        // cleared.
        listItemActive.ForEach(missed => missed.ShowItemCorrect());
        // Nothing is left for a hint to find.
        listItemActive.Clear();
        EndTry(WrongPause, OnLoseGame);
    }

    void EndTry(float pause, Action next)
    {
        // Closes the board during the pause, so that another tap cannot end the same try twice.
        // Stopping the clock keeps the countdown from running out meanwhile.
        blockTouch.Active = true;
        clock.Stop();
        clock.After(pause, next);
    }

    void OnCleared()
    {
        // A promoted game ends with the win panel after one level, and no points are added here.
        if (!IsPromoted)
        {
            NextLevel(level.PointsOr(level.num_item_active));
            return;
        }
        uiGameWin.Show();
        AudioManager.Instance.PlayAudio(AudioConstant.Mini_Game_Win);
    }

    void Boost(BoostType type, Action effect)
    {
        if (!HasBooster(type)) return;
        effect();
        UseBooster(type);
    }

    void FindRandomSquare()
    {
        // Takes the same path as a correct tap, so the last square found by a hint also clears the
        // level. The check keeps an empty list from being indexed.
        if (listItemActive.Count > 0) HandleClickCorrect(listItemActive[Stage.Random.Next(listItemActive.Count)]);
    }

    public override void ShowGameFinish() => ShowFinishPopup(fanfare: true);

    protected override void OnClickBtnCheat() => NextLevel(level.PointsOr(level.num_square));
}
