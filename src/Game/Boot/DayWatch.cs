/// <summary>Tells open screens that a new day has begun, also when the machine has slept over midnight.</summary>
sealed class DayWatch : Component
{
    DateTime day;

    protected override void OnCreate() => day = Stage.Clock.DeviceNow.Date;

    protected override void OnFrame(float seconds)
    {
        var today = Stage.Clock.DeviceNow.Date;
        if (today == day) return;
        day = today;
        EventManager.Fire(new NewDayEvent());
    }
}
