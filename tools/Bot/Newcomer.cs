using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>
/// Somebody sensible who has never seen the game: taps what is lit, in a level what the hotel needs, and the green button
/// on the way to the next level; other popups are closed. Upgrades are bought as soon as there are coins for them.
/// </summary>
public sealed class Newcomer(WholeGame game, float reaction)
{
    /// <summary>Taps on one button that lead nowhere, before another one is tried.</summary>
    const int Stubborn = 3;

    /// <summary>Seconds on the free map before Play is tapped: an earlier tap skips what the map would still show.</summary>
    const float LookAround = 4;

    /// <summary>Who has lost all lives comes back later.</summary>
    static readonly TimeSpan breakForLives = TimeSpan.FromHours(2);

    readonly Finger finger = new(game.Stage);
    readonly Skill skill = new(reaction);
    Player? player;
    float wait, quiet;
    Button? last;
    int repeated;

    static bool InLevel => GamePlayManager.Instance is { inGame: true } && !GamePlayManager.hasGameResult;
    bool IsPlaying => InLevel && !TutorialController.hasTut && PopupManager.Instance.IsNoActivePopup()
        && !UIFocusHelper.Instance.IsActiveFocus() && game.Stage.Find<UIGameReward>() == null;

    bool IsOnMainRoad => game.Popups.LastOrDefault() switch
    {
        null => quiet > LookAround,
        var top => top is LevelGoalController or UIGameWin or UIGameLose or UICompletedHotel or UpgradeClaimController,
    };

    /// <summary>Before the player looks for the next thing to tap outside a running level.</summary>
    public event Action? Taps;

    /// <summary>Once a frame.</summary>
    public void Think()
    {
        if (!InLevel) player = null;
        quiet = game.IsOnMap && UIMap.IsFree() ? quiet + BotGame.Step : 0;
        if (IsPlaying)
        {
            player ??= new Player(finger, skill.Today(game.Stage.Random));
            player.Think();
            return;
        }
        if ((wait -= BotGame.Step) > 0) return;
        wait = reaction;
        Taps?.Invoke();
        if (!HeartManager.CanPlay() && game.Stage.Find<BuyHeartPopup>() != null) game.Leave(breakForLives);
        if (game.FollowSpotlight() || LookForUpgrades() || TakeBooster() || LeaveMiniGame() || EnterNextHotel()) return;
        if (game.Stage.Find<UpgradeController>() is { IsClosing: false } shop && new Shopping(shop, finger).GoOn()) return;
        if (IsOnMainRoad) TapMainButton();
        else game.Dismiss();
    }

    /// <summary>Every other loss leads to the map, where upgrades have arrived or can be bought.</summary>
    bool LookForUpgrades()
    {
        if (GamePlayManager.countGameLose % 2 != 0 || game.Stage.Find<UIGameLose>() is not { } lost) return false;
        finger.Tap(lost.btnClose);
        return true;
    }

    /// <summary>After a loss the next try gets all the help there is.</summary>
    bool TakeBooster() => game.Stage.Find<UIGameLose>() != null && game.Stage.FindAll<BoosterButton>().Any(b =>
        b is { isUnlock: true, isUsing: false, isUsingBefore: false } && CurrencyManager.GetBoosterQuantity(b.type) > 0 && finger.Tap(b.btnUse));

    /// <summary>The tutorial of the mini-games ends inside one.</summary>
    bool LeaveMiniGame() => MiniGameController.Instance.IsPlaying() && game.Stage.FindAll<Button>()
        .Where(static b => b.Node.Name is "btnBgTut" or "btnQuit" or "btnPause" or "btnYes")
        .Any(finger.Tap);

    bool EnterNextHotel()
    {
        if (game.Popups.LastOrDefault() is not NaviController list) return false;
        int hotel = GamePlayManager.currentHotel;
        if (!HotelDataManager.IsCompleteAllLevel(HotelDataManager.GetMapDataById(hotel))) return false;
        if (HotelDataManager.FindNextMapData(hotel) is not { } next || list.GetNaviItem(next.hotel_id) is not { } card) return false;
        if (!finger.Tap(card.btnChoose)) finger.ScrollTowards(card.Node);
        return true;
    }

    void TapMainButton()
    {
        var best = game.Stage.FindAll<Button>().Where(b => b.Interactable && Appeal(b) > 0 && !(b == last && repeated >= Stubborn) && finger.Reaches(b)).MaxBy(Appeal);
        repeated = best == last ? repeated + 1 : 1;
        last = best;
        finger.Tap(best);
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
