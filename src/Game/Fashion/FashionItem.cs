/*
 * Draws one outfit's tile from its state and reports a press to the fashion screen. Init must run
 * before a press, since OnClickItem uses the outfit and screen stored there.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Fashion;

/// <summary>An outfit's tile in the list.</summary>
public sealed class FashionItem : Component
{
    public Label txtName = null!;
    public Image imgCharacter = null!;
    public Node lockIcon = null!, inUseMark = null!;

    UIFashion uiFashion = null!;

    public FashionData data { get; private set; } = null!;

    /// <summary>
    /// Attached at creation and not in Init, so filling the tile again adds no second listener.
    /// </summary>
    protected override void OnCreate() => Get<Button>()!.AddListener(OnClickItem);

    public void Init(FashionData data, UIFashion uiFashion)
    {
        this.data = data;
        this.uiFashion = uiFashion;
        bool unlocked = data.CheckIsUnlockThisFashion();
        // Being viewed comes before the lock: a locked outfit on view gets "card_selected", but
        // keeps its tint and lock icon.
        Get<Image>()!.Picture = data == uiFashion.Viewing ? "card_selected" : unlocked ? "card" : "card_locked";
        txtName.SetTextI18n(data.NameTerm);
        imgCharacter.Sprite = CommonResources.GetSpriteFashionAtlas(data.img_avatar);
        imgCharacter.Tint = unlocked ? Color.White : FashionView.Locked;
        lockIcon.Active = !unlocked;
        inUseMark.Active = data.IsInUse();
    }

    public void OnClickItem() => uiFashion.OnSelectedFashion(data);
}
