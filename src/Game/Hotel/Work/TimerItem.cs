/*
 * Runs one countdown at a time as a tween that fills the bar and calls back at its end. Doing
 * replaces whatever was running, a pause holds the tween, and Stop ends it early and hides the
 * bar. Unpausing resumes it or, with superMachines and a job that allows it, completes it at once.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>A bar that fills while somebody or something works. It is hidden otherwise.</summary>
public sealed class TimerItem : Component
{
    public Image fillImage = null!;

    Tween? tweenDoing;
    bool cancelByUsingBoostMachine;

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
        this.Listen(GamePlayManager.onResetLevel, Stop);
    }

    public void Doing(float time, Action onFinish, bool cancelByUsingBoostMachine)
    {
        tweenDoing?.Kill();
        this.cancelByUsingBoostMachine = cancelByUsingBoostMachine;
        fillImage.Fill = 0;
        // No tween is made here: onFinish runs before Doing returns.
        if (time <= 0)
        {
            Node.Active = false;
            onFinish();
            return;
        }
        Node.Active = true;
        tweenDoing = Node.Count(0f, 1f, time, v => fillImage.Fill = v).Eased(Ease.Linear).Then(() =>
        {
            Node.Active = false;
            onFinish();
        });
        // Work begun during a pause has missed onGamePause, so its tween must be halted here.
        if (GamePlayManager.Instance is { isPaused: true }) tweenDoing.Pause();
    }

    void OnPauseGame() => tweenDoing?.Pause();

    void OnUnPause()
    {
        if (GamePlayManager.boostData.superMachines && cancelByUsingBoostMachine) tweenDoing?.Complete();
        else tweenDoing?.Resume();
    }

    /// <summary>Nothing comes of it.</summary>
    public void Stop()
    {
        tweenDoing?.Kill();
        Node.Active = false;
    }
}
