/*
 * Keeps the map's chat button in step with the server's events. New messages set the dot,
 * ChatGiftOffer decides whether a gift can be claimed, and both lead to Refresh, which redraws the
 * button and the bubble. Opening the chat clears the dot.
 */
using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the chat, with a dot for unseen messages and a bubble for a free gift.</summary>
public sealed class ChatButton : MapButton
{
    const string KeyOpened = "chat_noti";
    const float PulseStep = .12f;

    public Node newGiftCode = null!;
    public Label txtGiftCode = null!;

    ChatGiftOffer offer = null!;
    bool hasNews;

    protected override string Popup => UIConstants.UIChat;
    protected override UnlockData Rule => Rules.chatUnlock;
    protected override bool IsShown => ChatManager.IsUnLock();
    protected override bool HasNotice => hasNews;

    protected override void OnCreate()
    {
        // The dot also shows until the chat has been opened once; Open stores the 1.
        hasNews = DataManager.Get().tutorial.GetInt(KeyOpened) != 1;
        // Refresh reads offer, so it must exist before anything can call Refresh.
        offer = new(this, Refresh);
        this.ListenUntilDestroyed<ChatGetTopicEvent>(_ => Refresh());
        this.ListenUntilDestroyed<ChatNewMsgEvent>(OnNewMessage);
        base.OnCreate();
    }

    protected override void OnStart() => GameSocketManager.Instance.EmitGetGiftCode();

    public override void Refresh()
    {
        base.Refresh();
        // Read before Active is overwritten, so the bubble pulses only when it appears, not at
        // every refresh.
        bool wasShown = newGiftCode.Active;
        var code = offer.Claimable;
        newGiftCode.Active = code != null;
        if (code == null) return;
        txtGiftCode.SetTextI18n("Chat/gift_code_buble_text2", "TOTAL", code.ClaimsLeft);
        if (!wasShown) Pulse(newGiftCode);
    }

    static void Pulse(Node bubble) => bubble.Sequence()
        .Append(bubble.ScaleTo(1.1f, PulseStep)).Append(bubble.ScaleTo(.95f, PulseStep)).Append(bubble.ScaleTo(1, PulseStep));

    void OnNewMessage(ChatNewMsgEvent e)
    {
        // The player's own message neither sets the dot nor clears one that is already there.
        hasNews |= !e.data.IsMine;
        Refresh();
    }

    protected override void Open(Action? onHide)
    {
        // Returns before the dot is cleared, so an attempt without internet leaves it showing.
        if (!UIUtils.RequireInternet()) return;
        hasNews = false;
        DataManager.Get().tutorial.SetInt(KeyOpened, 1);
        Refresh();
        base.Open(onHide);
    }
}
