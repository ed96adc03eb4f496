namespace GamePlay;

// Into the room, out of it, and out of the hotel.
public sealed partial class CustomerController
{
    InteractToMove? roomUI;

    InteractToMove? Room => roomUI ??= IsReceiveRoom()
        ? InteractItemManager.Instance!.GetItemWithPosIdAndNameCode(roomInfor.roomName, roomInfor.roomPositionId)
        : null;

    /// <summary>The guest is in the room. A bag that has not come yet is waited for.</summary>
    public void SetStatusFirstGoRoom()
    {
        isInRoom = true;
        if (hasOrderBag)
        {
            if (Room?.bagOrder is { } order && order.HasOrder())
            {
                status = CharacterStatus.InRoom;
                return;
            }
            Room?.bagOrder?.HideOrder();
            hasOrderBag = false;
            HideCus();
        }
        Room?.ShutDoor();
        bool sleeps = cusJustSleep;
        if (sleeps) Room?.SetAnimSleep();
        Later(sleeps ? APIManager.GetTimeSleep() : APIManager.GetTimeDelayCallNextOrder(), () =>
        {
            if (sleeps) Room?.HideAnimSleep();
            GetActionByOrder();
        });
    }

    void LeaveRoom()
    {
        if (!isInRoom) return;
        Guests.RemoveCustomerFromDicOrder(currentDic, this);
        Room?.SetRoomToDirty();
        ShowCus();
        isInRoom = false;
    }

    void SetStatusRoomToOrder()
    {
        Room?.ChangeStatus(ItemStatus.Order);
        Room?.SetUIRoomFree();
    }

    void SetStatusRoomToDoneServe() => Room?.ChangeStatus(ItemStatus.CheckIn);
    void SetUIRoomToDoneServe() => Room?.SetUIRoomCheckedIn();

    /// <summary>Leaves the hotel. Whoever was in a room is seen again and leaves it dirty.</summary>
    public void GoOut()
    {
        LeaveRoom();
        RemoveCusFromDic();
        int exit = IsSpecialCus() ? specialData?.finishOrderGoToId ?? -1
            : (missOrder ? currentFoodInfor?.missOrderGoToId : currentFoodInfor?.doneOrderGoToId) ?? -1;
        if (exit == -1)
        {
            // A fault of the hotel's data must not keep the level waiting for this guest.
            Log.Error("Err: Go Out id == -1 cusname " + Node.Name);
            DestroyCus(forceDestroy: false);
            return;
        }
        CallCusGoOut();
        MoveCharacter(exit, () => DestroyCus(forceDestroy: false));
    }

    /// <summary>Counts the departure, once, of those whose coming was counted.</summary>
    void CallCusGoOut()
    {
        if (isCallCusGoOut) return;
        isCallCusGoOut = true;
        if (!IsSpecialCus() || Hotel.CountsSpecialCus) Level.HandleCusGoOut();
    }
}
