/*
 * Sets up one row of the track from its zero-based index, then lets the screen drive it. InitData
 * fills both tickets and wires the buttons to the screen. Later the screen calls the row only to
 * place the travelling marker and to play the unlocking of the pass.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>One slot of the track: its stop on the route between the free and the VIP reward.</summary>
public sealed class RewardItemInfor : Component
{
    public RewardTicket free = null!, vip = null!;
    public Node stopPassed = null!, stopCurrent = null!, stopLocked = null!, route = null!, marker = null!;
    public List<Label> txtLevels = [];
    public Button btnLevel = null!;
    public Node passLock = null!, lockBow = null!;

    public void InitData(int index, UIWorldTour screen)
    {
        // With a current level of 3, index 1 is slot 2 and passed, index 2 is slot 3 and current,
        // and index 3 is locked.
        int slot = index + 1, current = EventManagers.GetCurrentLevel();
        foreach (var label in txtLevels) label.Text = $"{slot}";
        stopPassed.Active = slot < current;
        stopCurrent.Active = slot == current;
        stopLocked.Active = slot > current;
        // The last slot has no route onwards: of 6 slots, slot 6 fails 6 < 6.
        route.Active = slot < EventManagers.listLevel.Count;
        SetActiveFly(slot == current);
        passLock.Active = !EventManagers.IsVipUser();
        btnLevel.AddListener(screen.OnClickBtnPlay);
        foreach (var ticket in new[] { free, vip })
        {
            ticket.Show(index);
            ticket.btnClaim.AddListener(() => screen.Claim(index, ticket));
        }
    }

    public Vector2 GetFlyPos() => marker.WorldPosition;
    public void SetActiveFly(bool shown) => marker.Active = shown;

    public void UnlockVip() => Node.Sequence()
        .Append(lockBow.MoveAtTo(lockBow.At + new Vector2(0, 6), .25f)).Join(lockBow.TurnTo(35, .25f))
        .Append(passLock.ScaleTo(1.3f, .3f)).Join(passLock.FadeTo(0, .3f))
        .Then(() => passLock.Active = false);
}
