using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A popup about one round of an event: it counts down, and Play turns grey at the end.</summary>
public abstract class RoundPopup : UIPopup
{
    public Button btnPlay = null!;
    public Countdown timer = null!;
    public Label txtContent = null!;

    protected abstract void OnClickBtnPlay();

    protected override void InitEvents() => btnPlay.AddListener(OnClickBtnPlay);

    protected void CheckTimeEvent(EventRecord round) => timer.ShowEvent(() => round.SecondsLeft, ShowEnded);

    protected virtual void ShowEnded() => btnPlay.Interactable = false;
}
