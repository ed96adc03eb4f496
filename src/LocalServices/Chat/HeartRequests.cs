namespace Lobbyhop.LocalServices;

/// <summary>Asking for hearts and helping. Each help puts a heart into the asker's mailbox.</summary>
sealed class HeartRequests(ServerContext server, ChatSettings settings, ChatRooms rooms, MadeUpTalk talk, Mailboxes mailboxes)
{
    const int MostHelpers = 3;

    /// <summary>Made-up players' requests wait for a real player's last heart; they end early so that few pile up.</summary>
    static readonly TimeSpan madeUpLifetime = TimeSpan.FromMinutes(40);

    List<ChatMessage> All => server.Database.Query<ChatMessage>(
        "SELECT * FROM chat_messages WHERE kind = @HeartRequest ORDER BY id", new { MessageKind.HeartRequest });

    /// <summary>Null if the player may ask now.</summary>
    public DateTime? NextTime(Account player) => All.Find(r => r.Sender == player.Id) is { } open ? settings.ExpiryOf(open) : null;

    /// <summary>Null while the player's last request lasts.</summary>
    public ChatMessage? Ask(Account player, string room) => NextTime(player) != null ? null
        : rooms.Post(new() { Room = room, Sender = player.Id, Kind = MessageKind.HeartRequest, Sent = server.Clock.Now() });

    public ChatMessage? Find(string room, int id) => All.Find(r => r.Room == room && r.Id == id);

    /// <summary>The term that tells the player why not; null if the player may help.</summary>
    public static string? Refusal(ChatMessage? request, Account helper)
    {
        if (request == null) return "Chat/help_expired";
        if (request.Sender == helper.Id || request.HelperIds.Contains(helper.Id)) return "Chat/help_given";
        return request.HelperIds.Length >= MostHelpers ? "Chat/help_full" : null;
    }

    /// <summary>Returns the changed request.</summary>
    public ChatMessage Help(ChatMessage request, Account helper)
    {
        request = request with { Helpers = Json.Text(request.HelperIds.Append(helper.Id)) };
        server.Database.Execute("UPDATE chat_messages SET helpers = @Helpers WHERE id = @Id", request);

        // The asker's game looks for the mail as soon as it hears of the change.
        if (server.Accounts.Find(request.Sender) is { } asker) mailboxes.SendHeart(asker, helper.FullName);
        rooms.Announce(request);
        return request;
    }

    /// <summary>Gives the made-up players' help that is due, then removes what has expired.</summary>
    public void CatchUp()
    {
        var now = server.Clock.Now();
        var requests = All;
        foreach (var request in requests) GiveDueHelp(request, now);
        foreach (var room in requests.Where(r => EndOf(r) <= now).GroupBy(r => r.Room, r => r.Id))
        {
            server.Database.Execute("DELETE FROM chat_messages WHERE id IN @ids", new { ids = room.ToArray() });
            rooms.Broadcast(room.Key, "chat_has_request_remove_result", new { name = room.Key, list = Json.Text(room) });
        }
    }

    bool IsMadeUp(ChatMessage request) => server.Roster.Find(request.Sender) != null;

    DateTime EndOf(ChatMessage request) => IsMadeUp(request) ? request.Sent + madeUpLifetime : settings.ExpiryOf(request);

    void GiveDueHelp(ChatMessage request, DateTime now)
    {
        int most = IsMadeUp(request) ? MostHelpers - 1 : MostHelpers;
        int due = settings.HelpAfterSeconds.Take(most).Count(s => request.Sent.AddSeconds(s) <= now);
        int missing = due - request.HelperIds.Length;
        if (missing <= 0) return;
        int[] involved = [request.Sender, .. request.HelperIds];
        foreach (var helper in talk.Cast(request.Room, request.Id).ExceptBy(involved, p => p.Id).Take(missing))
            request = Help(request, helper.AsAccount());
    }
}
