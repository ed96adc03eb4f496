/*
 * Shows the time left on a map button and opens its popup again on a click. Init wires the click,
 * the purchase event and a timer that runs each second, so it must be called once for each button.
 * The button is hidden when the countdown ends and destroyed when its popup's offer is bought.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The way from the map back to a server popup. Its layout comes from a downloaded pack.</summary>
public sealed class EventPopupMapButton : Component
{
    EventPopupData data = null!;

    public Label? txtTimer;

    public void Init(EventPopupData data)
    {
        this.data = data;
        Get<Button>()!.AddListener(OnClickButton);
        this.Listen<EventPopupBuyEvent>(OnBuy);
        // Without a date the remaining time is -1, and the timer would hide the button at once.
        if (string.IsNullOrEmpty(data.GetParams()?.count_down)) return;
        this.InvokeRepeatingSafe(UpdateTimerText, 1, 1);
        // The repeating call first runs after a second, so the text is set now.
        UpdateTimerText();
    }

    void UpdateTimerText()
    {
        double left = data.GetTimeCountDownRemaining();
        txtTimer?.Text = GameUtils.GetTimeStringByTimeSpan(TimeSpan.FromSeconds(left));
        Node.Active = left > 0;
    }

    void OnClickButton()
    {
        if (!UIUtils.RequireInternet() || !EventPopupManager.Open(data)) return;
        GameAnalytics.TrackEvent("evt_popup_show", new() { ["event_id"] = data.id });
    }

    void OnBuy(EventPopupBuyEvent bought)
    {
        if (bought.id == data.id) Node.Destroy();
    }
}
