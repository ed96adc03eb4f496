namespace Lobbyhop.LocalServices;

/// <summary>What all connections to the chat share.</summary>
sealed class ChatService
{
    readonly MadeUpTalk talk;
    string announcedCode = "";

    public ChatService(ServerContext server, ChatSettings settings, Mailboxes mailboxes, GiftCodes giftCodes)
    {
        Server = server;
        GiftCodes = giftCodes;
        Rooms = new(server, settings);
        talk = new(server, settings, Rooms);
        Hearts = new(server, settings, Rooms, talk, mailboxes);
    }

    public ServerContext Server { get; }
    public GiftCodes GiftCodes { get; }
    public ChatRooms Rooms { get; }
    public HeartRequests Hearts { get; }

    /// <summary>Runs the made-up players' talk and help that are due by the server's clock.</summary>
    /// <param name="entered">A room that somebody is about to join.</param>
    public void CatchUp(string? entered = null)
    {
        foreach (string room in Rooms.Occupied) talk.CatchUp(room);
        if (entered != null) talk.CatchUp(entered);
        Hearts.CatchUp();
        if (announcedCode == GiftCodes.InChat.Code) return;
        announcedCode = GiftCodes.InChat.Code;
        Rooms.Broadcast(ChatRooms.Global, "chat_get_free_giftcode_result", GiftCodes.ChatOffer());
    }
}
