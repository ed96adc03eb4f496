/*
 * Shows one category of stickers as a tab; UIChatSticker calls Init once per copy, since each call
 * adds another listener, and then ShowSelected on every change of category.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The tab of a category of stickers.</summary>
public sealed class ChatStickerCateItem : Component
{
    public Image imgIcon = null!;
    public Node imgTab = null!, imgSelected = null!, iconRoot = null!;

    public void Init(ChatStickerCateData category, Action onSelect)
    {
        imgIcon.Sprite = CommonResources.GetSpriteChatAtlas(category.icon);
        imgIcon.Node.At = new(category.pos_x, category.pos_y);
        Get<Button>()!.AddListener(onSelect);
    }

    public void ShowSelected(bool selected)
    {
        imgSelected.Active = selected;
        imgTab.Active = !selected;
        // The icon of a tab that is not selected shrinks to .77 of its size.
        iconRoot.Scale = new(selected ? 1 : .77f);
    }
}
