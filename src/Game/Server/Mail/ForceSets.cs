/// <summary>
/// Mails that set balances and hotels, to repair a saved game. They start the map anew, so one that comes while that is not
/// possible waits for the next arrival there. The server lists each only until it is accepted, so until then it stays on disk.
/// </summary>
public static class ForceSets
{
    /// <summary>By id. A server that went on listing one of these would reload the map for ever.</summary>
    static readonly PerSave<HashSet<int>> applied = new(static () => []);

    /// <summary>Another account's waits until that one is back.</summary>
    static string Key => $"force_set_{DataLoginUtils.SyncUserId}";

    static EmailData? Kept => JsonUtils.ReadOrLog<EmailData>(Stage.Current.Preferences.Device.GetString(Key), Key);

    static bool CanReloadMap =>
        GameUtils.InSceneMap() && !Stage.Current.Scenes.IsLoading && !APIServerManager.Instance.IsChangingSave;

    public static bool WasApplied(EmailData mail) => applied.Value.Contains(mail.id);

    /// <summary>Applies one that needs no confirmation, if the server agrees.</summary>
    public static void ClaimSilently(EmailData mail)
    {
        if (!CanReloadMap) return;
        Keep(mail);
        APIExtensions.SendPostAPI(new APIClaimForceSetSuccess(mail.id), reply =>
        {
            if (reply.IsSucessRequest()) ApplyKept();
            else if (reply.status != "") Forget();
        }, null);
    }

    /// <summary>The player has confirmed it, and the server agrees.</summary>
    public static void OnConfirmed(EmailData mail)
    {
        Keep(mail);
        ApplyKept();
        APIExtensions.SendPostAPI(new APIClaimForceSetSuccess(mail.id), null, null);
    }

    /// <summary>One that had to wait, or whose reply was lost: the server has accepted what it no longer lists.</summary>
    public static void ApplyAccepted(List<EmailData> listed)
    {
        if (Kept is { } mail && (mail.email_type == EMAIL_TYPE.FORCESET || !listed.Exists(other => other.id == mail.id))) ApplyKept();
    }

    static void Keep(EmailData mail)
    {
        Stage.Current.Preferences.Device.SetString(Key, JsonUtils.SerializeObject(mail));
        Stage.Current.Preferences.Save();
    }

    static void Forget() => Stage.Current.Preferences.Device.Delete(Key);

    static void ApplyKept()
    {
        if (!CanReloadMap || Kept is not { } mail) return;
        Forget();
        if (!applied.Value.Add(mail.id)) return;
        GameUtils.SaveForceListGameRewardData(mail.ParseRewards(), GameAnalytics.Purchase(TRACK_EVENT_NAME.EMAIL_FORCESET));
        GameUtils.SaveForceHotelData(mail.ParseResDatas());
        GameEventManager.LeaveScene();
    }
}
