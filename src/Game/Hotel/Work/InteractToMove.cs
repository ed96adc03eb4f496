/*
 * Keeps a room's status and look in step through a stay. A tap runs through the rules in data, and
 * TakeIn gives the room to a waiting guest whom a rule accepts. SetRoomToDirty and Clean then
 * change the status through Become, and Clean makes the room free for the next guest. The rooms'
 * free or full marks share the animation with the normal look, so changes must respect them.
 */
namespace GamePlay;

/// <summary>A room. A tap gives it to the guest who waits at the desk.</summary>
public sealed class InteractToMove : InteractItemBase
{
    public List<InteractToMoveItemInfor> data = [];
    public ResourceFile? resourceFile;
    public CollectionItem? collectionItem;
    public RoomEffecter? roomEffecter;
    public RoomDoor? door;

    /// <summary>A bag that the guest wants brought.</summary>
    public BagOrderItem? bagOrder;

    protected override void OnEnable()
    {
        resourceFile ??= Get<ResourceFile>();
        collectionItem ??= Get<CollectionItem>();
        roomEffecter ??= Get<RoomEffecter>();
        SetUpWhenStart();
        base.OnEnable();
    }

    /// <summary>
    /// Back to an empty room, whatever went before: free, idle and with its door shut. This also
    /// happens each time the node is enabled.
    /// </summary>
    public void SetUpWhenStart()
    {
        status = ItemStatus.Free;
        SetUIRoomFree();
        ShutDoor();
    }

    public override void OnTouchButton()
    {
        // The rules are tried in order and the loop goes on after a match, so a later rule is
        // tested against the status that an earlier one has just set.
        foreach (var rule in data)
        {
            if (rule.target != TargetItem.Customer || status != rule.ownerStatus) continue;
            // An empty ownerAnimation accepts any look of the room.
            if (rule.ownerAnimation != "" && rule.ownerAnimation != GetCurrentAnim()) continue;
            if (CustomerManager.Instance!.GetFirstCusOrderWithStatus(rule.nameCodeManager, rule.targetStatus) is not { } guest) continue;
            touchArea?.Answer();
            TakeIn(guest, rule);
        }
    }

    void TakeIn(CustomerController guest, InteractToMoveItemInfor rule)
    {
        // The marks go before the checked-in look is set, as the guest has now chosen.
        if (rule.hideRoomStatus) InteractItemManager.Instance!.HideRoomStatus();
        if (rule.changeOwnerStatusAfterMove != ItemStatus.None) status = rule.changeOwnerStatusWhenMove;
        SetUIRoomCheckedIn();
        door?.SetOpen(true);
        guest.SetRoomInfor(new()
        {
            roomName = Node.Name,
            nameCodeOrder = GamePlayConfig.Instance!.GetRoomNameCodeOrder(Node.Name),
            roomPositionId = GetPosId(),
        }, ignoreAddKey: false);
        guest.SetStatusServeDone(isShowHappy: false);
        guest.SetMixAnimation(CustomerController.FaceTrack, CustomerAnim.FaceSmile, false);
        ReceptionistController.Instance!.FinishTalkWithCus();
    }

    /// <summary>
    /// Without a resource file the room has no position, told by -1.
    /// </summary>
    public int GetPosId() => resourceFile?.positionId ?? -1;
    public string GetCurrentAnim() => collectionItem?.currentAnim ?? "";

    /// <summary>The room shows whether it is free.</summary>
    public void ShowStatusRoom() => collectionItem?.ShowStatus(status == ItemStatus.Free ? RoomAnim.Enable : RoomAnim.Full);
    /// <summary>
    /// Judged by the animation alone: Enable marks a free room, Full any other.
    /// </summary>
    public bool CheckRoomIsSelected() => GetCurrentAnim() is RoomAnim.Enable or RoomAnim.Full;

    /// <summary>The room below stays as it is: its door is still open while a served guest cheers.</summary>
    public void HideStatusRoom()
    {
        // Both are hidden, because the status may have changed since the mark was set.
        collectionItem?.HideStatus(RoomAnim.Enable);
        collectionItem?.HideStatus(RoomAnim.Full);
    }

    public void RunAnim(string anim) => collectionItem?.SetAnim(anim);
    public void SetUIRoomCheckedIn() => RunAnim(RoomAnim.CheckedIn);
    public void SetUIRoomFree() => RunAnim(RoomAnim.Idle);
    public void ShutDoor() => door?.SetOpen(false);

    public void SetRoomToDirty() => Become(ItemStatus.Dirty, RoomAnim.Dirty);

    /// <summary>While a guest is shown which rooms are free, this one goes on telling it.</summary>
    void Become(ItemStatus next, string anim)
    {
        // Read before RunAnim, which may overwrite the very animation that the question depends
        // on. If a dirty room is cleaned while the marks are showing, it goes from Full to Enable
        // instead of looking merely idle.
        bool marked = InteractItemManager.Instance?.CheckHasRoomEnable() == true;
        status = next;
        RunAnim(anim);
        if (marked) ShowStatusRoom();
    }

    /// <summary>Ready for the next guest.</summary>
    public void Clean()
    {
        // The status changes first, then the effect, the counters and the sound follow. Nothing
        // here checks that the room was dirty, so each call counts as one cleaning.
        Become(ItemStatus.Free, RoomAnim.Idle);
        roomEffecter?.PlayFx(RoomEffecter.CleanRoom);
        AchievementManager.CountCleanRoom();
        ChapterManager.CountGpCleanRoom(GamePlayManager.currentHotel);
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
    }

    public void SetAnimSleep() => roomEffecter?.PlayFx(RoomEffecter.Sleep);
    public void HideAnimSleep() => roomEffecter?.HideFx(RoomEffecter.Sleep);
    public void ShowBagItem(string bagName) => bagOrder?.SetStatusOrder(bagName);
}
