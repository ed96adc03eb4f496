/// <summary>
/// A Connect whose outcome is not known yet. The server may have turned the device's account into the social one, and a login by
/// device would then create an empty account. So the Connect stays on disk and is repeated until its account is open here.
/// </summary>
static class OpenConnect
{
    /// <summary>Holds the number of requests sent; missing while no Connect is open.</summary>
    const string Key = "open_connect";

    static int Requests => PlayerPrefsManager.GetInt(Key, -1);

    public static bool Exists => Requests >= 0;

    public static void Begin() => PlayerPrefsManager.SetInt(Key, 0);
    public static void End() => DataUtils.DeleteKey(Key);

    /// <summary>Call it before a social login is sent.</summary>
    public static void CountRequest()
    {
        if (!Exists) return;
        PlayerPrefsManager.SetInt(Key, Requests + 1);
        Stage.Current.Preferences.Save();
    }

    /// <summary>
    /// The server reports an account's first login only once. An earlier request was that login if the account is the one
    /// that this device had before, or a new one without a save.
    /// </summary>
    public static bool LostFirstLogin(APILoginResult reply) =>
        Requests > 1 && (reply.userId == DataLoginUtils.SyncUserId || reply.needForcePush == 1);
}
