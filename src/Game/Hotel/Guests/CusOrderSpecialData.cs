namespace GamePlay;

/// <summary>A place where a special guest waits.</summary>
public sealed class CusOrderSpecialData
{
    public string animWaittingOrder = "";
    public bool flipX;

    /// <summary>Where the guest leaves after the last order; -1: never.</summary>
    public int finishOrderGoToId = -1;
}
