/*
 * Keeps the state of one flower bed, which goes from Base to Seeds to Done and back to Base.
 * SeedsAction and PumpsAction each start the timer, and only its callback changes the status and
 * then calls onFinish. They do not check the status themselves, so callers pick a bed by
 * flowerStatus first. Serving the flower resets the bed through SetFlowerToBasic.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>A flower bed with its pump: bare, sown by the receptionist, watered by the waiter, then a flower for a guest.</summary>
public sealed class FlowerGrowthItem : Component
{
    /// <summary>
    /// Playing speed for growth that takes no time, or that the booster cuts short.
    /// </summary>
    const float Hurry = 10;

    public Person pumps = null!, flower = null!;
    public string pumpsIdleAnim = "", pumpsActiveAnim = "";

    // The upgrade level is added to the last two.
    public string flowerAnimIdle = "";
    public string flowerSeedsAnim = "";
    public string flowerDoneAnim = "";
    public float timeSeeds = 1;
    public ShowFoodTimer timer = null!;
    public ResourceFile resourceFile = null!;

    public FlowerStatus flowerStatus { get; private set; }

    int Level => UpgradeGameplayManager.GetLevelUpgradeByConfigName(resourceFile.upgradeByConfigName);
    static bool IsInstant => GamePlayManager.boostData.superMachines;

    protected override void OnEnable()
    {
        timer ??= Get<ShowFoodTimer>()!;
        resourceFile ??= Get<ResourceFile>()!;
        this.Listen(GamePlayManager.onGamePause, OnPauseGame);
        this.Listen(GamePlayManager.onUnPause, OnUnPause);
        flower.Paused = pumps.Paused = false;
        // Enabling starts the bed bare again, whatever its status was.
        SetFlowerToBasic();
    }

    public int GetPosId() => resourceFile.positionId;

    public void SetFlowerToBasic()
    {
        flowerStatus = FlowerStatus.Base;
        Show(flowerAnimIdle);
        pumps.Play(pumpsIdleAnim, loop: false);
    }

    public void SeedsAction(Action onFinish)
    {
        if (IsInstant) timer.PlayAnimFastCook();
        ReceptionistController.Instance!.DoingInTime();
        timer.Play(IsInstant ? 0 : timeSeeds, () =>
        {
            // Set before onFinish, which may look for the next bed by status at once.
            flowerStatus = FlowerStatus.Seeds;
            Show(flowerSeedsAnim + Level);
            onFinish();
        });
    }

    public void PumpsAction(Action onFinish)
    {
        float time = timer.GetTimePlay(CharType.MainChar);
        if (IsInstant) timer.PlayAnimFastCook();
        PlayerController.Instance!.DoingInTime(time);
        pumps.Play(pumpsActiveAnim, loop: true);
        string growing = flowerDoneAnim + Level;
        // Fits the animation to the work: one of 3 seconds with a time of 1.5 plays at speed 2. A
        // time of 0 would mean dividing by zero, so Hurry is used.
        Show(growing, time > 0 ? flower.LengthOf(growing) / time : Hurry);
        timer.Play(time, () =>
        {
            flowerStatus = FlowerStatus.Done;
            pumps.Play(pumpsIdleAnim, loop: false);
            onFinish();
        });
    }

    void Show(string animation, float speed = 1)
    {
        flower.Play(animation, loop: false);
        flower.TimeScale = speed;
    }

    void OnPauseGame() => flower.Paused = pumps.Paused = true;

    /// <summary>The booster for machines may have ended the work in the break.</summary>
    void OnUnPause()
    {
        flower.Paused = pumps.Paused = false;
        // The speed was worked out from the full time when growth began, so it is raised here.
        if (IsInstant) flower.TimeScale = Hurry;
    }
}
