/// <summary>What the map may show by itself when the player arrives, in this order.</summary>
public enum MapStep
{
    InterruptedPurchase, InterruptedClaim,
    UpdateNotice, ThanksForUpdate, DownloadAfterDataChoice, StarGifts, DecorationCards, VipPack, DailyBonus,
    EndlessResults, Endless, HalloweenIntro, HalloweenEnd, WorldTour, StarterPack, OutfitOffer, PiggyBank, BeginnerPack,
    TournamentScore, EasterOffer, ServerEvent, HotelCompleted, NewHotelReward, SocialLogin, LoseHeartTutorial,
    MiniGameTutorial, OutfitTutorial, MapTutorial, CardTutorial, Tulip, Rating, DeliveredUpgrades, UpgradeSuggestion,
    TournamentResults, TournamentIntro, TournamentUnlock, Achievement, ChapterTutorial, MiniGamePromotion, NextLevel,
}
