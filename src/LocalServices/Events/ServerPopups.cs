/*
 * Lists the popups whose round is current and takes the player's answers to them. Running is
 * worked out anew from the clock at each use. Dismissing a popup and claiming its gift both end in
 * MarkAnswered, whose row keeps the popup out of later lists. The row holds the id of one round,
 * so the next round is offered again.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Offers and announcements that come as downloads. A player is not offered one again after answering it.</summary>
sealed class ServerPopups(ServerContext server) : IGameService
{
    const string DoneMessage = """{"action":"ignored_users"}""";

    readonly ServerPopup[] popups = server.Data.Read<ServerPopup[]>("popups.json");

    IEnumerable<(ServerPopup Popup, Round Round)> Running =>
        from popup in popups
        let round = popup.Schedule.Current(server.Clock.Now())
        where round != null
        select (popup, round);

    public void MapProtocols(GameApi api)
    {
        api.MapForPlayer("event_popup_get", (account, _) => List(account));
        api.MapForPlayer("event_popup_callback", (account, fields) => fields["callback_data"] is { Length: > 0 } message
            ? Hear(account, fields.Number("event_id"), message)
            : Claim(account, fields.Number("event_id"), fields["reward_code"]));
    }

    JObject List(Account account)
    {
        var answered = server.Database.Query<int>("SELECT popup FROM answered_popups WHERE account = @Id", new { account.Id });
        return Reply.Ok(Running.Where(on => !answered.Contains(on.Popup.IdOf(on.Round))).Select(on => on.Popup.Describe(on.Round)));
    }

    JObject Hear(Account account, int id, string message)
    {
        // Other messages are acknowledged but leave the popup on offer.
        if (message == DoneMessage) MarkAnswered(account, id);
        return Reply.Ok();
    }

    JObject Claim(Account account, int id, string code)
    {
        // Null both for a popup that is not running and for one without a gift, so the two get the
        // same refusal.
        var gift = Running.Where(on => on.Popup.IdOf(on.Round) == id).Select(on => on.Popup.Gift).FirstOrDefault();
        if (gift == null) return Reply.Refused(message: "Halloween/event_finish");
        if (gift.Code != code) return Reply.Refused();
        // The insert itself decides: 1 changed row is a first answer, 0 a repeated one. A popup
        // dismissed earlier therefore counts as claimed too.
        return MarkAnswered(account, id) ? Reply.Ok() : Reply.Refused(message: gift.ClaimedMessage);
    }

    /// <summary>False if it was answered before.</summary>
    bool MarkAnswered(Account account, int popup) => server.Database.Execute(
        "INSERT OR IGNORE INTO answered_popups (account, popup) VALUES (@account, @popup)", new { account = account.Id, popup }) == 1;
}
