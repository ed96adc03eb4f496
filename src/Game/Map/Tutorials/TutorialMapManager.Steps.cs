// A tutorial from its first step to its last.
public sealed partial class TutorialMapManager
{
    int run;

    public TutorialStep? currentStep { get; private set; }

    /// <summary>The step to begin next.</summary>
    public int currentStepIdx { get; private set; }

    /// <summary>Runs once, when the current tutorial has ended.</summary>
    public Action? onFinishTut;

    public void SetOnFinishCallBack(Action action) => onFinishTut = action;

    /// <summary>Plays the current tutorial.</summary>
    public void StartTutorial()
    {
        if (tutorialMapData == null)
        {
            Log.Info("StartTutorial data is NULL");
            return;
        }
        run++;
        currentStepIdx = 0;
        BeginStep();
    }

    void BeginStep()
    {
        if (tutorialMapData is not { } tutorial) return;
        if (currentStepIdx >= tutorial.steps.Count)
        {
            // The end may begin another tutorial, which has an end of its own.
            var next = onFinishTut;
            onFinishTut = null;
            EndTutorial();
            next?.Invoke();
            return;
        }
        var step = currentStep = tutorial.steps[currentStepIdx++];
        Report(tutorial);
        ShowBoxes(step);
        if (step.show_blur == 0 || step.delay_show_blur == 1) UIFocusHelper.Instance.HideBlur();
        Speak(step);
        if (step.force_save_key == 1) MarkDone(tutorial);
        if (step.delay_focus > 0) Later(step.delay_focus, Relocate);
        if (step.auto_next_step != 1) return;
        if (step.delay_show > 0) Later(step.delay_show, BeginStep);
        else BeginStep();
    }

    void ShowBoxes(TutorialStep step)
    {
        var spotlight = UIFocusHelper.Instance;
        var boxes = BoxesOf(step).ToArray();
        spotlight.SetFocusOne(boxes[0]);
        foreach (var box in boxes.Skip(1)) spotlight.AddOneFocus(box);
    }

    IEnumerable<FocusModel> BoxesOf(TutorialStep step)
    {
        var first = Box(step, UIFocusType.Circle1, step.obj_focus, step.w_focus, step.h_focus, step.action_name);
        first.isCheckHold = step.check_hold == 1;
        first.OnHoldFinishCallback = first.OnClickFocusCallback;
        yield return first;
        if (step.enable_focus2 == 1)
            yield return Box(step, UIFocusType.Circle2, step.obj_focus2, step.w_focus2, step.h_focus2, step.action_name2);
        if (step.enable_focus3 == 1)
            yield return Box(step, UIFocusType.Circle3, step.obj_focus3, step.w_focus3, step.h_focus3, step.action_name3);
    }

    FocusModel Box(TutorialStep step, UIFocusType type, string target, float width, float height, string action) => new()
    {
        type = type,
        center = GetFocusObject(target)?.GetWorldPos() ?? Vector2.Zero,
        size = new(width, height),
        isShowImage = step.is_circle == 1,
        handIndex = step.is_hand == 1 ? UIFocusHandAnim.CLICK : UIFocusHandAnim.NONE,
        handDirection = (UIFocusHandDirection)step.hand_dir,
        delayCircleTime = step.delay_focus,
        OnClickFocusCallback = () => Do(TutorialActions.GetActionStep(action)),
        OnClickBackgroundCallback = step.allow_tap_bg == 1 ? () => Do(TutorialActions.GetBgAction(step.bg_action_name)) : null,
    };

    /// <summary>The action may itself end this tutorial or begin another: then there is no next step here.</summary>
    void Do(Action? action)
    {
        int before = run;
        action?.Invoke();
        if (run == before) BeginStep();
    }

    /// <summary>Something that belongs to this tutorial and is forgotten with it.</summary>
    void Later(float seconds, Action action)
    {
        int before = run;
        Node.After(seconds, () =>
        {
            if (run == before) action();
        });
    }

    /// <summary>Popups and list rows that the last step has opened are there by now.</summary>
    void Relocate()
    {
        if (tutorialMapData == null || currentStep is not { } step) return;
        foreach (var box in BoxesOf(step)) UIFocusHelper.Instance.ChangeOldFocusPositionSize(box);
        if (step.delay_show_blur == 1) UIFocusHelper.Instance.ShowBlur();
    }

    static void Speak(TutorialStep step)
    {
        if (step.show_bubble != 1)
        {
            TutorialManager.Instance.HideBubble(null, hideWithAnim: true);
            return;
        }
        TutorialManager.Instance.ShowBubble(new()
        {
            bubbleLocalPos = new(step.pos_bubbleX, step.pos_bubbleY),
            keyContent = step.key_multi,
            faceType = (GamePlay.FaceType)step.face_type,
            isShowTap = step.show_tap == 1,
        });
    }

    /// <summary>Finishes the current tutorial: it is done and will not come again.</summary>
    public void EndTutorial()
    {
        var ended = tutorialMapData;
        if (ended != null) MarkDone(ended);
        Drop();
        if (ended?.end_tut_action == (int)END_TUT_ACTION.CALL_AUTOPOPUP_LIST) TutorialActions.RestartChain();
    }

    /// <summary>Another player, or other saved data: nothing is done, nothing goes on.</summary>
    public void ResetAll()
    {
        onFinishTut = null;
        Drop();
    }

    void Drop()
    {
        run++;
        UIFocusHelper.Instance.HideForcus();
        TutorialManager.Instance.HideBubble(null, hideWithAnim: false);
        currentStepIdx = 0;
        tutorialMapData = null;
    }

    /// <summary>The first marker of that name that is shown.</summary>
    public TutorialGetPosition? GetFocusObject(string objecName) =>
        objecName == "" ? null : Stage.FindAll<TutorialGetPosition>().FirstOrDefault(m => m.objectName == objecName);

    void Report(TutorialData tutorial) => GameAnalytics.TrackEvent("Tut_Map", new()
    {
        ["save_key"] = tutorial.save_key,
        ["save_key2"] = tutorial.save_key2,
        ["hotel_id"] = tutorial.hotel_id,
        ["hotel_id2"] = tutorial.hotel_id2,
        ["level_show"] = tutorial.level_show,
        ["total_step"] = tutorial.steps.Count,
        ["step_index"] = currentStepIdx,
    });
}
