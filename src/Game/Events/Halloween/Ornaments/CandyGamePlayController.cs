/*
 * Shows the level's candy counter: CheckShowCandyIcon sets it up at zero, then a CandyAddEvent
 * refreshes the number and pulses the icon.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;

namespace EventHalloween;

/// <summary>Counts the candies of the running level.</summary>
public sealed class CandyGamePlayController : Component
{
    public Node root = null!, iconCandy = null!, iconDouble = null!;
    public Label txtNumCandy = null!;

    protected override void OnEnable() => this.Listen<CandyAddEvent>(OnCandyAdd);

    public void CheckShowCandyIcon()
    {
        root.Active = GamePlayManager.currentMode == LevelModeType.Normal && APIManager.NeedsCandy();
        iconDouble.Active = DataManager.Get().halloween.DoubleCandy;
        txtNumCandy.Text = "0";
    }

    void OnCandyAdd(CandyAddEvent e)
    {
        // The total is read from APIManager, not summed from the events, so this label holds no
        // count of its own.
        txtNumCandy.Text = $"{APIManager.countCandyLv}";
        iconCandy.Sequence().Append(iconCandy.ScaleTo(1.3f, .15f)).Append(iconCandy.ScaleTo(1, .2f));
    }
}
