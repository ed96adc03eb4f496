/*
 * Checks what players see of each other and of the chat: the login reward, profile pictures,
 * stickers and ready-made messages, with their texts and pictures.
 */
namespace Lobbyhop.Pack.Checks;

sealed class SocialRules : TableRules
{
    protected override void Check()
    {
        // A missing list compares as null > 0, which is false, so it fails like an empty one.
        Require("table_global", Tables.tableGlobal.rewardLoginSocial?.Count > 0, "rewardLoginSocial has no reward.", "rewardLoginSocial");
        Require("table_user_avatar", Tables.tableUserAvatar.data.Count >= 3, "Players have fewer than three pictures to choose from.");
        AllDiffer("table_user_avatar", "", Tables.tableUserAvatar.data, a => a.id);
        Shows("table_user_avatar", Tables.tableUserAvatar.data.Select(a => a.img));
        AllDiffer("table_chat", "sticker_data", Tables.tableChat.sticker_data, c => c.id);
        // Sticker ids need to differ only within their category, so two categories may both have a
        // sticker 1.
        foreach (var (index, category) in Tables.tableChat.sticker_data.Index())
            AllDiffer("table_chat", $"sticker_data[{index}].items", category.items, s => s.id);
        Shows("table_chat", Tables.tableChat.sticker_data.SelectMany(c => c.items.Select(s => s.resource).Append(c.icon)));
        Says("table_chat", Tables.tableChat.example_msg.Select(m => m.msg));

        // The chat server refuses a help with one of these.
        Says("table_chat", "Chat/help_expired", "Chat/help_given", "Chat/help_full");
    }
}
