using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

// The three buttons below the list: write, stickers, ask for hearts.
public sealed partial class UIChat
{
    const float FILTER_WORD_TIME_INTERVAL = 1.5f;
    const int LongestMessage = 299;

    /// <summary>In seconds.</summary>
    const float LongestDelivery = 5;

    /// <summary>Shown below the list while the player types.</summary>
    public TextField inputChat = null!;
    public Label txtWrite = null!;
    public CooldownButton btnChat = null!, btnEmoji = null!, btnAskHeart = null!;
    public UIChatSticker uiChatSticker = null!;

    Routine? textDelivery, stickerDelivery;
    float elapsedFilterTime;

    void SetUpSending()
    {
        btnChat.AddListener(OnClickBtnChat);
        btnEmoji.AddListener(OnClickBtnEmoji);
        btnAskHeart.AddListener(OnClickBtnAskHeart);
        inputChat.Submitted += _ => OnKeyBoardSubmit();
        inputChat.Ended += OnEditEnded;
        uiChatSticker.StickerChosen += SendSticker;
        uiChatSticker.ExampleChosen += SendExample;
        this.ListenUntilDestroyed<ChatGetTimeEvent>(e => btnAskHeart.WaitUntil(e.timeAskHeart));
    }

    void OnClickBtnChat()
    {
        if (UIUserProfile.OpenIfUnnamed()) return;
        if (inputChat.Node.Active)
        {
            OnKeyBoardSubmit();
            return;
        }
        uiChatSticker.Node.Active = false;
        ShowInput(true);
        inputChat.Focus();
    }

    /// <summary>A draft stays on the screen. The field also loses the focus when the popup is destroyed.</summary>
    void OnEditEnded(string text)
    {
        if (Alive && text == "") ShowInput(false);
    }

    void ShowInput(bool shown)
    {
        elapsedFilterTime = 0;
        inputChat.Node.Active = shown;
        FitList();
        txtWrite.SetTextI18n(shown ? "Chat/btn_send" : "Chat/btn_write");
    }

    /// <summary>Only after a space, so that no half-typed word is masked.</summary>
    protected override void OnFrame(float seconds)
    {
        if (!inputChat.Focused) return;
        elapsedFilterTime += seconds;
        if (elapsedFilterTime < FILTER_WORD_TIME_INTERVAL || !inputChat.Text.EndsWith(' ')) return;
        elapsedFilterTime = 0;
        inputChat.Text = WordFilterManager.Replace(inputChat.Text);
    }

    void OnKeyBoardSubmit()
    {
        string text = WordFilterManager.Replace(inputChat.Text);
        if (text.Length > LongestMessage)
        {
            TipText.Create2(rectRoot, inputChat.Node.WorldPosition, TipDirection.Up, "Chat/TipText_Chat_Msg_Long");
            return;
        }
        if (string.IsNullOrWhiteSpace(text)) CloseInput();
        else if (textDelivery is not { Running: true }) Send(ref textDelivery, inputChat.Node, () => Socket.EmitSendNewMsg(Room, text));
    }

    void CloseInput()
    {
        inputChat.Text = "";
        ShowInput(false);
    }

    /// <summary>The server sends a message back to its sender too. If it does not, the message is lost and the player is told.</summary>
    void Send(ref Routine? delivery, Node control, Action send)
    {
        if (!Socket.RequireConnection(control)) return;
        send();
        delivery?.End();
        delivery = this.InvokeSafe(() => UIUtils.TellOffline(control), LongestDelivery);
    }

    void OnClickBtnEmoji()
    {
        if (!UIUserProfile.OpenIfUnnamed()) uiChatSticker.Node.Active = !uiChatSticker.Node.Active;
    }

    void SendSticker(int category, int sticker) =>
        Send(ref stickerDelivery, btnEmoji.Node, () => Socket.EmitSendNewStickerMsg(Room, category, sticker));

    void SendExample(ChatExampleMsg example) => Send(ref stickerDelivery, btnEmoji.Node,
        () => Socket.EmitSendNewExampleMsg(Room, I18nExtension.GetTextI18n(example.msg), example.id));

    void OnClickBtnAskHeart()
    {
        if (Socket.RequireConnection(btnAskHeart.Node) && !UIUserProfile.OpenIfUnnamed()) Socket.EmitSendAskHeart(Room);
    }

    /// <summary>
    /// The player's message has arrived. Only now its text leaves the field, and a block begins: one that was lost costs no wait.
    /// </summary>
    void OnReturned(MsgChatData mine)
    {
        var end = TimeUtils.GetStableServerTime().AddSeconds(TableManager.Instance.tableChat.time_block_chat);
        if (mine.request_type == MsgChatData.Sticker || mine.IsExample)
        {
            stickerDelivery?.End();
            ChatManager.timeBlockEmoji = end;
        }
        else if (mine.request_type == MsgChatData.Text)
        {
            textDelivery?.End();
            if (WordFilterManager.Replace(inputChat.Text) == mine.msg) CloseInput();
            ChatManager.timeBlockChat = end;
        }
        CheckBlocks();
    }

    void CheckBlocks()
    {
        btnChat.WaitUntil(ChatManager.timeBlockChat);
        btnEmoji.WaitUntil(ChatManager.timeBlockEmoji);
    }
}
