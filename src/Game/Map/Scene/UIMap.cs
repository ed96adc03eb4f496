using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The screen over the map: the next level, and the ways to everything else.</summary>
public sealed partial class UIMap : SingletonOnce<UIMap>
{
    const float LevelDelay = .1f;

    public Button btnPlay2 = null!;
    public Label txtHotel = null!, txtLevel = null!, txtLevelHard = null!;

    /// <summary>The two looks of the level's number; hard levels have their own.</summary>
    public Node levelNormal = null!, levelHard = null!;

    /// <summary>What the Play button starts.</summary>
    public int nextLevelId { get; private set; } = 1;

    protected override void OnRegister()
    {
        btnPlay2.AddListener(() => OnClickBtnPlay(null));
        WaitForTouch();
    }

    protected override void OnStart() => StartButtons();

    protected override void OnEnable()
    {
        this.Listen<OnMapChangeEvent>(OnMapChange);
        Stage.Pointers.AnyPress += OnAnyPress;
        UpdateUi();
        ShowPreventTouch();
        HidePreventTouch(FirstBlock);
    }

    protected override void OnDisable()
    {
        Stage.Pointers.AnyPress -= OnAnyPress;
        // The bar outlives the map, and nobody else would let taps through again.
        TopBarManager.Instance.HideTouchBlock();
    }

    void OnMapChange(OnMapChangeEvent e)
    {
        UpdateUi();
        RefreshButtonOnMap();
    }

    void UpdateUi()
    {
        nextLevelId = LevelManager.GetNextLevelPlay(GamePlayManager.currentHotel);
        HotelUtils.ShowName(txtHotel, GamePlayManager.currentHotel);
        // Whoever changes the hotel has its levels read just after this.
        Node.After(LevelDelay, ShowLevel);
    }

    void ShowLevel()
    {
        var level = GamePlayDataManager.Instance.PeekLevelData(nextLevelId);
        bool hard = level.is_hard == 1;
        (levelNormal.Active, levelHard.Active) = (!hard, hard);
        (hard ? txtLevelHard : txtLevel).SetTextI18n(hard ? "Map/level_hard" : "Map/level", "LEVEL", nextLevelId);
        ShowCards(level.card_deco);
    }

    /// <summary>The one way into the hotel's next level.</summary>
    /// <param name="nextAction">Runs when the player closes what was opened, and stays on the map.</param>
    public void OnClickBtnPlay(Action? nextAction)
    {
        if (!HeartManager.CanPlay()) PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeart, hideCallBack: nextAction);
        else if (GameUtils.IsUnlockAnyBoost()) OpenLevelGoal(nextAction);
        else PlayAtOnce();
    }

    public void OpenLevelGoal(Action? onHide) =>
        PopupManager.Instance.OpenPopup<LevelGoalController>(UIConstants.UILevelGoal, hideCallBack: onHide,
        onLoaded: popup => popup.Init(GamePlayDataManager.Instance.GetLevelData(nextLevelId), nextLevelId, -1));

    void PlayAtOnce()
    {
        if (APIManager.RefusesLevel()) return;
        BoostManager.CheckUsingInfiniteBoost();
        APIManager.SetModeGameplay(LevelModeType.Normal);
        PopupManager.Instance.CloseAllPopups();
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        APIManager.LoadToGameplay(nextLevelId);
    }
}
