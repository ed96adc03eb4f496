/// <summary>A piggy bank; buying it leads to the next one.</summary>
public sealed class PiggyBankData
{
    public int id;

    /// <summary>Seconds that a full one waits before it is emptied.</summary>
    public int count_down;
    public int next_pack_id = -1;
    public int add_amount;
    public int add_amount_hard_lvl;
    public int unlock_amount;
    public int max_amount;
    public string product_id = "";
    public float price;
    public UnlockData unlock_at = new();
}
