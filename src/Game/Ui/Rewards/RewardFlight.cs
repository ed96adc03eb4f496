using Lobbyhop.Host.Drawing;

/// <summary>The way of a reward's picture to its number in the top bar.</summary>
public sealed class RewardFlight : Component
{
    public Image imgIcon = null!;
    public MoveLine moveControl = null!;

    /// <summary>A trail behind it, and what bursts where it lands.</summary>
    public Particles flareLine = null!, flareTopbar = null!;

    /// <summary>Stones have a counter of their own only under a reward box; elsewhere they go where the boosters go.</summary>
    public static RewardType OutsideBox(RewardType type) => type == RewardType.MINI_GAME_STONE ? RewardType.SuperStaff : type;

    /// <param name="sounds">Of many that fly together one sounds for all.</param>
    /// <param name="landed">The picture is gone, the burst still to be seen.</param>
    public void Start(RewardType type, bool sounds, Action? landed)
    {
        if (TopBarManager.Instance.topBarController?.CounterOf(type) is not { } counter)
        {
            landed?.Invoke();
            return;
        }
        // Over the top bar too.
        Node.Order = PopupManager.GetSortingLayer(1);
        flareLine.Play();
        if (sounds) AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
        // The world tour shows its hearts itself.
        var tour = type == RewardType.HEART_WT ? EventWT.UIWorldTour.Instance : null;
        moveControl.SetUpMove(tour?.GetHeartPos() ?? counter.IconPosition, () =>
        {
            imgIcon.Node.Active = false;
            flareLine.Stop();
            flareTopbar.Play();
            if (tour == null) counter.Pulse();
            if (sounds) AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
            landed?.Invoke();
        });
    }
}
