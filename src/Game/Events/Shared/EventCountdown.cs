public static class EventCountdown
{
    /// <summary>Counts down to the end of an event, and then says that it is finished.</summary>
    public static void ShowEvent(this Countdown timer, Func<int> secondsLeft, Action onOver) => timer.Show(secondsLeft, () =>
    {
        timer.txtTime!.SetTextI18n("txt_finish");
        onOver();
    });
}
