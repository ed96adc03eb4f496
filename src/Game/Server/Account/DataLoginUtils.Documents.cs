// What the server is told about the device and how far its player is, as JSON texts.
public static partial class DataLoginUtils
{
    /// <summary>
    /// Reads the stored values at the moment of the call. Until a lookup has stored a country, the
    /// text carries PlayerCountry's fallback, "United States".
    /// </summary>
    public static string ClientDataToJson()
    {
        var device = Stage.Current.Device;
        return JsonUtils.SerializeObject(new
        {
            language = SystemLanguage.Name,
            os = System.Runtime.InteropServices.RuntimeInformation.OSDescription,
            push_token = Text("push_token"),
            push_user_id = Text("push_user_id"),
            device_name = GameUtils.RemoveEmoji(device.Name),
            app_version = GameUtils.AppVersion,
            country = PlayerCountry,
            city = PlayerCity,
            time_zone = PlayerTimeZone,
            offset = PlayerTimeOffset,
            email = SocialEmail,
        });
    }

    public static string BasicDataToJson()
    {
        var info = new Dictionary<string, object> { ["pg"] = CurrencyManager.GetGem(), ["last_time_sync"] = SyncLastTime };
        // Adds one entry per hotel, so hotel_id 3 gives "coin_3". The indexer lets a repeated id
        // overwrite its entry, where Add would throw.
        foreach (var hotel in HotelDataManager.GetListMapData()) info["coin_" + hotel.hotel_id] = CurrencyManager.GetCoin(hotel.hotel_id);
        return JsonUtils.SerializeObject(info);
    }
}
