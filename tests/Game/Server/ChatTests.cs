/*
 * Tests the chat: the word filter, translation, the language reported to servers, the country tab,
 * sending, and requests for help. The simpler tests need only a Stage, with a LocalServer where
 * requests are answered, while those that tap and type run a WholeGame. Replies arrive through
 * callbacks and events, so a test starts an action and runs frames until a condition holds before
 * it asserts. The sending tests break the connection either at the server or by an event, then
 * compare the text field, the warning label and the quest score.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Sound;
using Lobbyhop.LocalServices;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public sealed class ChatTests
{
    [Theory]
    [InlineData("You IDIOT, so ein Arschloch", "You *****, so ein *********")]
    [InlineData("A classic assignment", "A classic assignment")]
    [InlineData("see www.x.org or gems.com/free", "see ********* or *************")]
    [InlineData("WHY IS THIS so hard?!?!?!", "why is this so hard?!?")]
    [InlineData("The VIP code is SEASIDE26...", "The VIP code is SEASIDE26...")]
    public void The_filter_masks_whole_words_and_addresses_and_tones_down_shouting(string typed, string sent)
    {
        using var stage = new Stage();
        WordFilterManager.Init();
        Assert.Equal(sent, WordFilterManager.Replace(typed));
    }

    /// <summary>
    /// An unknown language such as "xx" falls back to English, so there the German line is turned
    /// back into the English one. The last row is no known line and must return with its ampersand,
    /// quotes and hash unharmed.
    /// </summary>
    [Theory]
    [InlineData("de", "Hire her.", "Stell sie ein.")]
    [InlineData("xx", "Stell sie ein.", "Hire her.")]
    [InlineData("de", "Tom & \"Jo\" #1", "Tom & \"Jo\" #1")]
    public void Known_lines_are_translated_and_others_come_back_whole(string language, string text, string expected)
    {
        // Declared before the stage and so disposed after it, which keeps the server up for as
        // long as the stage may send requests.
        using var server = new LocalServer(new());
        using var stage = new Stage(new StageOptions { Device = new HeadlessDevice { Language = language } });
        stage.Http.LocalServer = server.Address;
        string? translation = null;
        ChatManager.TranslateText(text, "auto", ChatManager.ChatLanguageSetting, result => translation = result);
        // The result comes through the callback, so frames must run until it has been set.
        stage.RunUntil(() => translation != null);
        Assert.Equal(expected, translation);
    }

    /// <summary>
    /// Two names are kept apart here, the full one in the login data and the chat's code. The
    /// chat's codes are not always the system's: "nb" becomes NO and "he" becomes IW. An unknown
    /// system language is reported as "Unknown" but chats as EN.
    /// </summary>
    [Theory]
    [InlineData("fr", "French", "FR")]
    [InlineData("nb", "Norwegian", "NO")]
    [InlineData("he", "Hebrew", "IW")]
    [InlineData("xx", "Unknown", "EN")]
    public void Servers_are_told_the_systems_language_not_the_games(string system, string name, string chatCode)
    {
        using var stage = new Stage(new StageOptions { Device = new HeadlessDevice { Language = system } });
        // The game's language is made to differ from the system's in each row, so a mix-up would
        // show as German.
        I18nManager.Instance.ChangeLanguage("German");
        Assert.Equal(name, (string?)JObject.Parse(DataLoginUtils.ClientDataToJson())["language"]);
        Assert.Equal(chatCode, ChatManager.ChatLanguageSetting);
    }

    /// <summary>
    /// The code is looked up in the game's language, hence "Österreich" for AT in German. A code
    /// that cannot be looked up, such as "??", leaves the country name as it was stored, even in a
    /// German game.
    /// </summary>
    [Theory]
    [InlineData("en", "AT", "Austria")]
    [InlineData("de", "AT", "Österreich")]
    [InlineData("de", "??", "Austria")]
    public void The_country_tab_is_in_the_games_language_and_closing_plays_the_button_sound(string language, string code, string name)
    {
        using var game = new WholeGame(new() { Won = 22, Language = language });
        game.ClearMap();
        DataLoginUtils.PlayerCountry = "Austria";
        DataLoginUtils.PlayerCountryCode = code;
        game.Open("UIChat");
        var chat = game.WaitFor<UIChat>();
        Assert.Equal(name, chat.countryTab.txtName.Text);

        // Silences what opening the chat has started, so that the single source found playing
        // afterwards must come from the click.
        AudioManager.Instance.StopAll();
        chat.btnClose!.Click();
        var heard = AudioManager.Instance.Node.GetAllBelow<SoundSource>().Where(static source => source.IsPlaying);
        Assert.Equal(AudioConstant.Sound_Button, Assert.Single(heard).Node.Name);
    }

    /// <param name="seemsOpen">The connection is lost, but nobody knows yet.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_does_not_reach_the_chat_counts_for_no_quest_and_a_text_stays_in_its_field(bool seemsOpen)
    {
        using var game = new WholeGame(new() { Won = 22 });
        game.ClearMap();
        DataManager.Get().currency.SetInt("change_name", 1);
        game.Open("UIChat");
        var chat = game.WaitFor<UIChat>();
        // Waits until the list has entries, so the chat has loaded before its connection is
        // broken.
        game.WaitForThreads(() => chat.scrollView.Count > 0);
        // When the loss is still unnoticed the socket's address keeps working and only the event
        // is fired; otherwise the server itself stops answering there.
        if (seemsOpen) EventManager.Fire(new ServerChooseDataPopupEvent());
        else game.Server.Troubles["/socket.io"] = Trouble.Offline;

        // The first tap opens the text field and the second sends what was typed.
        game.Tap("btnChat");
        game.Type("inputChat", "Hello");
        game.Tap("btnChat");
        HearOfIt();
        // Stickers and example messages are sent by tapping a cell, without the text field, and
        // must fail with the same warning.
        foreach (string cell in new[] { "chatStickerItem", "chatExampleMsgItem" })
        {
            game.Tap("btnEmoji");
            game.Tap(cell);
            HearOfIt();
        }
        game.Tap("btnAskHeart");
        game.Run(1);
        // The unsent text is still there and neither the messages nor the request for hearts have
        // scored.
        Assert.Equal(("Hello", 0), (chat.inputChat.Text, Score()));

        bool joined = false;
        // Subscribed before the connection is restored, so the joining of the global topic cannot
        // be missed. The flag stays true whatever other topics follow.
        EventManager.Subscribe<ChatGetCurrentMsgEvent>(null, e => joined |= e.type == ChatManager.topicTypeGlobal);
        game.Server.Troubles["/socket.io"] = null;
        if (seemsOpen) EventManager.Fire(new ServerChooseDataEvent());
        game.WaitForThreads(() => joined);
        // The field is still open with "Hello" in it, so one tap is enough to send. It closes and
        // empties only after the message has got through, and the score rises from 0 to 1.
        game.Tap("btnChat");
        game.WaitForThreads(() => !chat.inputChat.IsActive);
        Assert.Equal(("", 1), (chat.inputChat.Text, Score()));

        // Adds up the quests of the chapter that count sent messages or requests for hearts, so a
        // wrong count in either kind shows.
        static int Score() => TableManager.Instance.tableChapter.Quests
            .Where(static quest => quest.config_count.count_type is CountType.chat_send_msg or CountType.chat_ask_heart)
            .Sum(ChapterManager.GetScore);

        // Waits for the warning to come and also to go. Otherwise the label left by one failed
        // message would pass for the warning of the next.
        void HearOfIt()
        {
            game.WaitUntil(() => IsOfflineTold(game));
            game.WaitUntil(() => !IsOfflineTold(game));
        }
    }

    /// <summary>
    /// Compares with the translated text, so it works in whichever language the game runs.
    /// </summary>
    static bool IsOfflineTold(WholeGame game) =>
        game.Stage.FindAll<Label>().Any(static label => label.Text == I18nExtension.GetTextI18n("no_internet"));

    [Fact]
    public void A_message_that_returns_late_neither_empties_the_field_of_the_next_one_nor_leaves_a_warning()
    {
        using var game = new WholeGame(new() { Won = 22 });
        game.ClearMap();
        DataManager.Get().currency.SetInt("change_name", 1);
        game.Open("UIChat");
        var chat = game.WaitFor<UIChat>();
        // From now on the server's answers are those below.
        EventManager.Fire(new ServerChooseDataPopupEvent());

        game.Tap("btnChat");
        Send("first");
        // "first" has had no answer by now and the player has been warned, which makes its later
        // return a late one.
        game.WaitUntil(() => IsOfflineTold(game));
        Send("second");
        // The returned text differs from what the field holds, so the field must keep "second" and
        // stay open. Only the return of "second" itself may close it.
        Return(new() { msg = "first", request_type = MsgChatData.Text });
        Assert.Equal("second", chat.inputChat.Text);
        Return(new() { msg = "second", request_type = MsgChatData.Text });
        Assert.False(chat.inputChat.IsActive);

        // The old warning must be gone first, or the check in each frame below would fail because
        // of it.
        game.WaitUntil(() => !IsOfflineTold(game));
        for (int sticker = 0; sticker < 2; sticker++)
        {
            game.Tap("btnEmoji");
            game.Tap("chatStickerItem");
        }
        // Two stickers were sent but one return is delivered, and it has to be enough to keep the
        // warning away for both.
        Return(new() { request_type = MsgChatData.Sticker });
        // Checks every frame and not just the last one, so a warning that shows only briefly is
        // caught too.
        game.FramePassed += () => Assert.False(IsOfflineTold(game));
        game.Run(6);

        void Send(string text)
        {
            game.Type("inputChat", text);
            game.Tap("btnChat");
        }

        // Plays the server's part: the message carries the player's own id and the global topic,
        // as an own message does when it comes back.
        static void Return(MsgChatData message)
        {
            (message.user_id, message.type) = (DataLoginUtils.SyncUserId, ChatManager.topicTypeGlobal);
            EventManager.Fire(new ChatNewMsgEvent { data = message });
        }
    }

    /// <summary>
    /// The player is number 1. Help is possible in the first row, with two other helpers and time
    /// left. It is refused when three have helped, when the request is the player's own, when the
    /// player is already among the helpers, and when no time of expiry is given.
    /// </summary>
    [Theory]
    [InlineData(2, 2, """["3","4"]""", "2999/01/01 00:00:00", true)]
    [InlineData(2, 3, "", "2999/01/01 00:00:00", false)]
    [InlineData(1, 0, "", "2999/01/01 00:00:00", false)]
    [InlineData(2, 1, """["1"]""", "2999/01/01 00:00:00", false)]
    [InlineData(2, 0, "", "", false)]
    public void The_player_may_help_others_open_requests_once(int asker, int helpers, string helperIds, string expires, bool canHelp)
    {
        using var stage = new Stage();
        DataLoginUtils.SyncUserId = 1;
        var request = new MsgChatData { user_id = asker, accepted_number = helpers, accepted_users = helperIds, time_expired = expires };
        Assert.Equal(canHelp, request.CanHelp);
    }
}
