/// <summary>
/// Holds the piggy bank's rows in a list that starts empty, not null.
/// </summary>
public sealed class TablePiggyBank
{
    public List<PiggyBankData> datas = [];
}
