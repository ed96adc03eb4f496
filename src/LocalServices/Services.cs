/*
 * Builds the objects that the services share, lets each service add its protocols to one GameApi,
 * and returns the handlers that answer requests. Countries and translations are both service and
 * handler, so the same instance goes into both lists. Chat is reached through sockets instead:
 * each gets its own ChatConnection to the one ChatService.
 */
namespace Lobbyhop.LocalServices;

/// <summary>Puts the server together: the one place that knows all services.</summary>
static class Services
{
    /// <summary>The handlers in the order in which they are offered a request.</summary>
    public static IRequestHandler[] Create(LocalServerOptions options, Database database)
    {
        var data = new ServerData(options.Data);
        var accounts = new Accounts(database, options.Clock);
        // A configured seed makes the draws repeatable; without one, the clock's ticks vary them.
        var random = new Random(options.Seed ?? (int)options.Clock.GetUtcNow().Ticks);
        var server = new ServerContext(database, accounts, new Roster(data), data, options.Clock, random);

        var countries = new Countries(options);
        var savedGames = new SavedGames(server);
        var calendar = EventCalendar.Read(data);
        var mailboxes = new Mailboxes(server);
        var giftCodes = new GiftCodes(server);
        var chatSettings = data.Read<ChatSettings>("chat.json");
        var chat = new ChatService(server, chatSettings, mailboxes, giftCodes);
        var translations = new Translations(chatSettings);
        IGameService[] services =
        [
            countries,
            savedGames,
            new Logins(server, savedGames, options.LoginKey),
            new Profiles(server),
            new Testers(options),
            mailboxes,
            giftCodes,
            translations,
            new EndlessChallenge(server, calendar),
            new Tournament(server, calendar),
            new StageEvents(server, calendar),
            new ServerPopups(server),
        ];

        var api = new GameApi(database, accounts);
        // Protocol names must be unique across all services, since GameApi adds them to a
        // dictionary that throws on a duplicate.
        foreach (var service in services) service.MapProtocols(api);
        return
        [
            api,
            new SocketIoEndpoint(socket => new ChatConnection(chat, socket)),
            countries,
            translations,
            new SocialPictures(data),
            new RemoteParameters(options),
            new SharedFiles(options.Files),
        ];
    }
}
