using Decorate;
using GamePlay;

// The map's step for star gifts: it shows the new star, then opens one box that has been reached.
public static partial class StarGiftManager
{
    const float BoxFlight = 1.5f;
    static readonly Vector2 boxStartScale = new(.5f);
    static readonly PerStage<bool> firstGift = new(static () => false);

    /// <summary>The lesson about the first box has run on this visit.</summary>
    public static ref bool hasRewardGiftBox => ref firstGift.Value;

    static int Hotel => GamePlayManager.currentHotel;

    /// <summary>The step, which ends by going on with the next one.</summary>
    public static Action CanPlayAutoGiftBoxAnim(Action? nextAction) => () =>
    {
        hasRewardGiftBox = false;
        if (!IsUnLock() || UIStarGiftBox.Instance is not { } widget || UIMap.Instance is not { } map) nextAction?.Invoke();
        else if (!needPlayAnim) CheckAutoPopupGiftBox(nextAction);
        else ShowNewStar(widget, map, nextAction);
    };

    static void ShowNewStar(UIStarGiftBox widget, UIMap map, Action? nextAction)
    {
        map.ShowPreventTouch();
        widget.PlayAnimAddStar(() =>
        {
            map.HidePreventTouch();
            if (CheckHasRewardGiftBox() && TutorialMapManager.Instance.CheckCustomTut("star_gift1"))
            {
                TutorialMapManager.Instance.SetOnFinishCallBack(() =>
                {
                    hasRewardGiftBox = true;
                    OpenNext();
                });
                return;
            }
            OpenNext();
        });
        if (DecorateManager.cacheAddCard)
        {
            map.PlayAnimAddCardDeco(null);
            DecorateManager.cacheAddCard = false;
        }

        void OpenNext()
        {
            CheckAutoPopupGiftBox(nextAction);
            needPlayAnim = false;
        }
    }

    /// <summary>A box of the current hotel can be opened.</summary>
    public static bool CheckHasRewardGiftBox() => NextBox() != null;

    static StarGiftData? NextBox() =>
        BoxesOf(Hotel)?.Find(b => b.stage == GetStage(Hotel) && b.require_star <= Record(Hotel).StarGift
            && b.gift_id > GetClaimIndex(Hotel));

    /// <summary>Opens one box that has been reached. More wait for the next visit.</summary>
    public static void CheckAutoPopupGiftBox(Action? nextAction)
    {
        if (NextBox() is not { } box)
        {
            nextAction?.Invoke();
            return;
        }
        int hotel = Hotel;
        bool endsStage = box == BoxesOf(hotel)!.FindLast(b => b.stage == box.stage);
        var report = new Dictionary<string, object>
        {
            ["change_type"] = TRACK_EVENT_NAME.STAR_GIFT_BOX,
            ["des"] = $"{box.require_star}",
            ["detail"] = $"{hotel}",
        };
        if (endsStage) SetStage(hotel, box.stage + 1);
        SetClaimIndex(hotel, box.gift_id);
        // The player owns it from now on, whatever happens before the box is open.
        GameUtils.SaveListGameRewardItem(box.reward, raiseEvent: false, report);

        var cell = UIStarGiftBox.Instance?.GetStarGiftItemByGiftId(box.gift_id);
        cell?.SetComplete();
        // Nobody leaves the map while the box is on its way.
        UIMap.Instance?.ShowPreventTouch();
        UIUtils.CreatBoxAuto(boxStartScale, cell?.Node.WorldPosition ?? default, UIGameReward.BoxPosition, BoxFlight, () =>
        {
            UIMap.Instance?.HidePreventTouch();
            UIUtils.CreatRewardBox(new() { rewards = box.reward, addReward = false, onClaim = Claimed }, report);
        });
        GameAnalytics.TrackEvent("STAR_GIFT_BOX_CLAIM", new()
        {
            ["hotel_id"] = hotel,
            ["stage"] = box.stage,
            ["require_star"] = box.require_star,
            ["gift_id"] = box.gift_id,
        });

        void Claimed()
        {
            if (endsStage) UIStarGiftBox.Instance?.CheckInitNextStage();
            bool explains = hasRewardGiftBox && GetClaimIndex(hotel) <= 1 && TutorialMapManager.Instance.CheckCustomTut("star_gift2");
            if (explains) TutorialMapManager.Instance.SetOnFinishCallBack(() => nextAction?.Invoke());
            else nextAction?.Invoke();
        }
    }
}
