using Lobbyhop.Host.Drawing;

public static class HotelUtils
{
    /// <summary>For hotels that come with the game.</summary>
    const string DefaultIcon = "maps/hotel_icon_1";

    /// <summary>Some house behind clouds, until the right one is here.</summary>
    const string UnknownIcon = "maps/hotel_icon";

    public static string GetHotelNameI18n(int hotelId) => I18nExtension.GetTextI18n(TermOf(hotelId));

    /// <summary>On a label that stays while the language changes.</summary>
    public static void ShowName(Label label, int hotelId) => label.SetTextI18n(TermOf(hotelId));

    static string TermOf(int hotelId) => (hotelId == 1 ? "new_hotel" : "hotel") + hotelId;

    /// <summary>A badge that has to be fetched comes a little later, unless the image has got another one by then.</summary>
    public static void ShowIcon(Image image, MapData hotel)
    {
        image.Picture = DefaultIcon;
        if (hotel.icon_url == "") return;
        image.Picture = UnknownIcon;
        BundleGamePlayManager.LoadHotelIcon(hotel.icon_url, icon =>
        {
            if (icon != null && image is { Alive: true, Picture: UnknownIcon }) image.Sprite = icon;
        });
    }
}
