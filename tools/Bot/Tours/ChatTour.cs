/*
 * Drives the chat from two sides: the game's own chat window, and a ChatPeer that talks to the
 * same local server as a second player. What the player does in the window is checked by what the
 * peer receives, and what the peer sends by the rows in the list. Play opens the chat and creates
 * the peer before anything else, and later steps share both fields. Answers arrive from other
 * threads, so most checks wait with Game.WaitForThreads instead of running a fixed time.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Bot;

/// <summary>The player and a second one talk, send stickers and give hearts, also after the connection was cut.</summary>
sealed class ChatTour : Tour
{
    /// <summary>
    /// Set by OpenChat, so no other step can run before it.
    /// </summary>
    UIChat chat = null!;
    /// <summary>
    /// Reconnect puts a new peer here, and the finally block in Play disposes whichever is current,
    /// even when a step fails.
    /// </summary>
    ChatPeer peer = null!;

    /// <summary>
    /// Covers only the rows shown at the moment, not the whole list, so a message must be scrolled
    /// into view before it can be found. Rows of another kind are dropped by OfType.
    /// </summary>
    IEnumerable<T> Rows<T>() where T : class => chat.scrollView.Shown.Select(static row => row.Node.Get<T>()).OfType<T>();

    protected override void Play()
    {
        Begin(new() { Won = 22, Gems = 0, Coins = 0 });
        peer = new(Game.Server.Address, "peer");
        try
        {
            OpenChat();
            ClaimGift();
            ChooseName();
            Talk();
            SendStickers();
            Help();
            Reconnect();
            Translate();
            AskForHearts();
        }
        finally
        {
            peer.Dispose();
        }
    }

    void OpenChat()
    {
        var button = Stage.Find<ChatButton>()!;
        Game.WaitForThreads(() => button.newGiftCode.Active);
        Game.Run(1);
        Picture("map");
        Check(button.redDot!.Active);
        Tap("chatButton");
        chat = Game.WaitFor<UIChat>();
        Game.WaitForThreads(() => chat.scrollView.Count > 10 && chat.msgGiftCodeItem.IsActive);
        Picture("opened");
    }

    void ClaimGift()
    {
        // Copying is checked only where the button can be tapped. The claim below follows in
        // either case.
        if (Game.CanTap("btnCopy"))
        {
            Tap("btnCopy");
            Expect(chat.msgGiftCodeItem.txtGiftCode.Text, Stage.Device.Clipboard);
        }
        Tap("msgGiftCodeItem/btnClaim");
        Game.TakeRewards();
        Check(!chat.msgGiftCodeItem.IsActive);
        Game.WaitForThreads(() => !Stage.Find<ChatButton>()!.newGiftCode.Active);
    }

    void ChooseName()
    {
        // The tournament has asked for a name already.
        DataManager.Get().currency.SetInt("change_name", 0);
        // With the name flag back at 0 this tap brings up the profile instead of the input. The
        // tap beside it must not close it, and it has no close button, so a name has to be given.
        Tap("btnChat");
        var profile = Game.WaitFor<UIUserProfile>();
        Game.Finger.Tap(new Vector2(600, -340));
        Check(!profile.IsClosing && !profile.btnClose!.IsActive);
        Game.Type("inputName", "Marta");
        Tap("btnOke");
    }

    void Write(string text, string? picture = null)
    {
        Tap("btnChat");
        Stage.Keyboard.Typed(text);
        Game.Frame();
        // Half the input's height added to its position gives its upper edge, and the list must
        // not reach below that.
        Check(chat.scrollView.Node.At.Y >= chat.inputChat.Node.At.Y + chat.inputChat.Node.Height / 2, "the input covers no message");
        // After somebody else's message the arrow points to it instead.
        Check(chat.scrollView.VerticalPosition < .01f || chat.btnNewMsgArrow.IsActive, "the newest message stays in view");
        if (picture != null) Picture(picture);
        Stage.Keyboard.Pressed(Key.Enter, default);
        Game.Frame();
    }

    void Talk()
    {
        Write("Hello, you idiot! <b>Bold</b>?", picture: "typing");
        var heard = NextHeard();
        // The peer must get the five letters of the insult as five stars, and the tags as plain
        // text.
        Expect(("Marta", "Hello, you *****! <b>Bold</b>?"), ((string?)heard["fullname"], (string?)heard["msg"]));
        Game.WaitForThreads(() => !Game.CanTap("btnChat"));

        Hear("Hello Marta! I have been stuck on this level since breakfast, and the waiter keeps walking off with the wrong juice.");
        Picture("talk");
        // Sending has blocked the button, which the wait above confirmed. The block has to run out
        // before Write can tap it again.
        Game.Run(TableManager.Instance.tableChat.time_block_chat);
        Write(new string('a', 300));
        // An input that is still open means that the 300 letters were not accepted.
        Check(chat.inputChat.IsActive);
        Game.Run(.3f);
        Picture("too_long");
        // Replaces the long text, because SendStickers later expects the input to hold its own
        // draft and nothing else.
        Game.Type("inputChat", " ");
        Tap("btnChat");
    }

    /// <summary>The player's next message as the peer gets it.</summary>
    JToken NextHeard() => peer.WaitFor("chat_message_to_topic_result", IsFromPlayer)["data"]!;

    /// <summary>
    /// A message without a user_id gives null, which equals no id, so it is passed over.
    /// </summary>
    static bool IsFromPlayer(JToken message) => (int?)message["user_id"] == DataLoginUtils.SyncUserId;

    /// <summary>Waits until the peer's next message is in the list, and scrolls to it.</summary>
    void Receive(Action send)
    {
        bool arrived = false;
        void OnMessage(ChatNewMsgEvent e) => arrived |= e.data.user_id == peer.UserId;
        // Subscribed before sending, otherwise a quick answer could come before anybody listens.
        // Messages from others are ignored by comparing the id.
        EventManager.Subscribe<ChatNewMsgEvent>(null, OnMessage);
        send();
        Game.WaitForThreads(() => arrived);
        EventManager.Unsubscribe<ChatNewMsgEvent>(OnMessage);
        Game.Tap(chat.btnNewMsgArrow);
    }

    void Hear(string text)
    {
        Receive(() => peer.Emit("chat_message_to_topic", new { request_type = -1, msg = text }));
        // Relies on Receive having scrolled to the message, since Rows sees only what is shown.
        Check(Rows<MsgChatItem>().Any(row => row.txtContent.Text == text));
    }

    void SendStickers()
    {
        Receive(() => peer.Emit("chat_message_to_topic", new { request_type = 1, sticker_cate = 1, sticker_id = 2 }));
        Tap("btnChat");
        Stage.Keyboard.Typed("A draft");
        Game.Frame();
        Tap("btnEmoji");
        Picture("stickers");
        // A tap outside closes the sticker panel but must keep the draft.
        Game.Finger.Tap(new Vector2(600, 340));
        Game.Run(1);
        Expect((false, "A draft"), (chat.uiChatSticker.IsActive, chat.inputChat.Text));
        Game.Type("inputChat", " ");
        Tap("btnChat", "btnEmoji");
        Game.Tap(Game.Named("chatStickerCateItem").Last().Get<Button>()!);
        Tap("chatStickerItem");
        var sticker = NextHeard();
        Expect((3, 1), ((int)sticker["sticker_cate"]!, (int)sticker["sticker_id"]!));
        // Stickers and typed messages are blocked separately: after a sticker btnEmoji is dead
        // while btnChat still works.
        Game.WaitForThreads(() => !Game.CanTap("btnEmoji"));
        Check(Game.CanTap("btnChat"));

        Tap("btnEmoji", "chatExampleMsgItem");
        // The example goes out as text in the language of the game, so the expected words come
        // from the same translation key.
        Expect(I18nExtension.GetTextI18n("Chat/example_hello"), (string?)NextHeard()["msg"]);
        Game.WaitForThreads(() => !Game.CanTap("btnEmoji"));
    }

    void Help()
    {
        Receive(() => peer.Ask("chat_send_request_heart"));
        Picture("request");
        int coins = CurrencyManager.GetCoin(1);
        MsgChatData? answer = null;
        // Keeps the data of the accepted request, which is needed below to send the same answer a
        // second time.
        EventManager.Subscribe<ChatAcceptItemEvent>(null, accept => answer = accept.data);
        Game.Tap(Rows<MsgAskHeartItem>().Last(row => row.txtName.Text == $"Guest {peer.UserId}").btnHelp);
        Game.WaitForThreads(() => CurrencyManager.GetCoin(1) > coins);
        Expect(coins + TableManager.Instance.tableChat.reward_accept_heart[0].number, CurrencyManager.GetCoin(1));
        // The list of helpers is searched for the id with its quotes, so that id 12 is not found
        // inside "123".
        peer.WaitFor("chat_has_request_change_result",
            static request => ((string)request["accepted_users"]!).Contains($"\"{DataLoginUtils.SyncUserId}\""));

        // A second help is refused and pays nothing.
        coins = CurrencyManager.GetCoin(1);
        // Goes past the button and straight to the socket. The refusal shows as msg_error 1 on the
        // saved data, and the coins must stay as they were after the first help.
        GameSocketManager.Instance.EmitAccceptHeart(answer!);
        Game.WaitForThreads(() => answer!.msg_error == 1);
        Expect(coins, CurrencyManager.GetCoin(1));
    }

    void Reconnect()
    {
        // No frame runs between these two lines, so this is a short cut of the connection and not
        // a lasting outage.
        Game.Server.Troubles["/socket.io"] = Trouble.Offline;
        Game.Server.Troubles["/socket.io"] = null;
        peer.Dispose();
        peer = new(Game.Server.Address, "peer");
        peer.Emit("chat_message_to_topic", new { request_type = -1, msg = "Still there?" });
        // Waits for the row itself and not for an event, so it does not matter how the message
        // gets into the list after the cut.
        Game.WaitForThreads(() => Rows<MsgChatItem>().Any(static row => row.txtContent.Text == "Still there?"));
        Write("Yes!");
        Expect("Yes!", (string?)NextHeard()["msg"]);
        Game.WaitForThreads(() => !Game.CanTap("btnChat"));
    }

    void Translate()
    {
        bool german = ((HeadlessDevice)Stage.Device).Language == "de";
        // The first text is always in the language that the game does not use. In a German game
        // "Hire her." must turn into "Stell sie ein.", in others it is the reverse.
        string[] texts = german ? ["Hire her.", "Stell sie ein."] : ["Stell sie ein.", "Hire her."];
        Hear(texts[0]);
        Game.Tap(Rows<MsgChatItemGuest>().Last(row => row.txtContent.Text == texts[0]).btnTranslate);
        Check(Rows<MsgChatItem>().Any(row => row.txtContent.Text == texts[1]));
    }

    void AskForHearts()
    {
        Tap("btnAskHeart");
        // The id of the player's request is known only from what the server tells the peer, who
        // then uses it to give the first heart.
        int request = (int)peer.WaitFor("chat_has_request_change_result", IsFromPlayer)["data"]!["request_id"]!;
        Expect("0", (string?)peer.Ask("chat_accept_request_heart", new { request_id = request })["status"]);
        Game.WaitForThreads(() => !Game.CanTap("btnAskHeart") && Rows<MsgAskHeartItem>().Any(static row => row.imgProgress.Fill > 0));
        Picture("asked");
        Tap("countryTab");
        Game.WaitForThreads(() => chat.scrollView.Count > 10);
        Picture("country");
        Tap("btnCloseChat");

        // The made-up players give the other two hearts while the game is closed.
        Game.Restart(after: TimeSpan.FromMinutes(10));
        peer.Ask("chat_user_request_time");
        Game.ClearMap();
        HeartManager.SetFullHeart();
        Tap("btnEmail");
        Expect(4, Game.Named("emailItem").Count());
        Tap("UIEmail/btnClaim");
        Picture("heart_mail");
        // The hearts were filled up above, so one is taken away to make room. Only then can the
        // second claim show that a mail adds exactly one.
        HeartManager.Minus();
        int hearts = HeartManager.GetHeart();
        Tap("UIEmail/btnClaim");
        Expect(hearts + 1, HeartManager.GetHeart());
    }
}
