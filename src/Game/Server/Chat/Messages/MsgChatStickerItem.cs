/*
 * Draws a sticker message by looking up its category and then the sticker's picture in the chat
 * table.
 */
using Lobbyhop.Host.Drawing;

public sealed class MsgChatStickerItem : MsgBaseItem
{
    /// <summary>Stands in for stickers that this version of the game lacks.</summary>
    const string Fallback = "sticker_01";

    public Image imgSticker = null!;

    public override void Init(MsgChatData data)
    {
        base.Init(data);
        var category = TableManager.Instance.tableChat.sticker_data.Find(c => c.id == data.sticker_cate);
        string picture = category?.items.Find(s => s.id == data.sticker_id)?.resource ?? Fallback;
        // The fallback covers two cases: an id missing from the table, handled above, and a listed
        // picture that the atlas does not have.
        imgSticker.Sprite = CommonResources.GetSpriteChatAtlas(picture) ?? CommonResources.GetSpriteChatAtlas(Fallback);
    }
}
