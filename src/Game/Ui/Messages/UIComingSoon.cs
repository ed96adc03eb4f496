using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The last hotel is done; the next one is being built.</summary>
public sealed class UIComingSoon : UIPopup
{
    public Button btnOk = null!;

    /// <summary>The hotel that is done; a layout may go without it.</summary>
    public Image? imgHotel;

    public override void OnShow()
    {
        base.OnShow();
        if (imgHotel != null && HotelDataManager.GetMapDataById(GamePlayManager.currentHotel) is { } hotel)
            HotelUtils.ShowIcon(imgHotel, hotel);
    }

    protected override void SetupButtonsEvent()
    {
        base.SetupButtonsEvent();
        btnOk.AddListener(OnClickBtnClose);
    }
}
