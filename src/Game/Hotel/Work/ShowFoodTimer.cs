using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>How long work on a thing takes, and the bar that shows it.</summary>
public sealed class ShowFoodTimer : Component
{
    public TimerItem timer = null!;

    /// <summary>Seconds for things without upgrades.</summary>
    public float timeDefault;

    /// <summary>Whose upgrades make the work quicker.</summary>
    public string timeConfigItem = "";

    /// <summary>Plays when something is done at once.</summary>
    public Node? fastCookAnim;

    protected override void OnEnable()
    {
        if (fastCookAnim != null) fastCookAnim.Active = false;
    }

    public float GetTimePlay(CharType charType, bool isCleanRoom = false)
    {
        float time = BaseTime();
        time += APIManager.GetTimeReduceWorkByFashion(charType, time);
        if (GamePlayManager.boostData.superMachines) time = isCleanRoom ? time / 2 : 0;
        if (timeConfigItem != "" && TutorialController.TimeFor(timeConfigItem) is { } taught and not -1) time = Math.Min(time, taught);
        return time;
    }

    float BaseTime()
    {
        if (timeConfigItem == "") return timeDefault;
        if (UpgradeGameplayManager.GetUpgradeConfig(timeConfigItem) is { } row) return row.productionTime;
        Log.Error("get timer null at " + timeConfigItem);
        return timeDefault;
    }

    /// <param name="cancelByUsingBoostMachine">The booster for machines may finish it at once.</param>
    public void Play(float time, Action onFinish, bool cancelByUsingBoostMachine = true) =>
        timer.Doing(time, onFinish, cancelByUsingBoostMachine);
    public bool IsPlaying() => timer.Node.Active;
    public void ForceKill() => timer.Stop();

    public void PlayAnimFastCook()
    {
        if (fastCookAnim == null) return;
        fastCookAnim.Active = false;
        fastCookAnim.Active = true;
    }
}
