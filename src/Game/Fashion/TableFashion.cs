public sealed class TableFashion
{
    public List<FashionData> list_waiter = [];
    public List<FashionData> list_receptionist = [];

    public List<int> GetListOwnedFashionWaiter() => [1];
    public List<int> GetListOwnedFashionReceptionist() => [2];
    public int GetTotalOwned() => GetListOwnedFashionWaiter().Count + GetListOwnedFashionReceptionist().Count;

    /// <summary>The picture of an outfit; for one that is not in the table, of the first there ever was.</summary>
    public string GetAvatar(int id) => list_receptionist.Concat(list_waiter).FirstOrDefault(f => f.id == id)?.img_avatar ?? "waiter_1_blue";
}
