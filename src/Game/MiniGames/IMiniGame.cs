/// <summary>A game that can be promoted, and that pauses when the window is left.</summary>
public interface IMiniGame
{
    /// <summary>Hides what a single free level has no use for.</summary>
    void HideUiPromote();

    void OnPauseByDevice();
}
