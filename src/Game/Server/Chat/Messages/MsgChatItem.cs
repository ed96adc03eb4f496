using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A text in a bubble that grows with it.</summary>
public sealed class MsgChatItem : MsgBaseItem
{
    const float PADDING_BUBBLE = 20, PADDING_ROOT = 50, MIN_BUBBLE_SIZE = 78, MIN_ROOT_SIZE = 120;

    public Node imgBubble = null!;
    public Label txtContent = null!;

    /// <summary>Only on other players' messages.</summary>
    public Button? btnTranslate;

    protected override void OnCreate() => btnTranslate?.AddListener(OnClickBtnTranslate);

    public override void Init(MsgChatData data)
    {
        base.Init(data);
        ShowText();
    }

    void ShowText()
    {
        txtContent.Text = msgChatData.is_translated ? msgChatData.translated_msg : msgChatData.msg;
        float height = txtContent.MeasuredSize.Y;
        imgBubble.Height = Math.Max(height + PADDING_BUBBLE, MIN_BUBBLE_SIZE);
        Node.Height = Math.Max(height + PADDING_ROOT, MIN_ROOT_SIZE);
    }

    void OnClickBtnTranslate()
    {
        if (!UIUtils.RequireInternet(btnTranslate!.Node)) return;
        var message = msgChatData;
        if (message.is_translated)
        {
            message.is_translated = false;
            ShowText();
            return;
        }
        ChatTranslator.TranslateText(message.msg, "auto", ChatTranslator.ChatLanguageSetting, translation =>
        {
            if (string.IsNullOrEmpty(translation) || !Alive || message != msgChatData) return;
            message.translated_msg = translation;
            message.is_translated = true;
            ShowText();
        });
    }
}
