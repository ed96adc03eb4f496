/// <summary>The lucky wheel.</summary>
public sealed class TableSpinWheel
{
    /// <summary>For the first, second ... spin of a day.</summary>
    public List<int> price = [];
    public int priceUp = 100;
    public UnlockData unlockData = new();
    public List<ModelSpinWheel> spinData = [];
}
