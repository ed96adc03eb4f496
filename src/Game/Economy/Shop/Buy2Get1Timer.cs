/*
 * Draws the remaining time once at creation and again at each onBuy2Get1Update, until it is
 * destroyed.
 */
using Lobbyhop.Host.Drawing;

/// <summary>Shows how long the buy-2-get-1 sale still runs; hidden without one.</summary>
public sealed class Buy2Get1Timer : Component
{
    public Label txtTime = null!;

    protected override void OnCreate()
    {
        // Subscribed at creation and not while enabled, because the handler itself switches the
        // node off at zero and must be able to switch it on again.
        EventDispatcher.onBuy2Get1Update += UpdateBuy2Get1Ui;
        WhenDestroyed(() => EventDispatcher.onBuy2Get1Update -= UpdateBuy2Get1Ui);
        UpdateBuy2Get1Ui(EventPopupManager.Instance.GetTimeEventBuy2Get1Remaining());
    }

    void UpdateBuy2Get1Ui(int timeRemaining)
    {
        Node.Active = timeRemaining > 0;
        txtTime.Text = GameUtils.GetTimeStringFormat(timeRemaining);
    }
}
