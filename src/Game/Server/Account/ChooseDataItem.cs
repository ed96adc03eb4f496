using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A card with how far one copy of the player's data is.</summary>
public sealed class ChooseDataItem : Component
{
    public Label txtDevice = null!, txtTime = null!, txtGem = null!, txtCoin = null!;
    public Label txtHotel = null!, txtHotelIndex = null!, txtLevel = null!;
    public Image imgCoin = null!, imgHotel = null!;

    /// <summary>Not on a card that stands alone.</summary>
    public Button? btnChoose;

    public void SetData(ChooseDataModel model)
    {
        txtDevice.Text = model.device;
        txtTime.Text = DateTimeUtils.ToLocalText(model.time);
        txtHotel.Text = model.hotelName;
        txtHotelIndex.Text = $"{model.hotelId}";
        txtLevel.Text = $"{model.level}";
        txtGem.Text = $"{model.gem}";
        txtCoin.Text = $"{model.coin}";
        imgCoin.Sprite = CommonResources.LoadIconCoin(model.hotelId);
        if (HotelDataManager.GetMapDataById(model.hotelId) is { } hotel) HotelUtils.ShowIcon(imgHotel, hotel);
    }
}
