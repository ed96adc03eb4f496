/// <summary>Saved state of one hotel item. The members are named as stored.</summary>
public sealed class UpgradeModel
{
    public int id;

    /// <summary>Raised at the purchase, before the delivery ends.</summary>
    public int level = 1;

    /// <summary>When the delivery ends, in the device's time; empty before the first purchase.</summary>
    public string? time_dv;

    /// <summary>1: the delivery was claimed.</summary>
    public int claim_dv;

    /// <summary>Videos watched to speed up the delivery.</summary>
    public int w_ad;
}
