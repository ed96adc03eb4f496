using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>
/// What somebody wants, and how long it will be waited for. Patience runs through a happy, a sad and an angry phase; after
/// the last one the order is missed.
/// </summary>
public abstract partial class OrderBubble : Component
{
    /// <summary>Shown while the rocket stops the time.</summary>
    public Image? imgIce;
    public Image imgProcess = null!;
    public Image imgBg = null!;
    public Image imgFood = null!;

    /// <summary>In its place while somebody else is served first.</summary>
    public Image? imgWait;

    protected FoodInfor? foodInfor { get; private set; }
    protected TimeOrder timer { get; set; } = new();
    protected Tween? phase { get; private set; }

    public BubbleStatus status { get; protected set; }

    /// <summary>An order is shown and can be served.</summary>
    public bool canServe { get; private set; }

    static GeneralData Rules => GamePlayDataManager.generalData;
    bool IsFrozen => imgIce is { Node.Active: true };

    protected override void OnCreate() => place = Node.Position;

    protected void Open(FoodInfor order, TimeOrder times)
    {
        Node.Active = true;
        canServe = true;
        foodInfor = order;
        timer = times;
        Node.Position = Rest;
        StartOrderHappy();
        if (GamePlayManager.isRocketActive)
        {
            SetIce(true);
            phase?.Pause();
        }
        imgFood.Picture = ResourceManager.Instance.PictureOf(order);
    }

    /// <summary>Seconds until it is no longer content.</summary>
    protected abstract float HappySeconds { get; }

    /// <summary>A phase begins.</summary>
    protected virtual void OnMood() { }

    /// <summary>Patience is over.</summary>
    protected abstract void OnMissed();

    public void StartOrderHappy() => StartPhase(BubbleStatus.Happy, HappySeconds, Rules.colorBgHappy, Rules.colorFillHappy, StartOrderSad);
    public void StartOrderSad() => StartPhase(BubbleStatus.Sad, timer.timeSad, Rules.colorBgSad, Rules.colorFillSad, StartOrderAngry);
    public void StartOrderAngry() =>
        StartPhase(BubbleStatus.Angry, timer.timeAngry, Rules.colorBgAngry, Rules.colorFillAngry, OnMissed)?.OnStep(Blink);

    Tween? StartPhase(BubbleStatus mood, float seconds, string back, string fill, Action next)
    {
        if (!Node.Active) return null;
        phase?.Kill();
        status = mood;
        imgProcess.Fill = 0;
        SetColors(back, fill);
        phase = Node.Count(0f, 1f, seconds, v => imgProcess.Fill = v).Eased(Ease.Linear).Then(next);
        if (TutorialController.pauseCusTimer || GamePlayManager.Instance is { isPaused: true }) phase.Pause();
        OnMood();
        return phase;
    }

    void SetColors(string back, string fill) => (imgBg.Tint, imgProcess.Tint) = (Color.Parse(back), Color.Parse(fill));

    /// <summary>Warns before it is too late.</summary>
    void Blink()
    {
        if (imgProcess.Fill < .4f) return;
        bool angry = (int)(10 * (imgProcess.Fill % .5f)) % 2 == 1;
        if (angry) SetColors(Rules.colorBgAngry, Rules.colorFillAngry);
        else SetColors(Rules.colorBgOut, Rules.colorFillOut);
    }

    public void HideUI()
    {
        canServe = false;
        Node.Active = false;
        phase?.Kill();
    }

    public virtual void RefreshOrder()
    {
        // The next order may already be there when the last one's end is reported.
        if (canServe) return;
        foodInfor = null;
        SetIce(false);
    }

    public void PauseTween() => phase?.Pause();

    public void UnPauseTween()
    {
        if (!TutorialController.pauseCusTimer && !IsFrozen && GamePlayManager.Instance is not { isPaused: true }) phase?.Resume();
    }

    /// <summary>Time stands still, and begins anew afterwards.</summary>
    public virtual void OnUsingRocket()
    {
        if (!Node.Active) return;
        SetIce(true);
        StartOrderHappy();
        phase?.Pause();
    }

    public void OnUsingRocketTimeOver()
    {
        SetIce(false);
        if (Node.Active) StartOrderHappy();
    }

    void SetIce(bool frozen)
    {
        if (imgIce == null) return;
        imgIce.Node.Active = frozen;
        imgBg.Node.Active = imgProcess.Node.Active = !frozen;
    }
}
