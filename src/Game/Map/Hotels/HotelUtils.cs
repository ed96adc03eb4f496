public static class HotelUtils
{
    public static string GetHotelNameI18n(int hotelId) => I18nExtension.GetTextI18n((hotelId == 1 ? "new_hotel" : "hotel") + hotelId);
}
