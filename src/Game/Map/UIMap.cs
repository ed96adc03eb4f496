using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The screen over the map: the next level, and the way to everything else.</summary>
public sealed class UIMap : SingletonOnce<UIMap>
{
    public Button btnPlay2 = null!;
    public Label txtLevel = null!;
    public Label txtHotel = null!;

    /// <summary>What the Play button starts.</summary>
    public int nextLevelId { get; private set; } = 1;

    protected override void OnEnable()
    {
        EventManager.Subscribe<OnMapChangeEvent>(this, OnMapChange);
        UpdateUi();
    }

    protected override void OnDisable() => EventManager.Unsubscribe<OnMapChangeEvent>(OnMapChange);

    protected override void OnStart() => btnPlay2.AddListener(() => OnClickBtnPlay(null));

    void OnMapChange(OnMapChangeEvent e) => UpdateUi();

    void UpdateUi()
    {
        nextLevelId = DataManager.Get().GetHotelLevel(GamePlayManager.currentHotel) + 1;
        txtLevel.SetTextI18n("Map/level", "LEVEL", nextLevelId);
        txtHotel.Text = HotelUtils.GetHotelNameI18n(GamePlayManager.currentHotel);
    }

    /// <summary>The one way into the hotel's next level.</summary>
    /// <param name="nextAction">Runs when the player closes what was opened, and stays on the map.</param>
    public void OnClickBtnPlay(Action? nextAction)
    {
        if (!HeartManager.CanPlay())
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeart, hideCallBack: nextAction);
            return;
        }
        if (GameUtils.IsUnlockAnyBoost() && Stage.Layouts.Has(UIConstants.LayoutOf(UIConstants.UILevelGoal)))
        {
            PopupManager.Instance.OpenPopup(UIConstants.UILevelGoal, hideCallBack: nextAction);
            return;
        }
        APIManager.SetModeGameplay(LevelModeType.Normal);
        PopupManager.Instance.CloseAllPopups();
        APIManager.LoadToGameplay(nextLevelId);
    }
}
