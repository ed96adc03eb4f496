using Lobbyhop.Host.Drawing;

/// <summary>The busy sign: it keeps every touch while the game waits for somebody else.</summary>
public sealed class LoadingIndicatorController : UIPopup
{
    /// <summary>Goes round once a second.</summary>
    public Image imgProgress = null!;
    float timeElapsed;

    /// <summary>Gives up after so many seconds.</summary>
    public void Init(float time, Action? onHide) => Node.After(time, () =>
    {
        onHide?.Invoke();
        OnHideAnimation();
    });

    protected override void OnFrame(float seconds)
    {
        timeElapsed = timeElapsed + seconds > 1 ? 0 : timeElapsed + seconds;
        imgProgress.Fill = timeElapsed;
    }
}
