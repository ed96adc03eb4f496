/*
 * Holds the map's own steps of the automatic walk. Each takes the rest of the walk and returns an
 * action, and its conditions are checked when that action runs, so a step sees what earlier ones
 * have changed. With nothing to show it calls next at once; otherwise next waits for a popup,
 * tutorial or animation, or is dropped where something else takes over. For the last step of a
 * walk next is null. Marks and flags are updated before anything opens, because CanAutoPopupList
 * may run the chain again.
 */
using Decorate;
using GamePlay;

// The steps of the map itself; those of other features are theirs.
public sealed partial class MapController
{
    const string ShownCompleted = "sh_completed", ShownNewHotel = "sh_new_ht";

    /// <summary>
    /// Belongs to this controller instance, so a new map scene may suggest upgrades again.
    /// </summary>
    bool isShowUpgrade;

    /// <summary>Whoever took over the server's progress may have a hotel that is not here yet.</summary>
    static Action NeedOpenNavigationAndDownload(Action? next) => () =>
    {
        int newest = HotelDataManager.GetNewestUnlockedHotelId();
        // On arrival CheckOpenNewMapAfterChooseData has already run; it returns without a reset
        // when the newest hotel cannot be played, which leaves that case to this step.
        bool missing = GameEventManager.Instance.chooseServerData && newest != GamePlayManager.currentHotel
            && !HotelDataManager.CanPlayNow(newest);
        GameEventManager.Instance.ResetVari();
        if (!missing) next?.Invoke();
        else PopupManager.Instance.OpenPopup<NaviController>(UIConstants.UINavi, popup => popup.ScrollAndDownload2(newest),
            hideCallBack: next);
    };

    Action CheckPlayAnimAddCardDeco(Action? next) => () =>
    {
        if (!DecorateManager.cacheAddCard || uiMap == null)
        {
            next?.Invoke();
            return;
        }
        DecorateManager.cacheAddCard = false;
        uiMap.ShowPreventTouch();
        uiMap.PlayAnimAddCardDeco(() =>
        {
            uiMap.HidePreventTouch();
            next?.Invoke();
        });
    };

    /// <summary>Once when the hotel's last level is won, and once more when a hotel has been added after it.</summary>
    static Action CanAutoPopupCompletedHotel(Action? next) => () =>
    {
        int hotel = GamePlayManager.currentHotel;
        var (row, record) = (HotelDataManager.GetMapDataById(hotel), DataManager.Get().GetDataHotel(hotel));
        // Without a next hotel the way leads to hotel 1. If hotel 1 is itself the current one,
        // both numbers are 1 and the coming-soon popup opens below.
        int following = HotelDataManager.FindNextMapData(hotel)?.hotel_id ?? 1;
        // While the first mark is 0 it is the one in question, and finishing the levels is news
        // enough. Once it is 1, the second mark takes over and also needs an added hotel that is
        // still locked.
        string mark = record.GetInt(ShownCompleted) == 0 ? ShownCompleted : ShownNewHotel;
        bool hasNews = mark == ShownCompleted ||
            (HotelDataManager.IsPrevNewHotel(hotel) && record.GetInt(mark) == 0 && !HotelDataManager.IsUnLock(following));
        if (!hasNews || !HotelDataManager.IsCompleteAllLevel(row))
        {
            next?.Invoke();
            return;
        }
        record.SetInt(mark, 1);
        if (following == hotel) PopupManager.Instance.OpenPopup(UIConstants.UIComingSoon, hideCallBack: next);
        else PopupManager.Instance.OpenPopup<UICompletedHotel>(UIConstants.UICompletedHotel, popup => popup.Init(row!, following, null),
            hideCallBack: next);
    };

    /// <summary>A welcome present on the first visit.</summary>
    Action CanAutoPopupRewardNewHotel(Action? next) => () =>
    {
        int hotel = GamePlayManager.currentHotel;
        var record = DataManager.Get().GetDataHotel(hotel);
        if (hotel == 1 || record.GetInt("reward_unlock") != 0 || HotelDataManager.GetMapDataById(hotel) is not { } row)
        {
            next?.Invoke();
            return;
        }
        // Set before the box opens: onClaim starts a new walk from the first step, which comes
        // through here again and must now pass on. This walk's next is dropped, since the new walk
        // number would stop it anyway.
        record.SetInt("reward_unlock", 1);
        UIUtils.CreatRewardBox(new()
        {
            rewards = row.rewards ?? [],
            hotelId = -1,
            headerText1 = I18nExtension.GetTextI18n("reward_hotel_title", "HOTEL_NAME", HotelUtils.GetHotelNameI18n(hotel)),
            onClaim = () => Instance?.CanAutoPopupList(),
        }, new() { ["change_type"] = TRACK_EVENT_NAME.NEW_HOTEL_REWARD, ["detail"] = hotel, ["location"] = "Map" });
    };

    static Action CanAutoTutLoseHeart(Action? next) => () =>
    {
        // The tutorial is only asked for after a lost heart, and the flag is cleared whether or
        // not it starts, so one loss gives one try.
        bool starts = HeartManager.isLoseHeart && TutorialMapManager.Instance.CheckCustomTut("lose_heart");
        HeartManager.isLoseHeart = false;
        if (starts && next != null) TutorialMapManager.Instance.SetOnFinishCallBack(next);
        else if (!starts) next?.Invoke();
    };

    /// <summary>A tutorial ends the walk: it leads the player somewhere else.</summary>
    static Action CanAutoPopTutorial(Action? next) => () =>
    {
        if (TutorialMapManager.Instance.IsTutorialTrigger(TUTORIAL_LOCATION.MAP, -1, GamePlayManager.currentHotel))
            TutorialMapManager.Instance.StartTutorial();
        else next?.Invoke();
    };

    static Action CanAutoPopRate(Action? next) => () =>
    {
        if (UISupport.CanAutoShowRateReward())
            PopupManager.Instance.OpenPopup(UIConstants.UIRewardRate, hideCallBack: UISupport.HasRated ? next : AskForRating);
        else if (UISupport.CanShowRate())
        {
            UISupport.CountShowRate();
            UISupport.ResetCountPlayRate();
            AskForRating();
        }
        else next?.Invoke();

        void AskForRating() => PopupManager.Instance.OpenPopup(UIConstants.UIRate, hideCallBack: next);
    };

    static Action CanAutoPopUpgradeClaim(Action? next) => () =>
    {
        int hotel = GamePlayManager.currentHotel;
        // Here next goes to Init instead of hideCallBack, so the popup itself holds the rest of
        // the walk.
        if (UpgradeUtils.GetListItemsNeedClaim(hotel, out string prefix) is not { Count: > 0 } due) next?.Invoke();
        else PopupManager.Instance.OpenPopup<UpgradeClaimController>(UIConstants.UIUpgradeClaim,
            popup => popup.Init(due, next, hotel, prefix));
    };

    /// <summary>Once a visit, when there is something to buy, or to console after losses.</summary>
    Action CanAutoUpgradeByWinLose(Action? next) => () =>
    {
        if (UpgradeController.haveTutUpgrade || !UpgradeManager.CanAutoShowUpgrade() || isShowUpgrade)
        {
            next?.Invoke();
            return;
        }
        isShowUpgrade = true;
        UIUtils.OpenUpgrade(next);
    };

    /// <summary>The player sees what the upgrades have made of the house before anything covers it again.</summary>
    Action LetHouseGrow(Action next) => () =>
    {
        // CanGrow compares the grade due now with the one shown. With the default steps and three
        // houses, an upgraded part of .3 gives grade 1; if grade 0 is shown, the house grows.
        if (MapHouse.Current is not { CanGrow: true } house)
        {
            next();
            return;
        }
        // Touch stays blocked until Grow calls back, after its two seconds for looking; then next
        // may open the level goal.
        uiMap?.ShowPreventTouch();
        house.Grow(() =>
        {
            uiMap?.HidePreventTouch();
            next();
        });
    };

    /// <summary>After a win it goes straight on, and so it does for a player who needs cards.</summary>
    Action CanAutoPopLevelGoal(Action? next) => () =>
    {
        // Without a map screen the step passes on and leaves both flags as they are; they are
        // cleared just when the level goal opens.
        if ((GamePlayManager.previousState != GamePreviousState.Win && !DecorateManager.canShowLevelGoal) || uiMap == null)
        {
            next?.Invoke();
            return;
        }
        GamePlayManager.previousState = GamePreviousState.None;
        DecorateManager.canShowLevelGoal = false;
        uiMap.OpenLevelGoal(next);
    };
}
