/*
 * Keeps one list of messages per room and draws the list of the room whose tab is open. Server
 * events change the lists: a fetch replaces a room's whole list, a new message is appended or
 * replaces an earlier one, and removals drop rows by id. The view follows through Reload only if
 * the changed list is the one on screen. SetUpMessages must run once, before the first event or
 * Reload.
 */
using Lobbyhop.Host.Interface;

// The list of messages, and the server's events that change it.
public sealed partial class UIChat
{
    public ListView scrollView = null!;
    public Button btnNewMsgArrow = null!;

    readonly List<MsgChatData> listChatGlobal = [], listChatCountry = [];

    List<MsgChatData> listCurrentChat => isGlobal ? listChatGlobal : listChatCountry;
    /// <summary>
    /// Position 0 is the end of the list, where the newest message stands; the margin tolerates
    /// rounding.
    /// </summary>
    bool IsAtEnd => scrollView.VerticalPosition <= .001f;

    /// <summary>
    /// Whatever is not the global room's type counts as the country room.
    /// </summary>
    List<MsgChatData> ListOf(string roomType) => roomType == ChatManager.topicTypeGlobal ? listChatGlobal : listChatCountry;

    void SetUpMessages()
    {
        scrollView.Fill(0, OnGetItemByIndex);
        scrollView.DragBegan += HideArrow;
        // The &= can only hide the arrow, once the end is reached; scrolling up does not bring it
        // back.
        scrollView.Moved += () => btnNewMsgArrow.Node.Active &= !IsAtEnd;
        btnNewMsgArrow.AddListener(ScrollToEnd);
        this.ListenUntilDestroyed<ChatGetCurrentMsgEvent>(OnCurrentMessages);
        this.ListenUntilDestroyed<ChatNewMsgEvent>(OnNewMessage);
        this.ListenUntilDestroyed<ChatHasRequestRemoveEvent>(OnRemove);
        this.ListenUntilDestroyed<ChatAcceptItemEvent>(OnHelpAnswered);
        this.ListenUntilDestroyed<MemberDataLoaded>(_ => Reload(toEnd: false));
    }

    Node OnGetItemByIndex(int index)
    {
        var message = listCurrentChat[index];
        string kind = message.request_type switch
        {
            MsgChatData.Sticker => "msg_sticker",
            MsgChatData.HeartRequest => "msg_ask_heart",
            _ => "msg_chat",
        };
        var row = scrollView.Row(message.IsMine ? kind : kind + "_guest");
        row.Get<MsgBaseItem>()!.Init(message);
        return row;
    }

    void Reload(bool toEnd)
    {
        scrollView.SetCount(listCurrentChat.Count);
        scrollView.Refresh();
        if (toEnd) ScrollToEnd();
    }

    void ScrollToEnd()
    {
        scrollView.MoveTo(scrollView.Count);
        HideArrow();
    }

    void HideArrow() => btnNewMsgArrow.Node.Active = false;

    void OnCurrentMessages(ChatGetCurrentMsgEvent e)
    {
        var list = ListOf(e.type);
        list.Clear();
        list.AddRange(e.data);
        UserResourceManager.Instance.FetchListMemberIds(list.Select(static message => message.user_id));
        if (list == listCurrentChat) Reload(toEnd: true);
    }

    void OnNewMessage(ChatNewMsgEvent e)
    {
        var message = e.data;
        var list = ListOf(message.type);
        // A heart request comes again when it changes, so one with a known id is replaced in its
        // place. Texts and stickers are appended.
        int known = message.request_type == MsgChatData.HeartRequest ? IndexIn(list, message) : -1;
        if (known >= 0) list[known] = message;
        else list.Add(message);
        // This precedes the check of the room, so that the delivery timer ends even if the player
        // has switched tabs meanwhile.
        if (message.IsMine) OnReturned(message);
        if (list != listCurrentChat) return;
        Reload(toEnd: message.IsMine);
        // Only a new message of someone else raises the arrow, and only while the player reads
        // further up. It follows Reload, so that IsAtEnd is read from the updated list.
        if (known < 0 && !message.IsMine) btnNewMsgArrow.Node.Active = !IsAtEnd;
    }

    void OnRemove(ChatHasRequestRemoveEvent e)
    {
        if (listCurrentChat.RemoveAll(message => e.listRemoveIds.Contains(message.request_id)) > 0) Reload(toEnd: false);
    }

    void OnHelpAnswered(ChatAcceptItemEvent e)
    {
        if (scrollView.ShownRow(IndexIn(listCurrentChat, e.data)) is not { } row) return;
        if (e.data.msg_error == 1) TipText.Create2(rectRoot, row.WorldPosition, TipDirection.Up, e.data.msg);
        else row.Get<MsgAskHeartItem>()?.PlayAnim();
    }

    static int IndexIn(List<MsgChatData> list, MsgChatData message) => list.FindIndex(m => m.request_id == message.request_id);
}
