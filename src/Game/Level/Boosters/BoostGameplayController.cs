/*
 * Runs the two booster buttons of a level and the bar for the rocket's remaining time. A click
 * must pass IsReady, then sets off the effect through GamePlayManager and spends one booster. The
 * bar starts on the onUsingRocket event, and its tween is reached by the id USING_ROCKET whenever
 * it has to be paused, resumed or killed. Disabling the component clears the bar, while its
 * listeners stay until it is destroyed.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>The genie, who does all the chores at once, and the rocket, which stops the time.</summary>
public sealed class BoostGameplayController : Component
{
    public BoostSlot genie = null!, rocket = null!;
    public GenieFlight genieFlight = null!;

    /// <summary>Runs down while the time stands still.</summary>
    public Image bgUsingRocket = null!;
    public Node iconUsingRocket = null!;

    static GamePlayManager Level => GamePlayManager.Instance!;

    protected override void OnCreate()
    {
        this.ListenUntilDestroyed<BoostChangeEvent>(OnBoostChangeEvent);
        this.ListenUntilDestroyed(GamePlayManager.onUsingRocket, OnUsingRocket);
        this.ListenUntilDestroyed(GamePlayManager.onGamePause, OnPause);
        this.ListenUntilDestroyed(GamePlayManager.onUnPause, OnUnPause);
        // Added at creation and not in OnEnable, where another enabling would add a second
        // listener and one click would run the handler twice.
        genie.button.AddListener(OnClickBtnGenie);
        rocket.button.AddListener(OnClickBtnRocket);
    }

    protected override void OnEnable()
    {
        genie.InitUI();
        rocket.InitUI();
    }

    protected override void OnDisable() => OnResetLevel();

    void OnBoostChangeEvent(BoostChangeEvent e)
    {
        genie.InitData();
        rocket.InitData();
    }

    public void OnClickBtnGenie()
    {
        // IsReady is asked first and acts by itself, so a click during the flight can still open
        // the shop when no genie is left.
        if (!IsReady(genie, rocket) || genieFlight.IsFlying) return;
        Level.UsingGenie();
        Spend(genie.type);
        GameSupport.CountUsingMagicWand();
    }

    public void OnClickBtnRocket()
    {
        if (!IsReady(rocket, genie) || GamePlayManager.isRocketActive) return;
        Level.UsingRocket();
        UiTopbarGameplay.Instance!.UsingRocket();
        Spend(rocket.type);
        EffectManager.Instance?.CreatAnimUsingMusic();
        GameSupport.CountUsingMusicShow();
    }

    /// <summary>Says why not: still locked, or none left, which opens the shop for it.</summary>
    bool IsReady(BoostSlot slot, BoostSlot other)
    {
        if (GamePlayManager.hasGameResult || GamePlayManager.isPreventTouch) return false;
        if (!slot.IsUnlock)
        {
            // Closes the other slot's text first, so that the two do not stand open together.
            other.HideInfor();
            slot.ToggleInfor();
            return false;
        }
        if (slot.Owned > 0) return true;
        APIManager.OpenPopupBuyBoost(slot.type);
        // Blocks the button for a second, so that quick further clicks do not ask for the shop
        // again.
        slot.button.Interactable = false;
        Node.After(1, () => slot.button.Interactable = true);
        return false;
    }

    static void Spend(BoostType type) => CurrencyManager.MinusBooster(type, 1, new()
    {
        ["location"] = GameAnalytics.GetTrackingLocation(),
        ["detail"] = "GAMEPLAY",
        ["gameplay_mode"] = GamePlayManager.currentMode.ToString(),
    });

    void OnUsingRocket()
    {
        // An earlier run must go first: two tweens would both write the fill, and the older one
        // would hide the bar too soon.
        Stage.Tweens.KillAll(TWEEN_ID.USING_ROCKET);
        bgUsingRocket.Node.Active = iconUsingRocket.Active = true;
        // The fill is the share of time left: with a length of 10 seconds it stands at 0.7 after
        // 3.
        var run = Node.Count(1f, 0f, TableManager.Instance.tableGlobal.pauseTimeLevelMusicShow, v => bgUsingRocket.Fill = v)
            .Eased(Ease.Linear).WithId(TWEEN_ID.USING_ROCKET).Then(HideRocket);
        // When a lesson holds the top bar's time, this bar starts halted as well, until OnUnPause
        // resumes it.
        if (TutorialController.pauseTopBarTime) run.Pause();
    }

    void HideRocket() => bgUsingRocket.Node.Active = iconUsingRocket.Active = false;
    void OnPause() => Stage.Tweens.PauseAll(TWEEN_ID.USING_ROCKET);
    void OnUnPause() => Stage.Tweens.ResumeAll(TWEEN_ID.USING_ROCKET);

    void OnResetLevel()
    {
        // Hiding comes as a separate step because a killed tween does not reach its own HideRocket
        // at the end.
        Stage.Tweens.KillAll(TWEEN_ID.USING_ROCKET);
        HideRocket();
    }
}
