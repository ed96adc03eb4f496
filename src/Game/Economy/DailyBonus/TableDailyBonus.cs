/// <summary>
/// Lists the daily bonus days, whose order also picks each card's entrance delay.
/// </summary>
public sealed class TableDailyBonus
{
    public List<DailyBonusData> configs = [];
}
