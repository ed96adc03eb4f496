using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

// The three buttons below the list: write, stickers, ask for hearts.
public sealed partial class UIChat
{
    const float FILTER_WORD_TIME_INTERVAL = 1.5f;
    const int LongestMessage = 299;

    /// <summary>Shown below the list while the player types.</summary>
    public TextField inputChat = null!;
    public Label txtWrite = null!;
    public CooldownButton btnChat = null!, btnEmoji = null!, btnAskHeart = null!;
    public UIChatSticker uiChatSticker = null!;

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
        inputChat.Text = "";
        ShowInput(false);
        if (string.IsNullOrWhiteSpace(text)) return;
        Socket.EmitSendNewMsg(Room, text);
        ChapterManager.CountChatSendMsg();
    }

    void OnClickBtnEmoji()
    {
        if (!UIUserProfile.OpenIfUnnamed()) uiChatSticker.Node.Active = !uiChatSticker.Node.Active;
    }

    void SendSticker(int category, int sticker)
    {
        Socket.EmitSendNewStickerMsg(Room, category, sticker);
        ChapterManager.CountChatSendMsg();
    }

    void SendExample(ChatExampleMsg example)
    {
        Socket.EmitSendNewExampleMsg(Room, I18nExtension.GetTextI18n(example.msg), example.id);
        ChapterManager.CountChatSendMsg();
    }

    void OnClickBtnAskHeart()
    {
        if (!UIUtils.RequireInternet(btnAskHeart.Node) || UIUserProfile.OpenIfUnnamed()) return;
        Socket.EmitSendAskHeart(Room);
        ChapterManager.CountChatAskHeart();
    }

    /// <summary>A block begins when the player's message comes back, so one that was lost costs no wait.</summary>
    void StartBlock(MsgChatData mine)
    {
        var end = TimeUtils.GetStableServerTime().AddSeconds(TableManager.Instance.tableChat.time_block_chat);
        if (mine.request_type == MsgChatData.Sticker || mine.IsExample) ChatManager.timeBlockEmoji = end;
        else if (mine.request_type == MsgChatData.Text) ChatManager.timeBlockChat = end;
        CheckBlocks();
    }

    void CheckBlocks()
    {
        btnChat.WaitUntil(ChatManager.timeBlockChat);
        btnEmoji.WaitUntil(ChatManager.timeBlockEmoji);
    }
}
