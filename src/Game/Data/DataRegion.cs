/// <summary>A region of hotels. Region 1's purse is where hotel 1's coins used to be.</summary>
public sealed class DataRegion(int id) : DataItemBase("reg_" + id)
{
    public int Coins { get => GetInt("pc", 0); set => SetInt("pc", value); }
    public int UnLock { get => GetInt("unlock", 0); set => SetInt("unlock", value); }
}
