/// <summary>What the player owns apart from the hotels' coins.</summary>
public sealed class DataCurrency() : DataItemBase("cr")
{
    public int Gems { get => GetInt("pg"); set => SetInt("pg", value); }
}
