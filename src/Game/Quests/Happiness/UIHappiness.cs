/*
 * Runs one random task and tells the opener whether it was completed. InitRandomPopup fills the
 * popup and starts a countdown that ticks once a second. The task is completed when the time runs
 * out or enough text is typed, whichever comes first. Both the button and the countdown close it
 * through OnClickBtnClose, which counts a completed task and reports the result.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A short pause in place of a video: wait, read a text or type a few words.</summary>
public sealed class UIHappiness : UIPopup
{
    const int DefaultSeconds = 10, SecondsBeforeClosing = 2, minText = 3, maxText = 1000;

    public Label txtContent = null!, txtCountTIme = null!;
    public Node timerRoot = null!;
    public TextField inputCode = null!;
    public Button btnDone = null!;

    /// <summary>Called once, with whether the task was completed.</summary>
    public Action<bool>? actionDoneCallback;

    Routine? countTimer;
    int timeCount;

    /// <summary>
    /// Kept in the button itself, so it can be pressed exactly when the task counts as completed.
    /// </summary>
    bool isDoneTask { get => btnDone.Interactable; set => btnDone.Interactable = value; }

    public void InitRandomPopup()
    {
        isDoneTask = false;
        if (TableManager.Instance.tableHappiness.getRandomTask() is not { } task)
        {
            // Nothing is completed yet, so the opener is told false.
            OnClickBtnClose();
            return;
        }
        txtContent.Text = I18nExtension.GetTextI18n("Happiness/content_" + task.task_id);
        inputCode.Node.Active = (HappinessTaskType)task.task_type == HappinessTaskType.fill_text;
        timeCount = task.time > 0 ? task.time : DefaultSeconds;
        txtCountTIme.Text = GameUtils.GetTimeStringFormat(timeCount);
        countTimer = this.InvokeRepeatingSafe(UpdateUI, 1, 1);
    }

    protected override void InitEvents()
    {
        btnDone.AddListener(OnClickBtnClose);
        inputCode.Limit = maxText;
        inputCode.Changed += OnValidInputField;
    }

    /// <summary>
    /// Goes on below zero to leave time before closing: from 10, the tenth tick completes the task
    /// and the twelfth, at -2, closes the popup.
    /// </summary>
    void UpdateUI()
    {
        timeCount--;
        if (timeCount > 0)
        {
            txtCountTIme.Text = GameUtils.GetTimeStringFormat(timeCount);
            return;
        }
        if (timeCount <= -SecondsBeforeClosing)
        {
            OnClickBtnClose();
            return;
        }
        timerRoot.Active = false;
        isDoneTask = true;
    }

    void OnValidInputField(string typed)
    {
        string text = string.Concat(typed.Where(static c => char.IsLetterOrDigit(c) || char.IsWhiteSpace(c)));
        if (text != typed) inputCode.Text = text;
        // Once the time is up the task stays completed, even if the text is shortened again.
        isDoneTask = text.Length >= minText || timeCount <= 0;
    }

    public override void OnClickBtnClose()
    {
        // The countdown and a click may both ask to close; the task must not be counted twice.
        if (IsClosing) return;
        countTimer?.End();
        if (isDoneTask) HappinessManager.CountShowHappiness();
        Report(isDoneTask);
        AudioManager.Instance.PlayButtonAudio();
        OnHideAnimation();
    }

    /// <summary>A change of scenes closes the popup without asking; the opener still gets its answer.</summary>
    protected override void OnDestroy() => Report(false);

    void Report(bool done)
    {
        // Cleared before the call, so that the Report(false) of OnDestroy after a normal close
        // finds nothing to call.
        var callback = actionDoneCallback;
        actionDoneCallback = null;
        callback?.Invoke(done);
    }
}
