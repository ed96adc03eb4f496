/*
 * Counts the level's seconds and shows what is left. OnStartLevel starts a tick each second, and
 * CountDownTime asks GamePlayManager for the result when the time is up. Pause and rocket both
 * stop the same tick, so isRocketActive decides whether the end of a pause may resume it.
 */
namespace GamePlay;

// The level's time, which the rocket stops for a while.
public sealed partial class UiTopbarGameplay
{
    int countTime;
    Tween? tweenCountTime;

    public int GetTimeRemain() => currentLevel.time_limit - countTime;

    void OnStartLevel()
    {
        // An old tick left running would make the clock lose two seconds per second.
        tweenCountTime?.Kill();
        tweenCountTime = Node.Every(1, CountDownTime);
    }

    void CountDownTime()
    {
        if (TutorialController.pauseTopBarTime || IsEndless) return;
        countTime++;
        ShowTime();
        // With a limit of 60, the 60th tick is the first to pass this line, unless the level has a
        // result earlier.
        if (GetTimeRemain() > 0 && !GamePlayManager.hasGameResult) return;
        GamePlayManager.finishCountTime = true;
        tweenCountTime?.Pause();
        GamePlayManager.Instance!.CheckGameResult();
    }

    void ShowTime()
    {
        txtTime.Text = GameSupport.GetTimeFormat(Math.Max(0, GetTimeRemain()));
        // The share of time left: 15 of 60 seconds gone gives 0.75.
        imgBgTime.Fill = 1 - (float)countTime / currentLevel.time_limit;
    }

    /// <summary>A second chance.</summary>
    public void AddTime(int seconds)
    {
        // Elapsed time is taken back: with 60 of 60 gone, 10 more seconds leave 10. The tick
        // itself is resumed by OnUnPause, not here.
        countTime -= seconds;
        ShowTime();
    }

    // While nothing moves there is nothing to pause, and popups show their counters there.
    void OnPauseGame()
    {
        btnPause.Node.Active = false;
        tweenCountTime?.Pause();
        Stage.Tweens.PauseAll(TWEEN_ID.GAMEPLAY);
    }

    void OnUnPause()
    {
        btnPause.Node.Active = true;
        if (!GamePlayManager.isRocketActive) tweenCountTime?.Resume();
        Stage.Tweens.ResumeAll(TWEEN_ID.GAMEPLAY);
    }

    public void UsingRocket()
    {
        tweenCountTime?.Pause();
        // Also ends the thaw of an earlier rocket, so a second one starts its full time afresh.
        Stage.Tweens.KillAll(TWEEN_ID.GAMEPLAY);
        imgProcessIce.Active = true;
        GamePlayManager.isRocketActive = true;
        var thaw = Node.After(TableManager.Instance.tableGlobal.pauseTimeLevelMusicShow, RocketTimeOver, TWEEN_ID.GAMEPLAY);
        if (TutorialController.pauseTopBarTime) thaw.Pause();
    }

    void RocketTimeOver()
    {
        // Must be cleared before OnUnPause, which leaves the clock stopped while the flag is set.
        GamePlayManager.isRocketActive = false;
        OnUnPause();
        GamePlayManager.Instance!.UsingRocketTimeOver();
        imgProcessIce.Active = false;
    }

    void ResetClock()
    {
        countTime = 0;
        imgBgTime.Fill = 1;
        tweenCountTime?.Kill();
        GamePlayManager.isRocketActive = false;
        // A thaw still waiting would otherwise go off after the reset and resume things in the
        // next level.
        Stage.Tweens.KillAll(TWEEN_ID.GAMEPLAY);
        imgProcessIce.Active = false;
    }
}
