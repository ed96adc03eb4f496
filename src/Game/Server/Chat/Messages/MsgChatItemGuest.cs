/*
 * Switches another player's message between its original and a translation, which ChatManager
 * fetches and the message itself stores.
 */
using Lobbyhop.Host.Interface;

/// <summary>Another player's text, which can be translated.</summary>
public sealed class MsgChatItemGuest : MsgChatItem
{
    public Button btnTranslate = null!;

    protected override void OnCreate() => btnTranslate.AddListener(OnClickBtnTranslate);

    void OnClickBtnTranslate()
    {
        if (!UIUtils.RequireInternet(btnTranslate.Node)) return;
        var message = msgChatData;
        // A second tap only restores the original text, without a request.
        if (message.is_translated)
        {
            message.is_translated = false;
            ShowText();
            return;
        }
        ChatManager.TranslateText(message.msg, "auto", ChatManager.ChatLanguageSetting, translation =>
        {
            // The row may show another message by the time the answer arrives, so the result is
            // dropped unless the tapped one is still here.
            if (string.IsNullOrEmpty(translation) || !Alive || message != msgChatData) return;
            message.translated_msg = translation;
            message.is_translated = true;
            ShowText();
        });
    }
}
