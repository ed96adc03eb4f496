public sealed class TableFashion
{
    public List<FashionData> list_waiter = [];
    public List<FashionData> list_receptionist = [];
}
