namespace GamePlay;

/// <summary>Asks the first guest in, and shows which rooms are free.</summary>
public sealed class InteractToCheckIn : DeskPoint
{
    InteractToMove? chosenAhead;

    /// <summary>
    /// A free room was tapped before the guest was asked in. The receptionist, if on her way, remembers it; else the desk
    /// says that it comes first.
    /// </summary>
    public void ChooseAhead(InteractToMove room)
    {
        if (Receptionist.IsContainPositon(positionId)) chosenAhead = room;
        else if (CustomerManager.Instance!.GetFirstCusCheckIn(nameCodeManagerCus) != null) TouchHelper.Instance?.ShowTouchId(positionId);
    }

    protected override void OnResetLevel() => chosenAhead = null;

    protected internal override void Work()
    {
        var chosen = chosenAhead;
        chosenAhead = null;
        if (CustomerManager.Instance!.GetFirstCusCheckIn(nameCodeManagerCus) is not { } guest)
        {
            Receptionist.HandleDontHaveItem();
            return;
        }
        var items = InteractItemManager.Instance!;
        bool shown = items.CheckHasRoomEnable();
        var free = items.ShowRoomStatusNew();
        guest.SetMixAnimation(CustomerController.TalkTrack, CustomerAnim.Talk, true);
        Release(Receptionist);
        if (free.Count > 0)
        {
            if (shown) TouchHelper.Instance?.ShowTouchListId(free);
            Receptionist.SetAnimTalkWithCus();
        }
        else
        {
            TouchHelper.Instance?.ShowTouchListId(items.GetListRoomDirty());
            Receptionist.bubble.ShowBubbleDontHaveRoom();
            Receptionist.HandleDontHaveItem();
        }
        FaceGuests();
        // A moment later, so that one sees what was chosen.
        if (chosen != null) Node.After(0, chosen.OnTouchButton);
    }
}
