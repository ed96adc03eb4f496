/// <summary>
/// A group of stickers with its own icon and position; MsgChatStickerItem finds it by id.
/// </summary>
public sealed class ChatStickerCateData
{
    public int id;
    public string icon = "";
    public float pos_x, pos_y;
    public List<ChatStickerData> items = [];
}
