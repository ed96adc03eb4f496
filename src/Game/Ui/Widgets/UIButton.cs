using Lobbyhop.Host.Interface;

/// <summary>A button whose every click is heard.</summary>
public sealed class UIButton : Component
{
    public Button button => Get<Button>()!;

    /// <summary>The action comes first, then the sound.</summary>
    public void AddListener(Action? evt) => button.AddListener(() =>
    {
        evt?.Invoke();
        AudioManager.Instance.PlayButtonAudio();
    });

    public void RemoveAllListeners() => button.ClearListeners();
    public void Enable() => button.Enabled = true;
    public void Disable() => button.Enabled = false;
}
