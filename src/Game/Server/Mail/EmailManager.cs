/// <summary>Knows whether there is mail, and silently does what the server's hidden mails ask for.</summary>
public static class EmailManager
{
    sealed class State
    {
        public bool HasMail, HasUnread;

        /// <summary>A server that went on listing one of these would reload the map for ever.</summary>
        public readonly HashSet<int> AppliedForceSets = [];

        /// <summary>A force set that the server confirmed when the map could not be reloaded any more.</summary>
        public (int UserId, EmailData Mail)? Held;
    }

    static readonly PerStage<State> state = new(static () => new());

    public static bool HasNewEmail() => state.Value.HasMail;
    public static bool HasUnreadEmail() => state.Value.HasUnread;

    static bool CanReloadMap => GameUtils.InSceneMap() && !Stage.Current.Scenes.IsLoading && !APIServerManager.Instance.IsChoosing;

    public static void CheckHasNewMail() => APIExtensions.SendPostAPI(new APIHasMail(), reply =>
    {
        if (reply.IsSucessRequest()) state.Value.HasMail = reply.mailCount > 0;
        Announce();
    }, (_, _) => Announce());

    public static void FetchNewEmailData()
    {
        if (!GameUtils.HasInternet()) return;
        APIExtensions.SendPostAPI(new APIGetListEmail(), reply =>
        {
            if (reply.IsSucessRequest()) Walk(reply.datas);
            Announce();
        }, (_, _) => Announce());
    }

    public static void SendEmailRead(int emailId, Action? onSuccess) => APIExtensions.SendPostAPI(new APIMailRead(emailId), reply =>
    {
        if (reply.IsSucessRequest()) onSuccess?.Invoke();
    }, null);

    /// <summary>Sets balances and hotels to what the mail says, and starts the map anew with them.</summary>
    public static void ApplyForceSet(EmailData mail)
    {
        GameUtils.SaveForceListGameRewardData(mail.ParseRewards(), GameAnalytics.Purchase(TRACK_EVENT_NAME.EMAIL_FORCESET));
        GameUtils.SaveForceHotelData(mail.ParseResDatas());
        PopupManager.Instance.CloseAllPopups();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP);
    }

    static void Announce() => EventManager.Fire(new EmailUpdateEvent());

    static void Walk(List<EmailData> mails)
    {
        var flags = state.Value;
        flags.HasMail = false;
        flags.HasUnread = false;
        ApplyHeld();
        foreach (var mail in mails.Where(m => !flags.AppliedForceSets.Contains(m.id)))
        {
            if (mail.email_type == EMAIL_TYPE.FORCESET_NO_CONFIRM)
            {
                ClaimSilently(mail);
                return;
            }
            var extension = mail.GetEmailExtendData();
            if (extension.hide == 1 && mail.is_read == 0)
            {
                extension.Execute();
                SendEmailRead(mail.id, null);
            }
            if (extension.hide != 0) continue;
            flags.HasMail = true;
            flags.HasUnread |= mail.is_read == 0;
        }
    }

    static void ClaimSilently(EmailData mail)
    {
        if (!CanReloadMap) return;
        int userId = DataLoginUtils.SyncUserId;
        APIExtensions.SendPostAPI(new APIClaimForceSetSuccess(mail.id), reply =>
        {
            if (!reply.IsSucessRequest() || !state.Value.AppliedForceSets.Add(mail.id)) return;
            state.Value.Held = (userId, mail);
            ApplyHeld();
        }, null);
    }

    static void ApplyHeld()
    {
        if (!CanReloadMap || state.Value.Held is not var (userId, mail)) return;
        state.Value.Held = null;
        if (userId == DataLoginUtils.SyncUserId) ApplyForceSet(mail);
    }
}
