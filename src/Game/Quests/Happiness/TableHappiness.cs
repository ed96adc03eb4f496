public sealed class TableHappiness
{
    public HappinessConfig configs = new();
}
