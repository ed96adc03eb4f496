/// <summary>
/// Holds the chat's settings; UIChatSticker builds its cells from the two content lists.
/// </summary>
public sealed class TableChat
{
    /// <summary>Seconds between two messages.</summary>
    public int time_block_chat = 5;
    public List<ChatExampleMsg> example_msg = [];
    public List<ChatStickerCateData> sticker_data = [];
    public List<GameRewardItem> reward_accept_heart = [];
}
