/*
 * One row of the task list, filled by InitTask with an item and the list that owns it. A tap on
 * its button compares the card balance with the cost. Too few cards close the list and open a
 * popup with the shortfall; enough cards start a chain of effects, first the flying card, then the
 * button's press, then the rising cost. At the end of the chain the list closes and
 * DecorateDoItemEvent is fired.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>An item that is still to be decorated. "Do" only shows the cost; the chooser takes the cards when the player saves.</summary>
public sealed class ItemTask : Component
{
    /// <summary>The item that the tutorial decorates.</summary>
    public const int TutorialItem = 1;

    const float PressSeconds = .2f, RiseSeconds = .8f, RiseHeight = 40;

    UITaskDecorate controller = null!;

    public Image imgIcon = null!;
    public Label txtContent = null!, txtNumCard = null!, txtCardFx = null!;
    public Button btnDo = null!;

    public ItemInfor itemInfor { get; private set; } = null!;
    public bool IsTutorialItem => itemInfor.item_id == TutorialItem;

    static TopBarController TopBar => TopBarManager.Instance.topBarController!;

    public static string TermOf(ItemInfor item) => $"Decorate/task_{item.item_id}";

    protected override void OnCreate() => btnDo.AddListener(OnClickBtnDo);

    /// <summary>
    /// Has to run before the button can be tapped, as the item and the list are null until then.
    /// </summary>
    public void InitTask(ItemInfor item, UITaskDecorate list)
    {
        itemInfor = item;
        controller = list;
        Node.Active = true;
        txtContent.SetTextI18n(TermOf(item));
        txtNumCard.Text = $"{item.card_require}";
        imgIcon.Sprite = ResourceManager.GetSpritePreview(item, 1);
        if (IsTutorialItem) btnDo.Node.Add(new TutorialGetPosition { objectName = "btnDoDeco" });
    }

    public void OnClickBtnDo()
    {
        // With 3 cards and a cost of 5 this is -2, and the popup says 2 are missing. With exactly
        // 5 it is 0, which is enough.
        int left = CurrencyManager.GetCardDeco() - itemInfor.card_require;
        if (left < 0)
        {
            controller.OnClickBtnClose();
            PopupManager.Instance.OpenPopup<UIRequireCard>(UIConstants.UIRequireCard, popup => popup.InitUI(-left));
            UIChooseItem.Track("DecoClickDoMissCard", itemInfor);
            return;
        }
        var button = btnDo.Node;
        // The press waits for the card to arrive, and ShowCost waits for the press. The sound and
        // the tracking below wait for neither.
        controller.ShowFxSubCard(button.WorldPosition, () => Node.Sequence()
            .Append(button.ScaleTo(1.2f, PressSeconds)).Call(AudioManager.Instance.PlayButtonAudio)
            .Append(button.ScaleTo(.5f, PressSeconds)).Then(() => ShowCost(left)));
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
        UIChooseItem.Track("DecoClickDo", itemInfor);
    }

    void ShowCost(int cardsLeft)
    {
        var cost = txtCardFx.Node;
        btnDo.Node.Active = false;
        txtCardFx.Text = $"-{itemInfor.card_require}";
        // Lowers only the number on the bar; the wallet still holds the full amount.
        TopBar.SetNumCardDeco(cardsLeft);
        cost.FadeTo(0, RiseSeconds);
        cost.MoveAtTo(cost.At + new Vector2(0, RiseHeight), RiseSeconds).Then(() =>
        {
            controller.OnClickBtnClose();
            // Closing has made the bar read the wallet again.
            TopBar.cardDecoRoot.Show(cardsLeft);
            EventManager.Fire(new DecorateDoItemEvent(itemInfor.item_id));
        });
    }
}
