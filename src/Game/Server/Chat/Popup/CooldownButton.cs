using Lobbyhop.Host.Interface;

/// <summary>A button that turns grey and counts down while it may not be used.</summary>
public sealed class CooldownButton : Component
{
    /// <summary>Its two faces.</summary>
    public Node ready = null!;
    public Countdown waiting = null!;

    public void AddListener(Action action) => Get<Button>()!.AddListener(action);

    public void WaitUntil(DateTime serverTime)
    {
        ShowReady(false);
        waiting.Show(() => (int)(serverTime - TimeUtils.GetStableServerTime()).TotalSeconds, () => ShowReady(true));
    }

    void ShowReady(bool isReady)
    {
        Get<Button>()!.Interactable = isReady;
        ready.Active = isReady;
        waiting.Node.Active = !isReady;
    }
}
