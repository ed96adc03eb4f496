/*
 * Mirrors the waiter's two hands as buttons, with hand 0 on the left and 1 on the right.
 * PlayerController reports what is taken, changed or removed; a tap goes the other way, through
 * Drop to PlayerController.RemoveHand. canDrop and namedItem remember for each hand whether a tap
 * may throw the thing away and, if not, which garbage to look up. The cancel button follows the
 * length of the waiter's queue.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>Buttons for what the waiter carries, and the one that calls him back.</summary>
public sealed class HandUiController : SingletonOnce<HandUiController>
{
    const float OffOpacity = .6f;

    public Button btnHandLeft = null!, btnHandRight = null!;
    public Image imgFoodLeft = null!, imgFoodRight = null!;
    public Button btnCancelMove = null!;

    /// <summary>Say that a tap throws the thing away.</summary>
    public Node throwLeft = null!, throwRight = null!;

    /// <summary>
    /// False for things that have to be carried somewhere. It outlives the thing itself: HideHand
    /// does not set it back, ResetHandDrop does.
    /// </summary>
    readonly bool[] canDrop = [true, true];

    /// <summary>Things without an order of their own, such as garbage.</summary>
    readonly string[] namedItem = ["", ""];

    Button ButtonOf(int hand) => hand == 0 ? btnHandLeft : btnHandRight;
    Image PictureOf(int hand) => hand == 0 ? imgFoodLeft : imgFoodRight;

    protected override void OnStart()
    {
        btnHandLeft.AddListener(OnClickBtnHandLeft);
        btnHandRight.AddListener(OnClickBtnHandRight);
        btnCancelMove.AddListener(OnClickBtnCancelMove);
    }

    protected override void OnEnable()
    {
        for (int hand = 0; hand < 2; hand++)
        {
            // Buttons and both arrays are cleared together, so that nothing from an earlier hotel
            // decides what a tap does.
            HideHand(hand);
            (canDrop[hand], namedItem[hand]) = (true, "");
        }
        btnCancelMove.Node.Active = GameUtils.IsFeatureUnlocked(GamePlayDataManager.generalData.unlockCancelMove);
        CheckStatusBtnCancel();
    }

    public void LoadFoodToHand(int hand, FoodInfor food)
    {
        // canDrop is not touched here, so whoever removes a thing that cannot be thrown away has
        // to ask for ResetHandDrop before food comes into that hand.
        namedItem[hand] = "";
        Show(hand, ResourceManager.Instance.PictureOf(food));
    }

    public void LoadFoodToHandByName(int hand, string imgName, bool canDrop)
    {
        (namedItem[hand], this.canDrop[hand]) = (imgName, canDrop);
        Show(hand, ResourceManager.Instance.GetSpriteGameplay(imgName));
    }

    /// <summary>
    /// Reads canDrop for the throw sign, so callers set it first.
    /// </summary>
    void Show(int hand, string picture)
    {
        ButtonOf(hand).Node.Active = true;
        PictureOf(hand).Picture = picture;
        (hand == 0 ? throwLeft : throwRight).Active = canDrop[hand];
    }

    public void HideHand(int hand) => ButtonOf(hand).Node.Active = false;
    public void ResetHandDrop(int hand) => canDrop[hand] = true;

    public void OnClickBtnHandLeft() => Drop(0);
    public void OnClickBtnHandRight() => Drop(1);

    /// <summary>Throws it away, or shows where it has to go.</summary>
    void Drop(int hand)
    {
        // Taps count for nothing once the level is decided or while touches are blocked.
        if (GamePlayManager.hasGameResult || GamePlayManager.isPreventTouch) return;
        if (canDrop[hand])
        {
            // The waiter's hand is emptied as well as the button hidden; doing one alone would
            // leave the two out of step.
            PlayerController.Instance!.RemoveHand(hand);
            HideHand(hand);
        }
        else if (GamePlayConfig.Instance!.listFoodInfor.Find(f => f.isTrash && f.nameCode == namedItem[hand]) is { } trash)
            TouchHelper.Instance?.ShowTouchId(trash.touchId);
    }

    /// <summary>Both hands are full: here is where one gets rid of things.</summary>
    public void PointAtHands()
    {
        // A hand whose thing cannot be thrown away is left out, since tapping it would not free
        // it.
        for (int hand = 0; hand < 2; hand++)
            if (canDrop[hand]) ButtonOf(hand).Node.Punch(.2f, .6f);
    }

    /// <summary>There is something to call the waiter back from.</summary>
    public void CheckStatusBtnCancel()
    {
        // Jobs in the queue count, not movement. PlayerController calls this whenever its queue
        // changes; without a waiter the button is off.
        bool busy = PlayerController.Instance is { } waiter && waiter.GetNumPositon() > 0;
        btnCancelMove.Interactable = busy;
        btnCancelMove.Node.Opacity = busy ? 1 : OffOpacity;
    }

    public void OnClickBtnCancelMove()
    {
        if (GamePlayManager.isPreventTouch) return;
        var waiter = PlayerController.Instance!;
        // With the setting at 1 he is halted on the spot before his jobs are dropped; otherwise
        // only the queue is cleared here.
        if (TableManager.Instance.tableGlobal.enableStopMoveNew == 1) waiter.StopMovingWhenCancelButton();
        waiter.ClearCachePositon();
    }
}
