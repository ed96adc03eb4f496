using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Codes that each player can exchange once: fixed ones, and the chat's, which changes every few days.</summary>
sealed class GiftCodes(ServerContext server) : IGameService
{
    const string Unknown = "1", AlreadyClaimed = "2", UsedUp = "3", NotLoggedIn = "4";

    /// <param name="Chat">Offered in turn, each for <paramref name="ChatDays"/>.</param>
    internal sealed record Content(GiftCode[] Fixed, GiftCode[] Chat, int ChatDays);

    readonly Content content = server.Data.Read<Content>("gift_codes.json");

    TimeSpan Period => TimeSpan.FromDays(content.ChatDays);
    int Round => (int)(server.Clock.Now().Ticks / Period.Ticks);
    DateTime RoundStart => new(Round * Period.Ticks);

    /// <summary>The round's number makes the code a new one, and the made-up players' claims come in over its days.</summary>
    public GiftCode InChat
    {
        get
        {
            var code = content.Chat[Round % content.Chat.Length];
            double passed = (server.Clock.Now() - RoundStart) / Period;
            return code with { Code = $"{code.Code}{Round % 1000:000}", MadeUpClaims = (int)(code.MadeUpClaims * passed) };
        }
    }

    public void MapProtocols(GameApi api) => api.Map("giftcode_claim", Claim);

    /// <summary>The chat's code as the chat announces it.</summary>
    public object ChatOffer()
    {
        var code = InChat;
        return new
        {
            giftcode = code.Code,
            reward = Json.Text(code.Reward),
            time_from = RoundStart.ToWire(),
            time_to = (RoundStart + Period).ToWire(),
            max_users = code.MaxClaims,
            used_user = Claims(code),
            gift_code_type = code.IsSecret ? 0 : 1,
        };
    }

    public bool CanClaim(Account account, string text) =>
        Find(text) is { } code && !IsUsedUp(code) && ClaimedReward(account, text) == null;

    JObject Claim(Fields fields)
    {
        if (server.Accounts.FindLoggedIn(fields.Number("user_id"), fields["device_id"]) is not { } account)
            return Reply.Refused(status: NotLoggedIn);
        string text = fields["giftcode"];
        if (ClaimedReward(account, text) is { } earlier) return Reply.Refused(new { reward = earlier }, status: AlreadyClaimed);
        if (Find(text) is not { } code) return Reply.Refused(status: Unknown);
        if (IsUsedUp(code)) return Reply.Refused(status: UsedUp);
        string reward = Json.Text(code.Reward);
        server.Database.Execute("INSERT INTO gift_code_claims VALUES (@Code, @Id, @reward)", new { code.Code, account.Id, reward });
        return Reply.Ok(new { reward });
    }

    GiftCode? Find(string text) =>
        content.Fixed.Append(InChat).FirstOrDefault(c => c.Code.Equals(text.Trim(), StringComparison.OrdinalIgnoreCase));

    /// <summary>Null unless the player has claimed the code. It is still known when the chat has moved on to the next one.</summary>
    string? ClaimedReward(Account account, string text) => server.Database.Find<string>(
        "SELECT reward FROM gift_code_claims WHERE code = @code COLLATE NOCASE AND account = @Id", new { code = text.Trim(), account.Id });

    bool IsUsedUp(GiftCode code) => Claims(code) >= code.MaxClaims;

    int Claims(GiftCode code) =>
        code.MadeUpClaims + server.Database.Find<int>("SELECT count(*) FROM gift_code_claims WHERE code = @Code", new { code.Code });
}
