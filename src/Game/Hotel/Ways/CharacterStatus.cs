namespace GamePlay;

/// <summary>What a person is busy with. Hotels hold the numbers.</summary>
public enum CharacterStatus
{
    CheckIn = 0,
    MissOrder = 1,
    CheckOut = 2,
    Working = 3,
    OrderDone = 4,
    InRoom = 5,
    Free = 6,
    DoneServeAll = 7,
    None = 8,
    Order = 9,
    Waitting = 10,
    Drive = 11,
    StorageBag = 12,
}
