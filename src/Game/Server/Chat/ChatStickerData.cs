/// <summary>
/// One sticker; its resource names the picture that MsgChatStickerItem draws.
/// </summary>
public sealed class ChatStickerData
{
    public int id;
    public float pos_x, pos_y;
    public string resource = "";
}
