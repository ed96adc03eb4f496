/*
 * Shows the items still to do and the gift bar of the current stage. OnShow copies one row for
 * each item and calls InitGift, which rebuilds the gift boxes, fills the bar up to the score and
 * claims the reached gifts. Those are granted before their boxes start to fly, so the flight and
 * the reward box only display them. After the final gift ResetProcess calls InitGift again for the
 * next stage. The rows call back into the list to fly a card and to close it.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>What is left to decorate in the current stage, below the bar of its gifts. Opening it claims the reached gifts.</summary>
public sealed class UITaskDecorate : UIPopup
{
    const float FillSeconds = .6f, GiftDelay = .5f, GiftSeconds = 1;

    /// <summary>Where the reward box has its gift, in the interface's world.</summary>
    static readonly Vector2 giftTarget = new(0, -1.24f);

    readonly List<BtnGiftBox> listGiftSmall = [];
    readonly List<ItemTask> rows = [];

    public ItemTask itemTask = null!;
    public Image imgProcess = null!;
    public BtnGiftBox giftSmall = null!, giftFinal = null!;
    public Node txtFinish = null!, preventTouch = null!;
    public MoveLine cardMoveFx = null!;
    public Button btnInfor = null!;

    public static UITaskDecorate? Instance => PopupManager.Instance.GetActivePopup(UIConstants.UITaskDecorate) as UITaskDecorate;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarDeco());
        foreach (var item in DecorateDataManager.Instance.GetListItemInforToDo())
        {
            var row = itemTask.Node.Copy().Get<ItemTask>()!;
            row.InitTask(item, this);
            rows.Add(row);
        }
        InitGift();
    }

    protected override void InitEvents() =>
        btnInfor.AddListener(static () => PopupManager.Instance.OpenPopup(UIConstants.UIDecorateInfor));

    void InitGift()
    {
        // The bar reads the saved stage once, when it is made. Claiming the final gift below
        // raises that stage but leaves the gifts drawn here alone; it takes a new bar to show the
        // next ones.
        var bar = new GiftBar();
        txtFinish.Active = DecorateManager.IsFinishDecor();
        listGiftSmall.ForEach(static gift => gift.Node.Destroy());
        listGiftSmall.Clear();
        // The last gift has a fixed box of its own, so a stage with a single gift copies none.
        foreach (var gift in bar.Gifts[..^1])
        {
            var box = giftSmall.Node.Copy().Get<BtnGiftBox>()!;
            box.Node.Active = true;
            // If the last stage ended at 10 and this one ends at 30, a gift at 15 sits at (15 -
            // 10) / (30 - 10) = .25 of the width.
            box.Node.Anchor(new(bar.PlaceOf(gift.score_require), .5f));
            box.SetData(gift);
            listGiftSmall.Add(box);
        }
        giftFinal.SetData(bar.Gifts[^1]);
        imgProcess.Fill = 0;
        // The score can lie beyond the final gift, so the fill is capped at 1.
        Node.Count(0f, Math.Min(1, bar.PlaceOf(DecorateManager.Saved.Score)), FillSeconds, filled => imgProcess.Fill = filled);

        // Comes after the SetData calls, because a claimed gift finds its box by currentData. One
        // without a small box is the final gift.
        foreach (var gift in bar.ClaimReached())
        {
            var box = listGiftSmall.Find(small => small.currentData == gift) ?? giftFinal;
            preventTouch.Active = true;
            Node.After(GiftDelay, () => CreatGift(box));
        }
    }

    /// <summary>Shows a gift that is granted already. After the final one the bar goes on to the next stage.</summary>
    void CreatGift(BtnGiftBox box)
    {
        var rewards = box.currentData.rewards;
        UIUtils.CreatBoxAuto(new(.5f), box.Node.WorldPosition, giftTarget, GiftSeconds, () =>
        {
            // The list may be gone when the flight ends. Nothing is lost then, as the gift is
            // already granted.
            if (!Alive) return;
            preventTouch.Active = false;
            txtFinish.Active = DecorateManager.IsFinishDecor();
            UIUtils.CreatRewardBox(new() { rewards = rewards, addReward = false, onClaim = box == giftFinal ? ResetProcess : null });
        });
    }

    void ResetProcess()
    {
        if (Alive && !DecorateManager.IsFinishDecor()) InitGift();
    }

    /// <summary>Flies a card from the top bar to that place in the world. The list takes no more touches.</summary>
    public void ShowFxSubCard(Vector2 endPos, Action arrived)
    {
        preventTouch.Active = true;
        cardMoveFx.Node.Active = true;
        cardMoveFx.Node.WorldPosition = TopBarManager.Instance.topBarController!.GetCardDecoPos();
        cardMoveFx.SetUpMove(endPos, () =>
        {
            cardMoveFx.Node.Active = false;
            arrived();
        });
    }

    /// <summary>
    /// Does nothing when the tutorial's item is no longer among the rows.
    /// </summary>
    public void TutClickDoit() => rows.Find(static row => row.IsTutorialItem)?.OnClickBtnDo();

    public override void OnClickBtnClose()
    {
        base.OnClickBtnClose();
        // Rows close the list through here too, so after "Do" this check runs before
        // DecorateDoItemEvent is fired.
        DecorateController.CheckShowConvertPopup();
    }
}
