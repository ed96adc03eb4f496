namespace GamePlay;

/// <summary>Guests who arrive in a vehicle, which the waiter then parks.</summary>
public sealed class MoverStartUpData
{
    public string animMainChar = "";
    public string animCus = "";
    public float speedMainChar;
    public float speedCus;
    public float mainCharDelayTimeToDrive;
    public int carStorageId;
    public int mainCharGoToIdWhenFinish;
    public bool flipXWhenMoveOut;
}
