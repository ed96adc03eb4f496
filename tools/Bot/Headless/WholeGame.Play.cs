using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

// The ways that every tour goes: past whatever the map shows by itself, and through a level.
public sealed partial class WholeGame
{
    /// <summary>Game seconds: that the map has to stay free, that clearing it may take, and that a level may take.</summary>
    const float Quiet = 1.5f, Clearing = 180, LongestLevel = 900;

    static readonly Vector2 corner = new(-600, -340);

    public bool IsOnMap => Stage.Scenes.Name == SCENE_NAME.MAP && UIMap.Instance != null && Stage.Find<LoadingController>() == null;
    public bool IsMapFree => IsOnMap && UIMap.IsFree() && Finger.Reaches(UIMap.Instance!.btnPlay2);
    public static bool IsLevelRunning => GamePlayManager.Instance is { inGame: true } && !GamePlayManager.hasGameResult;

    /// <summary>Whatever the map then shows by itself stays open.</summary>
    public void WaitForMap() => WaitUntil(() => IsOnMap, 60);

    /// <summary>Closes popups, takes gifts and follows tutorials until the map is free. It also leads out of a level's result.</summary>
    public void ClearMap()
    {
        int freeLooks = 0;
        ClearUntil(() => (freeLooks = IsMapFree ? freeLooks + 1 : 0) > Quiet / AfterTap, "a free map");
    }

    /// <summary>Closes whatever comes before that popup.</summary>
    public T ClearUntil<T>() where T : Component
    {
        ClearUntil(() => Stage.FindAll<T>().Any(static c => c is not UIPopup { IsClosing: true }), typeof(T).Name);
        return WaitFor<T>();
    }

    /// <summary>Closes whatever comes before that.</summary>
    public void ClearUntil(Func<bool> arrived, string what)
    {
        for (float time = 0; !arrived(); time += AfterTap)
        {
            if (time > Clearing) throw Failure($"Closed popups in vain while waiting for {what}");
            if (!FollowSpotlight()) Dismiss();
            Run(AfterTap);
        }
    }

    /// <summary>Taps what a tutorial has lit. False when there is no spotlight.</summary>
    public bool FollowSpotlight()
    {
        if (Stage.Find<UIFocusHelper>() is not { } spotlight || !spotlight.IsActiveFocus()) return false;
        var lit = spotlight.imgFocus.Select(static ring => ring.Get<FocusActionHandle>())
            .FirstOrDefault(ring => ring != null && Finger.Reaches(ring));
        if (lit is { isCheckHold: true }) Hold(Finger.PlaceOf(lit.Node), 1);
        else if (!Finger.Tap(lit)) Finger.Tap(corner);
        return true;
    }

    /// <summary>Presses that place of the view for so long.</summary>
    public void Hold(Vector2 place, float seconds)
    {
        Stage.Pointers.Down(place);
        Run(seconds);
        Stage.Pointers.Up(place);
    }

    /// <summary>Taps the cheapest way out of the topmost popup or reward box.</summary>
    public void Dismiss()
    {
        if (Stage.FindAll<UIGameReward>().LastOrDefault() is { } box && Finger.Tap(box.btnClaim)) return;
        // While a popup bounces in, its close button is locked and its green one is not.
        if (Popups.LastOrDefault() is { IsAppearing: true }) return;
        if (Popups.LastOrDefault() is UIUserProfile { inputName: { Text: "" } name }) name.Text = "Sunny";
        var buttons = Stage.FindAll<Button>().Where(b => b.Interactable && WayOut(b) > 0 && b.Node.GetAbove<UIMap>() == null);
        _ = buttons.OrderByDescending(WayOut).Any(Finger.Tap);
    }

    static int WayOut(Button button) => (button.Node.Name, button.Get<Image>()?.Picture) switch
    {
        _ when button.Node.GetBelow<StorePrice>() != null => 0,
        // The wheel does not close before its prize is collected.
        ("btnCollect", _) => 5,
        ("btnClose" or "closeBtn", _) or (_, "round_close") => 4,
        ("btnClaim" or "btnGreat" or "btnOk" or "btnContinue" or "btnBlur", _) => 3,
        ("btnQuit", _) when button.Node.GetAbove<MiniGameScreen>() != null => 4,
        ("btnBgTut" or "btnPause", _) when button.Node.GetAbove<MiniGameScreen>() != null => 1,
        ("btnBack", _) when button.Node.GetAbove<Decorate.UIDecorateController>() != null => 1,
        ("btnOutSide", _) when button.Node.GetAbove<Decorate.UIDecorateInfor>() != null => 1,
        ("btnOutSide", _) when button.Node.GetAbove<UIPopup>() is { root: not null } popup && !HasGreenButton(popup) => 1,
        (_, "button_green") when !button.Node.GetAllBelow<Image>(hiddenToo: false).Any(static i => i.Picture == "gem") => 2,
        _ => 0,
    };

    static bool HasGreenButton(UIPopup popup) =>
        popup.Node.GetAllBelow<Image>(hiddenToo: false).Any(static i => i.Picture == "button_green");

    /// <summary>Takes the reward box that is open or about to open, and waits until it is gone.</summary>
    public void TakeRewards()
    {
        var box = WaitFor<UIGameReward>();
        ClearUntil(() => !box.Alive, "the end of the reward box");
    }

    /// <summary>From the free map into the hotel's next level.</summary>
    public void EnterLevel()
    {
        Tap("btnPlay2");
        if (Stage.Find<LevelGoalController>() is { } goal) Tap(goal.btnPlay);
        WaitUntil(() => IsLevelRunning, 60);
    }

    /// <summary>Plays the level that runs or is loading, with its lesson, until it is decided or offers a second chance.</summary>
    /// <param name="reaction">Seconds; null for a player who does nothing.</param>
    /// <param name="until">Stops earlier.</param>
    public void PlayLevel(float? reaction = .25f, Func<bool>? until = null)
    {
        WaitUntil(() => IsLevelRunning, 60);
        var player = reaction is { } seconds ? new Player(Finger, new Skill(seconds)) : null;
        WaitUntil(() =>
        {
            if (!IsLevelRunning || until?.Invoke() == true || PopupManager.Instance.IsActivePopup(UIConstants.UISecondChance)) return true;
            bool spotlight = UIFocusHelper.Instance.IsActiveFocus();
            if (spotlight && Stage.Clock.FrameCount % 15 == 0) FollowSpotlight();
            if (!spotlight && !TutorialController.hasTut && PopupManager.Instance.IsNoActivePopup()) player?.Think();
            return false;
        }, LongestLevel, "the end of the level");
    }

    /// <summary>
    /// <see cref="PlayLevel"/> with a goal of 1 and no rule that ends the level early, so that a test of something else does
    /// not depend on how the level is tuned.
    /// </summary>
    public void PlayEasyLevel(Func<bool>? until = null) => PlayLevel(until: () =>
    {
        // Again and again, since a level that runs out of orders is restored as a whole.
        Ease(GamePlayManager.Instance!.currentLevelData);
        return until?.Invoke() == true;
    });

    static void Ease(LevelData level)
    {
        level.gold = Math.Sign(level.gold);
        level.likes = Math.Sign(level.likes);
        level.smiles = Math.Sign(level.smiles);
        level.keys = Math.Sign(level.keys);
        level.match_keys = Math.Sign(level.match_keys);
        level.no_expire = 0;
        level.no_banished = 0;
        level.no_trash = 0;
    }

    /// <summary>From the free map through the hotel's next level, made easy, to its win popup.</summary>
    public UIGameWin WinLevel()
    {
        EnterLevel();
        PlayEasyLevel();
        return WaitFor<UIGameWin>();
    }

    /// <summary>From the free map through the hotel's next level, doing nothing and refusing the second chance.</summary>
    public UIGameLose LoseLevel()
    {
        EnterLevel();
        PlayLevel(reaction: null);
        return ClearUntil<UIGameLose>();
    }
}
