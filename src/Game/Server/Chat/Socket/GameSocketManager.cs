/*
 * Opens the socket and leads it through a fixed exchange, in which each answer triggers the next
 * request. Connecting sends the player's identity, its result asks for the topics, and the topics
 * bring the room ids, the remaining handlers and the requests to join. Results then leave as
 * events on the event bus, where UIChat picks them up. Init must have run before a handler is
 * registered.
 */
using Lobbyhop.Host.Network;

/// <summary>The connection to the chat server. After every login it joins both rooms and passes what arrives to the event bus.</summary>
public sealed partial class GameSocketManager : SingletonPersistent<GameSocketManager>
{
    /// <summary>
    /// The wait handed to the socket for its attempts to reconnect.
    /// </summary>
    static readonly TimeSpan reconnectDelay = TimeSpan.FromSeconds(2);

    EventSocket? gameSocket;

    protected override void OnRegister()
    {
        this.ListenUntilDestroyed<ServerLoginEvent>(_ => Init());
        this.ListenUntilDestroyed<ServerChooseDataEvent>(_ => Init());
        this.ListenUntilDestroyed<ServerLogoutEvent>(_ => DisconnectSocket());
        this.ListenUntilDestroyed<ServerChooseDataPopupEvent>(_ => DisconnectSocket());
    }

    /// <summary>
    /// Each call replaces the earlier socket, so a change of player starts the exchange anew with
    /// that player's data. Only the handlers for the first steps are registered here;
    /// SubscribeEvent adds the others.
    /// </summary>
    public void Init()
    {
        gameSocket?.Dispose();
        gameSocket = Stage.Http.OpenSocket(APIConstants.API_SOCKET_URL, reconnectDelay);
        gameSocket.On(EventSocket.Connect, _ => OnConnectSocket());
        OnSuccess("user_connect_socket_result", _ => EmitChatGetTopics());
        OnSuccess("chat_get_topics_result", OnChatGetTopicResult);
    }

    /// <summary>True while the chat can be reached; otherwise a tip over the control tells the player.</summary>
    public bool RequireConnection(Node control)
    {
        if (!UIUtils.RequireInternet(control)) return false;
        if (gameSocket is { IsConnected: true }) return true;
        UIUtils.TellOffline(control);
        return false;
    }

    void OnConnectSocket() => Emit("user_connect_socket", new
    {
        login_type = DataLoginUtils.SyncLoginType,
        username = DataLoginUtils.GetUserName(),
        user_id = DataLoginUtils.SyncUserId,
        device_id = DataLoginUtils.GetDeviceID(),
        client_type = GameUtils.Platform,
        client_version = GameUtils.AppVersion,
        country = DataLoginUtils.PlayerCountry,
        country_code = DataLoginUtils.PlayerCountryCode,
    });

    void OnChatGetTopicResult(GameSocketResultBase result)
    {
        // With the chat disabled no room is joined and no further handler registered; listeners
        // get only the event that says so.
        ChatManager.isDisableChat = result["is_disable"] == "1";
        if (ChatManager.isDisableChat)
        {
            EventManager.Fire(new ChatGetTopicEvent { is_disable = true });
            return;
        }
        // Handlers come before the requests to join, so that no answer arrives unheard.
        SubscribeEvent();
        ChatManager.globalTopicId = result["global"];
        ChatManager.countryTopicId = result["country"];
        EmitChatJoinTopic(ChatRoom.Global);
        EmitChatJoinTopic(ChatRoom.Country);
    }

    /// <summary>The connection stays open but silent until the next login or choice of data replaces it.</summary>
    void DisconnectSocket()
    {
        // Sent while the login data can still name the player who leaves.
        Emit("user_disconnect_socket", new
        {
            login_type = DataLoginUtils.SyncLoginType,
            username = DataLoginUtils.SyncUserName,
            user_id = DataLoginUtils.SyncUserId,
            device_id = DataLoginUtils.GetDeviceID(),
        });
        gameSocket?.RemoveHandlers();
    }

    /// <summary>
    /// Needs an open socket, hence after Init. An event without a payload is ignored.
    /// </summary>
    void On(string eventName, Action<GameSocketResultBase> handler) => gameSocket!.On(eventName, json =>
    {
        if (json != null) handler(new(json));
    });

    /// <summary>
    /// A refused result is dropped here without a trace; use On where the refusal matters.
    /// </summary>
    void OnSuccess(string eventName, Action<GameSocketResultBase> handler) => On(eventName, result =>
    {
        if (result.IsSuccess) handler(result);
    });
}
