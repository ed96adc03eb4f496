using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>All hotels side by side: here they are fetched, opened, entered, and give coins now and then.</summary>
public sealed class NaviController : UIPopup
{
    const string DownloadBox = "res_download";

    static readonly Latest<NaviController> open = new();

    List<MapData> listMapData = [];
    bool showNetWorkError;

    public ListView scrollView = null!;

    public static NaviController? Instance => open.Value;

    protected override void OnCreate() => open.Value = Instance ?? this;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarCoinGem());
        listMapData = HotelDataManager.GetListMapData();
        // Room before the first hotel, and after the one that is being built.
        scrollView.Fill(listMapData.Count + 3, MakeCell);
        scrollView.MoveTo(HotelDataManager.GetHotelOrder(GamePlayManager.currentHotel));
        CheckTutMap2(2);
    }

    Node MakeCell(int cell)
    {
        if (cell == 0 || cell == listMapData.Count + 2) return scrollView.Row("navi_padding");
        if (cell == listMapData.Count + 1) return scrollView.Row("coming_soon");
        var card = scrollView.Row("navi_item");
        card.Get<NaviItem>()!.Init(listMapData[cell - 1], this);
        return card;
    }

    public NaviItem? GetNaviItem(int cell) => scrollView.ShownRow(cell)?.Get<NaviItem>();

    public void ScrollAndDownload(int hotelId) => CardAfterScroll(hotelId)?.OnClickBtnDownload();

    /// <summary>The same for a player who has just taken over progress from elsewhere and waits for it.</summary>
    public void ScrollAndDownload2(int hotelId)
    {
        if (CardAfterScroll(hotelId) is not { } card || !card.OnClickBtnDownload()) return;
        PopupManager.Instance.OpenPopup(UIConstants.UIMsgBox, suffixName: DownloadBox, args: new MessageBoxData
        {
            title = "choose_data_res_download_title",
            message = "choose_data_res_download_content",
            yesText = "choose_data_res_download_button",
        });
    }

    NaviItem? CardAfterScroll(int hotelId)
    {
        int order = HotelDataManager.GetHotelOrder(hotelId);
        if (order < 0)
        {
            Log.Error("CANNOT find idx");
            return null;
        }
        scrollView.MoveTo(order + 1);
        var card = GetNaviItem(order + 1);
        if (card == null) Log.Error("component is NULL");
        return card;
    }

    public void CloseDownloadBox() => PopupManager.Instance.ClosePopups(UIConstants.UIMsgBox + DownloadBox);

    public void ShowNetWorkError()
    {
        if (showNetWorkError) return;
        showNetWorkError = true;
        CloseDownloadBox();
        UIUtils.DownloadFailed(() => showNetWorkError = false);
    }

    /// <summary>Marks a card for a tutorial.</summary>
    public void AddFocusComponent(int cell, string name)
    {
        if (GetNaviItem(cell) is { } card) card.focusTut.GetOrAdd<TutorialGetPosition>().objectName = name;
    }

    /// <summary>The second hotel is the first that a player enters from here.</summary>
    public void CheckTutMap2(int hotelId)
    {
        if (hotelId != 2 || !HotelDataManager.IsUnLock(2) || DataManager.Get().GetHotelLevel(2) != 0) return;
        if (TutorialMapManager.Instance.HasTutData("open_map2") is not { } tutorial) return;
        AddFocusComponent(2, "hotel_focus2");
        TutorialMapManager.Instance.InitTutorialData(tutorial);
        TutorialMapManager.Instance.StartTutorial();
    }

    /// <summary>The card of hotel 2 stays in view for the tutorial that follows its download.</summary>
    public void CheckLockScrollView(int hotelId)
    {
        if (hotelId == 2 && HotelDataManager.IsUnLock(2) && TutorialMapManager.Instance.HasTutData("open_map2") != null)
            scrollView.Enabled = false;
    }

    public void UnlockScrollView() => scrollView.Enabled = true;

    /// <summary>The coins that come in belong to that hotel.</summary>
    public void ShowCoinsOf(int hotelId)
    {
        TopBarManager.Instance.UpdateTopBarConfig();
        TopBarManager.Instance.ShowTopBarCoinGem(hotelId: hotelId);
    }

    public void OnHide() => OnClickBtnClose();
}
