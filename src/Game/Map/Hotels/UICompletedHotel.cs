using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>All levels of a hotel are won. From here the player goes to the next one.</summary>
public sealed class UICompletedHotel : UIPopup
{
    static readonly Latest<UICompletedHotel> last = new();

    Action? claimRewardAction;

    public Button btnLetGo = null!;
    public Label txtContent = null!;
    public Image imgHotel = null!, imgNext = null!;

    public static UICompletedHotel? Instance => last.Value;

    protected override void OnCreate() => last.Value = this;
    protected override void InitEvents() => btnLetGo.AddListener(OnClickBtnLetGo);

    /// <param name="nextHotelId">Where the way goes on.</param>
    public void Init(MapData currentHotelData, int nextHotelId, Action? claimRewardAction)
    {
        this.claimRewardAction = claimRewardAction;
        HotelUtils.ShowIcon(imgHotel, currentHotelData);
        if (HotelDataManager.GetMapDataById(nextHotelId) is { } next) HotelUtils.ShowIcon(imgNext, next);
        txtContent.SetTextI18n("completed_hotel_content", "HOTEL_NAME", HotelUtils.GetHotelNameI18n(nextHotelId));
        if (nextHotelId == 2) ShowWayToSecondHotel();
    }

    static void ShowWayToSecondHotel()
    {
        bool secondIsHere = BundleGamePlayManager.IsDownloaded(2);
        if (secondIsHere) DataManager.Get().tutorial.SetInt("open_map2", 1);
        TutorialMapManager.Instance.CheckCustomTut(secondIsHere ? "mcomplete_hotel2" : "mcomplete_hotel");
    }

    void OnClickBtnLetGo()
    {
        if (!TutorialMapManager.Instance.IsRunning) PopupManager.Instance.OpenPopup(UIConstants.UINavi);
        var claim = claimRewardAction;
        claimRewardAction = null;
        OnHide();
        claim?.Invoke();
    }

    /// <summary>The player is on the way to another hotel: nothing more is shown here.</summary>
    public void OnHide()
    {
        SetOnHideCallBack(null);
        OnHideAnimation();
    }
}
