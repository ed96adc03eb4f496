/*
 * Shows one of three heart states and keeps its countdown running. UpdateUi and the heart events
 * start the loop when HeartsChange holds; UpdateHeartUi ends it once the hearts are full, and
 * OnDisable ends it too. A heartLoop that is not null marks a running loop and keeps a second one
 * from starting.
 */
using Lobbyhop.Host.Drawing;

/// <summary>The hearts are full, coming back, or without limit for a time.</summary>
public sealed partial class TopBarController
{
    public Node heartRoot = null!, heartFull = null!, heartUnlimit = null!, heartCountDown = null!;
    public Label txtHeart = null!, txtHeart2 = null!, txtHeartUnlimit = null!, txtHeartCountDown = null!;

    Routine? heartLoop;

    /// <summary>There is a countdown to show.</summary>
    static bool HeartsChange => !HeartManager.IsFull() || HeartManager.IsUnLimit();

    public void UpdateHeartUi()
    {
        // Unlimited goes before full, so exactly one of the three nodes is active.
        bool unlimited = HeartManager.IsUnLimit(), full = !unlimited && HeartManager.IsFull();
        (heartUnlimit.Active, heartFull.Active, heartCountDown.Active) = (unlimited, full, !unlimited && !full);
        if (unlimited)
        {
            txtHeartUnlimit.Text = GameUtils.GetTimeStringFormat(HeartManager.GetUnlimitTime());
            return;
        }
        txtHeart.Text = txtHeart2.Text = HeartManager.GetHeart().ToString();
        if (full) StopHeartLoop();
        else txtHeartCountDown.Text = GameUtils.GetTimeString("%mm:%ss", HeartManager.GetTimeRecoverTimeLeft());
    }

    /// <summary>Every second in real time, until the hearts are full.</summary>
    public void UpdateHeartUiLoop()
    {
        // A hidden bar starts no loop; OnEnable tries again through UpdateUi.
        if (heartLoop == null && Node.ActiveInTree) heartLoop = this.InvokeRepeatingSafe(UpdateHeartUi, 0, 1);
    }

    void StopHeartLoop()
    {
        heartLoop?.End();
        heartLoop = null;
    }

    void RefreshHearts()
    {
        // A running loop picks up the change at its next tick, within a second.
        if (heartLoop != null) return;
        if (HeartsChange) UpdateHeartUiLoop();
        else UpdateHeartUi();
    }
}
