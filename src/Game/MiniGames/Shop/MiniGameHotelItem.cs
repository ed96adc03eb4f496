using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A hotel with its coins, in the list of those that can pay for stones.</summary>
public sealed class MiniGameHotelItem : Component
{
    public Label txtName = null!, txtCoins = null!;
    public Image imgHotel = null!, imgCoins = null!;

    int hotelId;

    public void InitData(MapData hotel, Action onChosen)
    {
        hotelId = hotel.hotel_id;
        Node.Name = "hotel" + hotelId;
        Node.Active = true;
        HotelUtils.ShowName(txtName, hotelId);
        HotelUtils.ShowIcon(imgHotel, hotel);
        imgCoins.Sprite = CommonResources.LoadIconCoin(hotelId);
        Get<Button>()!.AddListener(onChosen);
    }

    protected override void OnEnable() => txtCoins.Text = CurrencyManager.GetCoin(hotelId).ToString();
}
