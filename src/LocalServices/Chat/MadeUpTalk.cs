namespace Lobbyhop.LocalServices;

/// <summary>Lets the made-up players talk. Their lines follow from the clock alone, so an empty room fills up too.</summary>
sealed class MadeUpTalk(ServerContext server, ChatSettings settings, ChatRooms rooms)
{
    /// <summary>In each conversation.</summary>
    public const int Speakers = 4;
    const int LongestCatchUp = 24;

    public void CatchUp(string room)
    {
        var script = room == ChatRooms.Global ? settings.Global : settings.Country;
        long due = script.LastStepBy(server.Clock.Now());
        long said = server.Database.Find<long>("SELECT step FROM chat_scripts WHERE room = @room", new { room });
        if (said == due) return;
        for (long step = Math.Max(said, due - LongestCatchUp) + 1; step <= due; step++) Say(room, script, step);
        server.Database.Execute("INSERT OR REPLACE INTO chat_scripts VALUES (@room, @due)", new { room, due });
    }

    /// <summary>Different players in an order that follows from the seed; of the room's country if it has enough.</summary>
    public MadeUpPlayer[] Cast(string room, long seed)
    {
        var all = server.Roster.Pick(server.Roster.All.Count, new Random((int)seed));
        var locals = Array.FindAll(all, player => player.Country == ChatRooms.CountryOf(room));
        return locals.Length >= Speakers ? locals : all;
    }

    void Say(string room, ChatScript script, long step)
    {
        var (line, run) = script.At(step);
        rooms.Post(new()
        {
            Room = room,
            Sender = Cast(room, run)[line.By].Id,
            Kind = line.Text != null ? MessageKind.Text : line.Sticker != null ? MessageKind.Sticker : MessageKind.HeartRequest,
            Text = line.Text?.In(settings.Languages.GetValueOrDefault(ChatRooms.CountryOf(room) ?? "", "en")) ?? "",
            StickerCategory = line.Sticker?[0] ?? 0,
            Sticker = line.Sticker?[1] ?? 0,
            Sent = script.TimeOf(step),
        });
    }
}
