/*
 * Draws a message's original or translated text and sizes the bubble and the row to fit it.
 */
using Lobbyhop.Host.Drawing;

/// <summary>A text in a bubble that grows with it.</summary>
public class MsgChatItem : MsgBaseItem
{
    const float PADDING_BUBBLE = 20, PADDING_ROOT = 50, MIN_BUBBLE_SIZE = 78, MIN_ROOT_SIZE = 120;

    public Node imgBubble = null!;
    public Label txtContent = null!;

    public override void Init(MsgChatData data)
    {
        base.Init(data);
        ShowText();
    }

    protected void ShowText()
    {
        txtContent.Text = msgChatData.is_translated ? msgChatData.translated_msg : msgChatData.msg;
        // Measured after the text is set, since both sizes follow from it. A height of 40 gives
        // the minimums, 78 and 120; a height of 100 gives 120 and 150.
        float height = txtContent.MeasuredSize.Y;
        imgBubble.SetSizeHeight(Math.Max(height + PADDING_BUBBLE, MIN_BUBBLE_SIZE));
        Node.SetSizeHeight(Math.Max(height + PADDING_ROOT, MIN_ROOT_SIZE));
    }
}
