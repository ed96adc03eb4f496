// What the map shows by itself. Each step gets the rest of the walk and either shows something and hands the rest on, or
// goes on at once.
public sealed partial class MapController
{
    int walk;

    /// <summary>After an arrival, and again from the first step when something has changed what is due.</summary>
    public void CanAutoPopupList() => Walk(Enum.GetValues<MapStep>());

    /// <summary>After a change of hotels.</summary>
    public void OnMapChangeEvent()
    {
        if (!UIMap.IsFree())
        {
            Log.Info("IsNoActivePopup false");
            return;
        }
        Log.Info("OnMapChangeEvent");
        Walk(MapStep.NewHotelReward, MapStep.StarterPack, MapStep.MapTutorial);
    }

    void Walk(params MapStep[] steps)
    {
        int number = ++walk;
        Action? rest = null;
        foreach (var step in steps.Reverse()) rest = StepOf(step)(Once(number, rest));
        Once(number, rest)?.Invoke();
    }

    /// <summary>A popup may call back late or twice: nothing goes on then, nor once another walk or a change of scenes has begun.</summary>
    Action? Once(int number, Action? rest)
    {
        if (rest == null) return null;
        bool done = false;
        return () =>
        {
            if (done || number != walk || !Alive || Stage.Scenes.IsLoading) return;
            done = true;
            rest();
        };
    }

    /// <summary>Grouped by feature; <see cref="MapStep"/> has the order.</summary>
    Func<Action?, Action> StepOf(MapStep step) => step switch
    {
        MapStep.UpdateNotice => UpdateVersionController.CanAutoPopUpdateVersion,
        MapStep.ThanksForUpdate => UIRewardUpdate.CanAutoPopThankUpdateVersion,
        MapStep.DownloadAfterDataChoice => NeedOpenNavigationAndDownload,
        MapStep.StarGifts => StarGiftManager.CanPlayAutoGiftBoxAnim,
        MapStep.DecorationCards => CheckPlayAnimAddCardDeco,
        MapStep.HotelCompleted => CanAutoPopupCompletedHotel,
        MapStep.NewHotelReward => CanAutoPopupRewardNewHotel,
        MapStep.LoseHeartTutorial => CanAutoTutLoseHeart,
        MapStep.MapTutorial => CanAutoPopTutorial,
        MapStep.Rating => CanAutoPopRate,
        MapStep.DeliveredUpgrades => CanAutoPopUpgradeClaim,
        MapStep.UpgradeSuggestion => CanAutoUpgradeByWinLose,
        MapStep.NextLevel => next => LetHouseGrow(CanAutoPopLevelGoal(next)),

        MapStep.InterruptedPurchase => IAPManager.Instance.CanAutoDeliverInterrupted,
        MapStep.InterruptedClaim => OpenClaims.CanAutoRepeat,
        MapStep.VipPack => VipPackManager.CanAutoPopup,
        MapStep.StarterPack => StarterPackManager.CanAutoPopup,
        MapStep.PiggyBank => PiggyBankManager.CanAutoPiggyBankPopup,
        MapStep.BeginnerPack => BeginnerPackManager.CanAutoPopup,

        MapStep.DailyBonus => DailyBonusSteps.CanAutoPopDailyBonus,
        MapStep.CardTutorial => UIBackPack.CheckTutCardBoostConvert,

        MapStep.EndlessResults => EndlessSteps.CanAutoRewardEventEndless,
        MapStep.Endless => EndlessSteps.CanAutoShowEndlessEvent,
        MapStep.TournamentScore => TournamentSteps.CanAutoAnimAddScoreEventHT,
        MapStep.TournamentResults => TournamentSteps.CanAutoRewardEventHT,
        MapStep.TournamentIntro => TournamentSteps.CanAutoIntroEventHT,
        MapStep.TournamentUnlock => TournamentSteps.CanAutoUnlockHT,

        MapStep.HalloweenIntro => HalloweenSteps.CanAutoShowHalloweenEvent,
        MapStep.HalloweenEnd => HalloweenSteps.CanAutoShowFinishEventHalloween,
        MapStep.WorldTour => WorldTourSteps.CanAutoShowWorldTour,
        MapStep.Tulip => TulipSteps.CanAutoPopEventTulip,

        MapStep.EasterOffer => EasterDayManager.CanAutoPopup,
        MapStep.ServerEvent => EventPopupManager.Instance.CanAutoPopup,

        MapStep.SocialLogin => AccountSteps.CanAutoPopupSocial,

        MapStep.OutfitOffer => Fashion.UIBuyFashion.CanAutoPopup,
        MapStep.OutfitTutorial => FashionSteps.CanAutoTutFashion,

        MapStep.MiniGameTutorial => MiniGameSteps.CanAutoTutMiniGame,
        MapStep.MiniGamePromotion => MiniGamePromote.CanAutoPopup,

        MapStep.Achievement => QuestSteps.CanAutoAchievementUnlock,
        MapStep.ChapterTutorial => QuestSteps.CanAutoTutChapter,

        _ => throw new ArgumentOutOfRangeException(nameof(step)),
    };
}
