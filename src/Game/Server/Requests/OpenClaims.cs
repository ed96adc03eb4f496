/// <summary>
/// Claims that were sent and never answered. The server allows each gift once and the game grants it with the reply, so a kill or
/// a lost reply would cost the player the gift. A claim therefore stays on disk until its outcome is known.
/// </summary>
public static class OpenClaims
{
    /// <summary>A wipe keeps it, because each claim belongs to the account that has made it.</summary>
    public const string SavedKey = "open_claims";

    /// <param name="Gift">Empty for a gift code, whose reward only the reply names.</param>
    sealed record Claim(string Protocol, Dictionary<string, string> Fields, List<GameRewardItem> Gift)
    {
        /// <summary>Without the fields that a social login changes.</summary>
        public string Id() => Protocol + string.Concat(Fields.Where(static field => field.Key is not ("username" or "login_type")));
    }

    sealed class Repeat<T> : APIBase<T> where T : APIResultBase, new()
    {
        public Repeat(Claim claim)
        {
            protocol = claim.Protocol;
            foreach (var (name, value) in claim.Fields) AddField(name, value);
            if (claim.Fields.ContainsKey("username")) AddUserInfoParams();
        }

        public override string protocol { get; }
    }

    /// <summary>Ids, in this run.</summary>
    static readonly PerStage<List<string>> inFlight = new(static () => []), settled = new(static () => []);

    static List<Claim> Saved
    {
        get => [.. (JsonUtils.ReadOrLog<List<Claim?>>(PlayerPrefsManager.GetString(SavedKey), SavedKey) ?? []).OfType<Claim>()];
        set => PlayerPrefsManager.SetString(SavedKey, JsonUtils.SerializeObject(value));
    }

    /// <summary>Call it before the request is sent. Null for a request that claims nothing.</summary>
    /// <returns>Takes the reply, or null if none came, in the frame in which the sender grants the gift.</returns>
    public static Action<APIResultBase?>? Track<T>(APIBase<T> request) where T : APIResultBase, new()
    {
        if (request is not ({ Gift: [_, ..] } or APIClaimGiftCode)) return null;
        var claim = new Claim(request.protocol, new(request.Fields), request.Gift ?? []);
        string id = claim.Id();
        if (settled.Value.Contains(id)) return null;
        bool isFirstTry = !Saved.Exists(open => open.Id() == id);
        if (isFirstTry) Saved = [.. Saved, claim];
        Stage.Current.Preferences.Save();
        inFlight.Value.Add(id);
        return reply =>
        {
            inFlight.Value.Remove(id);
            // A second try may be refused only because the first one has reached the server.
            if (reply?.IsSucessRequest() == true || (isFirstTry && reply is { status: not "" })) Settle(id);
        };
    }

    /// <summary>A step of the map's chain. After any answer to the repeated claim, the server counts the gift as given.</summary>
    public static Action CanAutoRepeat(Action? next) => () =>
    {
        if (!InternetManager.isNetVerified() || Saved.Find(IsDue) is not { } claim) next?.Invoke();
        else if (claim.Protocol != APIClaimGiftCode.Protocol) SendAgain<APIResultBase>(claim, _ => claim.Gift, next);
        else SendAgain<APIClaimGiftCodeResult>(claim, reply => reply.Redeem(claim.Fields["giftcode"]), next);
    };

    /// <param name="takeGift">Returns what to grant after that reply; null for nothing.</param>
    static void SendAgain<T>(Claim claim, Func<T, List<GameRewardItem>?> takeGift, Action? next) where T : APIResultBase, new()
    {
        UIUtils.ShowLoadIndicator();
        APIExtensions.SendPostAPI(new Repeat<T>(claim), End, (_, _) => End(null));

        void End(T? reply)
        {
            UIUtils.HideLoadIndicator();
            if (reply is { status: not "" } && GameUtils.InSceneMap() && IsDue(claim)) Grant(claim, takeGift(reply), CanAutoRepeat(next));
            else next?.Invoke();
        }
    }

    static bool IsDue(Claim claim) => claim.Fields.GetValueOrDefault("user_id") == $"{DataLoginUtils.SyncUserId}"
        && !inFlight.Value.Contains(claim.Id()) && !settled.Value.Contains(claim.Id());

    static void Grant(Claim claim, List<GameRewardItem>? gift, Action next)
    {
        Settle(claim.Id());
        if (gift == null)
        {
            next();
            return;
        }
        UIUtils.CreatRewardBox(new() { rewards = gift, onClaim = next },
            new() { ["change_type"] = "INTERRUPTED_CLAIM", ["detail"] = claim.Protocol, ["location"] = "Map" });
        // Their lists may still offer the gift.
        SupportListener.RefreshLeaderboards();
        EmailManager.FetchNewEmailData();
        EventPopupManager.Instance.FetchEventPopupData();
    }

    static void Settle(string id)
    {
        Saved = Saved.FindAll(open => open.Id() != id);
        settled.Value.Add(id);
    }
}
