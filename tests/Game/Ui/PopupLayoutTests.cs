using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class PopupLayoutTests
{
    /// <summary>Popups with a name and no layout yet: asked for, they open nothing. Names leave this list, none joins it.</summary>
    const string ToCome = """
        UIShop UISmallIAP UIRewardHotel UIEmail UIReward UIAchievement UIDoubleReward
        UIStarterPack UIEasterDay UISpinWheel UIWatchAds UIUserProfile UIDailyQuest
        UITrackingRequest UITrackingRequestConfig UIPiggyBank UIBeginnerPack UIVipPack UIVipPackInfor UIRecommendLogin
        UIChat UIFanpage UIBackPack UILuckyBoxAds UIAchievementUnlock UIBubbleAds UIFreeCoin UIChapter UIHappiness
        UIQuestHT UILeaderHT UIFashion UIBuyFashion UIFashionCardConvert UITaskDecorate UIRequireCard UIDecorateInfor UIDecorateConvert
        UIWorldTour UIWorldTourWin UIWorldTourLose UIBuyHeartWT UIWorldTourIntro UIFinishEndless UILevelGoalEndless UIEndlessIntro UILeaderEndless
        UIEventTulip UIBuyHeartTulip UILevelGoalTulip UIGameLoseTulip UIGameWinTulip UITulipPack UIConfirmTulip
        UIMiniGame UIConvertRuby UIBuyTicketMiniGame UIConvertStoneMiniGame UIMiniGamePromote UIHalloween
        UIDailyBonus UIFreeReward UIDailyTask UILoadingScene UILoadingNew
        """;

    [Fact]
    public void Every_popup_has_its_layout_or_is_known_to_come()
    {
        using var stage = new Stage(new StageOptions { Content = Content.OfProgram });
        var missing = UIConstants.All.Where(name => !stage.Layouts.Has(UIConstants.LayoutOf(name))).Select(name => name[(name.LastIndexOf('/') + 1)..]);
        Assert.Equal(ToCome.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Order(), missing.Order());
    }
}
