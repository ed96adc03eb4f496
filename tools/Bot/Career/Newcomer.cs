using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>
/// Somebody sensible who has never seen the game: taps what is lit, in a level what the hotel needs, and the green button
/// on the way to the next level; other popups are closed. Upgrades are bought as soon as there are coins for them,
/// boosters and second chances when they are needed.
/// </summary>
public sealed class Newcomer(WholeGame game, float reaction)
{
    /// <summary>Taps on one button that lead nowhere, before another one is tried.</summary>
    const int Stubborn = 3;

    /// <summary>Seconds on the free map before Play is tapped: an earlier tap skips what the map would still show.</summary>
    const float LookAround = 4;

    /// <summary>Who has lost all lives comes back later.</summary>
    static readonly TimeSpan breakForLives = TimeSpan.FromHours(2);

    readonly Skill skill = new(reaction);
    Player? player;
    float wait, quiet;
    Button? last;
    int repeated;
    bool hasUsedBooster;

    Finger Finger => game.Finger;
    static bool InLevel => GamePlayManager.Instance is { inGame: true } && !GamePlayManager.hasGameResult;
    public bool IsPlaying => InLevel && !TutorialController.hasTut && PopupManager.Instance.IsNoActivePopup()
        && !UIFocusHelper.Instance.IsActiveFocus() && game.Stage.Find<UIGameReward>() == null;

    bool IsOnMainRoad => game.Popups.LastOrDefault() switch
    {
        null => quiet > LookAround,
        var top => top is LevelGoalController or UIGameWin or UIGameLose or UICompletedHotel or UpgradeClaimController or UIRewardRate,
    };

    /// <summary>The map has shown what it had, and the next tap would lead to a level.</summary>
    public bool IsAboutToPlay => game.IsOnMap && !TutorialMapManager.Instance.IsRunning && wait <= BotGame.Step
        && game.Popups.LastOrDefault() switch
        {
            null => quiet > LookAround && !GameUtils.IsUnlockAnyBoost(),
            var top => top is LevelGoalController { IsAppearing: false },
        };

    /// <summary>Once a frame.</summary>
    public void Think()
    {
        if (!InLevel) player = null;
        hasUsedBooster &= InLevel;
        quiet = game.IsOnMap && UIMap.IsFree() ? quiet + BotGame.Step : 0;
        if (IsPlaying)
        {
            player ??= new Player(Finger, skill.Today(game.Stage.Random));
            player.Think();
            UseBoosterForQuest();
            return;
        }
        if ((wait -= BotGame.Step) > 0) return;
        wait = reaction;
        if (!HeartManager.CanPlay() && game.Stage.Find<BuyHeartPopup>() != null) game.Leave(breakForLives);
        if (game.FollowSpotlight() || DoubleCoins() || LookForUpgrades() || TakeBooster() || Buy() || EnterNextHotel()) return;
        if (game.Stage.Find<UpgradeController>() is { IsClosing: false } shop && new Shopping(shop, Finger).GoOn()) return;
        if (IsOnMainRoad) TapMainButton();
        else game.Dismiss();
    }

    /// <summary>By a video after a won level, when a quest asks for it.</summary>
    bool DoubleCoins()
    {
        if (game.Popups.LastOrDefault() is not UIGameWin won || !Questing.AsksFor(CountType.watch_ad_double)) return false;
        if (!Finger.Reaches(won.btnWatchAd)) return false;
        game.Tap(won.btnWatchAd);
        game.WatchAd();
        return true;
    }

    /// <summary>Every other loss leads to the map, where upgrades have arrived or can be bought.</summary>
    bool LookForUpgrades()
    {
        if (GamePlayManager.countGameLose % 2 != 0 || game.Stage.Find<UIGameLose>() is not { } lost) return false;
        Finger.Tap(lost.btnClose);
        return true;
    }

    /// <summary>After a loss the next try gets all the help there is; otherwise only what a quest asks for is used.</summary>
    bool TakeBooster()
    {
        var top = game.Popups.LastOrDefault();
        return top is UIGameLose or LevelGoalController && game.Stage.FindAll<BoosterButton>().Any(b =>
            b is { isUnlock: true, isUsing: false, isUsingBefore: false, unlimitRoot.Active: false }
            && (top is UIGameLose || Questing.AsksFor(b.type)) && CanHave(b.type) && Finger.Tap(b.btnUse));
    }

    /// <summary>Once a level, when the hotel has filled.</summary>
    void UseBoosterForQuest()
    {
        if (hasUsedBooster || GamePlayManager.dataCount.num_cus < 3 || game.Stage.Clock.FrameCount % 30 != 0) return;
        var slot = game.Stage.FindAll<BoostSlot>().FirstOrDefault(static s => s.IsUnlock && Questing.AsksFor(s.type) && CanHave(s.type));
        if (slot == null) return;
        // A tap on an empty slot only opens the offer.
        bool isOwned = slot.Owned > 0;
        hasUsedBooster = Finger.Tap(slot.button) && isOwned;
    }

    static bool CanHave(BoostType type) => CurrencyManager.GetBoosterQuantity(type) > 0
        || CurrencyManager.GetGem() >= TableManager.Instance.tableBooster.GetBoostData(type)!.cost;

    /// <summary>The boosters that the player has asked for, and a level's first second chance while gems are plenty.</summary>
    bool Buy() => game.Popups.LastOrDefault() switch
    {
        BuyBoostController offer => Finger.Tap(offer.btnBuy),
        UISecondChance offer when GamePlayManager.countTimeNSC == 1 && CurrencyManager.GetGem() >= 2 * offer.numGemNeeded =>
            Finger.Tap(offer.btnOpenPopup) || Finger.Tap(offer.btnBuy),
        _ => false,
    };

    bool EnterNextHotel()
    {
        if (game.Popups.LastOrDefault() is not NaviController list) return false;
        int hotel = GamePlayManager.currentHotel;
        if (!HotelDataManager.IsCompleteAllLevel(HotelDataManager.GetMapDataById(hotel))) return false;
        if (HotelDataManager.FindNextMapData(hotel) is not { } next || list.GetNaviItem(next.hotel_id) is not { } card) return false;
        if (!Finger.Tap(card.btnChoose)) Finger.ScrollTowards(card.Node);
        return true;
    }

    void TapMainButton()
    {
        var best = game.Stage.FindAll<Button>()
            .Where(b => b.Interactable && Appeal(b) > 0 && !(b == last && repeated >= Stubborn) && Finger.Reaches(b)).MaxBy(Appeal);
        repeated = best == last ? repeated + 1 : 1;
        last = best;
        Finger.Tap(best);
    }

    /// <summary>Green goes on; whoever finds nothing green closes the window, or taps beside it.</summary>
    static float Appeal(Button button)
    {
        if (button.Node.GetAllBelow<Image>(hiddenToo: false).Any(static i => i.Picture == "gem")) return 0;
        float size = button.Node.Size.X * button.Node.Size.Y / (View.Width * View.Height);
        return button.Get<Image>()?.Picture switch
        {
            "button_green" => 3 + size,
            "round_close" or "round_back" => 2,
            "shade" => 1,
            _ => 0,
        };
    }
}
