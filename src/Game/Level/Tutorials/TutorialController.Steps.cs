/*
 * Carries out the steps of a lesson one at a time. Begin makes a step current, applies its holds,
 * guests, rooms and spotlight, and starts its timers. From there a tap through GoOn, the delay
 * timer or an event begins the next step. Callbacks can come late, so they compare currentModel or
 * Next with what they were made for before they act. Holds live in shared flags and last across
 * steps until a later step releases them.
 */
namespace GamePlay;

// One step: hold, prepare, speak, point.
public sealed partial class TutorialController
{
    /// <summary>Longer than anything takes that a step shows.</summary>
    const float LongestShow = 30;

    /// <summary>The current step's timers. The hotel is only hidden between two runs, so they would outlive their lesson.</summary>
    Tween? delay, guard;

    void Begin(TutModel step)
    {
        // Comes first, so that no timer of the step before can fire into this one.
        StopTimers();
        currentModel = step;
        currentStep++;
        UIFocusHelper.Instance.HideForcus();
        Speak(step);
        Hold(step);
        if (step.usingGenieWhenStart) Level.UsingGenie();
        if (step.overridePlayerData) PlayerController.Instance!.SetMainCharTut(step.mainCharInfor);
        if (step.overrideReceptionData) ReceptionistController.Instance!.SetUpTut(step.receptionInfor);
        BringGuest(step);
        Point(step);
        foreach (var room in step.roomOverrides) Prepare(room);
        if (Next is { trigger: ActiveByTrigger.DelayTut } next) GoOnAfter(step.delayTimeNextStep, next);
        // Only a step that offers no tap can get stuck; the others wait for the player as long as
        // it takes.
        if (step.IsShow) FinishIfStuck(step);
        GameAnalytics.TrackEventGamePlayOld("GP_Tut", new() { ["step"] = currentStep, ["detail"] = step.name });
        // Whoever reads slowly may have missed a guest meanwhile.
        if (Next is { trigger: ActiveByTrigger.FoodBubbleShow }
            && CustomerManager.Instance!.listCustomer.Exists(static c => c.ReadyToSelect())) OnBubbleShowEvent();
    }

    void StopTimers()
    {
        delay?.Kill();
        guard?.Kill();
    }

    static void Speak(TutModel step)
    {
        var guide = TutorialManager.Instance;
        if (step.bubbleData != null) guide.ShowBubble(step.bubbleData);
        else guide.HideBubble(null, hideWithAnim: true);
        if (!step.hideTipInTut && step.focusDatas.Exists(static f => f.handAnim != UIFocusHandAnim.NONE)) guide.ShowInTutAnim();
        else guide.HideInTutAnim();
    }

    static void Hold(TutModel step)
    {
        if (step.pauseGame == StatusCare.True) Level.PauseGame(false);
        if (step.pauseGame == StatusCare.False) Level.UnPause();
        Set(ref pauseCreatCus, step.pauseCreateCus);
        Set(ref pauseTopBarTime, step.pauseTopBarTime);
        Set(ref pauseCusTimer, step.pauseCusTimer);
        // Fired after the flag is set, so that a handler reading pauseCusTimer sees the new value.
        if (step.pauseCusTimer == StatusCare.True) onPauseTimeCus.Fire();
        if (step.pauseCusTimer == StatusCare.False) onUnPauseTimeCus.Fire();
    }

    /// <summary>
    /// Ignore keeps what an earlier step chose: True, Ignore, False over three steps holds during
    /// the first two.
    /// </summary>
    static void Set(ref bool hold, StatusCare wanted)
    {
        if (wanted != StatusCare.Ignore) hold = wanted == StatusCare.True;
    }

    static void BringGuest(TutModel step)
    {
        if (!step.createOneCus && !step.createOneSpecialCus) return;
        // An ordinary guest with order index -1 comes from the level itself. Index 2, or a special
        // guest with any index, goes through CreateCusTut. If both flags are set, the guest is an
        // ordinary one.
        if (step.createOneCus && step.overrideCusOrderIndex == -1) Level.InitCus();
        else CustomerManager.Instance!.CreateCusTut(step.cusInfor, step.overrideCusOrderIndex, isSpecialCus: !step.createOneCus);
    }

    static void Prepare(OverrideRoomData wanted)
    {
        if (InteractItemManager.Instance!.GetItemWithPosIdAndNameCode(wanted.roomInfor.roomName,
            wanted.roomInfor.roomPositionId) is not { } room) return;
        if (wanted.roomAnim != "") room.RunAnim(wanted.roomAnim);
        room.ChangeStatus(wanted.roomStatus);
    }

    void GoOnAfter(float seconds, TutModel next) => delay = Node.After(seconds, () =>
    {
        if (Next == next) Begin(next);
    });

    /// <summary>What the step waits for does not come: better no lesson than no game.</summary>
    void FinishIfStuck(TutModel step) => guard = Node.After(LongestShow, () =>
    {
        if (currentModel != step) return;
        // A paused game is not stuck, so the guard waits another full round.
        if (Level.isPaused)
        {
            FinishIfStuck(step);
            return;
        }
        Log.Error($"The lesson's step {step.name} waits in vain.");
        // Read before the lesson ends, so the answer does not depend on what FinishTutorial does
        // to the flag. A lesson broken off never reaches the step that would let the level's
        // guests come, so they are started here.
        bool guestsWait = pauseCreatCus;
        FinishTutorial();
        if (guestsWait) Level.SpawnCustomer();
    });

    void Point(TutModel step)
    {
        var spotlight = UIFocusHelper.Instance;
        if (step.focusDatas.Count == 0) spotlight.SetFocusOne(new() { OnClickBackgroundCallback = TapOutside(step) });
        else
        {
            spotlight.SetFocusOne(Hole(step, step.focusDatas[0], TapOutside(step)));
            // The first hole already carries the tap outside, so the second gets none. Further
            // entries are not shown.
            if (step.focusDatas.Count > 1) spotlight.AddOneFocus(Hole(step, step.focusDatas[1], null));
        }
        if (!step.showBgBlur) spotlight.HideBlur();
    }

    Action? TapOutside(TutModel step) => step.allowTapOutside ? () => GoOn(null) : null;

    FocusModel Hole(TutModel step, FocusData focus, Action? outside)
    {
        var marker = GetWorldPos.Find(focus.focusByName);
        // A missing marker still gives a hole, of size 100 at the zero point, so the step keeps
        // something to tap.
        if (marker == null) Log.Error($"The lesson's step {step.name} points at {focus.focusByName}, which is not there.");
        return new()
        {
            type = focus.handType,
            center = marker?.SeenAt ?? Vector2.Zero,
            size = marker?.SizeOnCanvas ?? new(100),
            isShowImage = focus.isShowImage,
            handIndex = focus.handAnim,
            handDirection = focus.handDirection,
            OnClickFocusCallback = () => GoOn(() => Do(focus)),
            OnClickBackgroundCallback = outside,
        };
    }

    /// <summary>
    /// A tap: does what it stands for, then begins the next step if that waited for it. What the action itself has begun stays.
    /// </summary>
    void GoOn(Action? action)
    {
        // Both are read before the action, which may itself begin the next step through an event.
        // Going on then would skip a step. For the same reason a tap that leads to the last step
        // does not end the lesson at once; that takes a tap made during it.
        var (before, last) = (currentModel, IsLast);
        action?.Invoke();
        if (currentModel != before) return;
        // If the next step waits for something other than a tap, only the action happens and this
        // step stays.
        if (Next is { WaitsForTap: true } next) Begin(next);
        if (last) FinishTutorial();
    }

    static void Do(FocusData focus)
    {
        switch (focus.action)
        {
            // Must stand before the general case, which would otherwise take customers too. A
            // focus with action None matches no case, yet its tap still moves the lesson on.
            case ActionFocus.ActionByItem when focus.target == TargetItem.Customer:
                InteractItemManager.Instance!.GetActionCusByPosId(focus.posId);
                break;
            case ActionFocus.ActionByItem: InteractItemManager.Instance!.Press(focus.posId, focus.target); break;
            case ActionFocus.TrashHandRight: HandUiController.Instance!.OnClickBtnHandRight(); break;
            case ActionFocus.CancelMove: HandUiController.Instance!.OnClickBtnCancelMove(); break;
            case ActionFocus.UsingGenie: Level.UsingGenie(); break;
            case ActionFocus.UsingRocket:
                EffectManager.Instance?.CreatAnimUsingMusic();
                Level.UsingRocket();
                UiTopbarGameplay.Instance!.UsingRocket();
                break;
        }
    }
}
