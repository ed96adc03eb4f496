/*
 * Fills the player's country, city, time zone and offset in DataLoginUtils from a web lookup.
 * GetPlayerCountry sends the request and Store reads the answer; a failed or unusable reply leads
 * to GetPlayCountryFromServer. A "country" value already saved ends the work before any request is
 * sent.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Finds out once in which country the player is: from a lookup service, else from the game server.</summary>
static class CountryLookup
{
    public static void GetPlayerCountry(string? address)
    {
        // Reads the raw key, because PlayerCountry falls back to "United States" and would never
        // look empty.
        if (DataUtils.GetString("country", "") != "" || !GameUtils.HasInternet()) return;
        if (string.IsNullOrEmpty(address)) address = GameSettings.Current.countryLookup;
        Stage.Current.Http.Get(address, reply =>
        {
            if (!reply.IsSuccess || !Store(reply.Text)) GetPlayCountryFromServer();
        });
    }

    /// <summary>
    /// True once the status is "success", even if fields are missing; a missing field keeps its
    /// earlier value.
    /// </summary>
    static bool Store(string answer)
    {
        try
        {
            // A null result becomes an empty object, which then fails the status check.
            var place = JsonUtils.DeserializeObject<JObject>(answer) ?? [];
            if ((string?)place["status"] != "success") return false;
            if (place["country"] is { } country) DataLoginUtils.PlayerCountry = JsonUtils.TextOf(country);
            if (place["countryCode"] is { } code) DataLoginUtils.PlayerCountryCode = JsonUtils.TextOf(code);
            if (place["timezone"] is { } zone) DataLoginUtils.PlayerTimeZone = JsonUtils.TextOf(zone);
            if (place["city"] is { } city) DataLoginUtils.PlayerCity = JsonUtils.TextOf(city);
            if (place["offset"] is { } offset) DataLoginUtils.PlayerTimeOffset = JsonUtils.TextOf(offset);
            return true;
        }
        catch (JsonException e)
        {
            Log.Error(e, "IEGetPlayerCountry");
            return false;
        }
    }

    static void GetPlayCountryFromServer() => APIExtensions.SendPostAPI(new APIGetCountry(), place =>
    {
        if (!place.IsSucessRequest()) return;
        // Empty fields do not overwrite what is stored. This path sets no time zone or offset.
        if (place.country != "") DataLoginUtils.PlayerCountry = place.country;
        if (place.countryCode != "") DataLoginUtils.PlayerCountryCode = place.countryCode;
        if (place.city != "") DataLoginUtils.PlayerCity = place.city;
    }, null);
}
