using GamePlay;

public sealed class TableFashion
{
    public List<FashionData> list_waiter = [];
    public List<FashionData> list_receptionist = [];

    public IEnumerable<FashionData> GetAll() => list_receptionist.Concat(list_waiter);
    public FashionData? Find(int id) => GetAll().FirstOrDefault(f => f.id == id);
    public List<FashionData> GetList(CharType who) => who == CharType.MainChar ? list_waiter : list_receptionist;

    public List<int> GetListOwnedFashionWaiter() => OwnedIds(list_waiter);
    public List<int> GetListOwnedFashionReceptionist() => OwnedIds(list_receptionist);
    public int GetTotalOwned() => OwnedIds(GetAll()).Count;

    /// <summary>The picture of an outfit; for one that is not in the table, of the first there ever was.</summary>
    public string GetAvatar(int id) => Find(id)?.img_avatar ?? "waiter_1_blue";

    static List<int> OwnedIds(IEnumerable<FashionData> rows) =>
        [.. rows.Where(static f => f.CheckIsOwnThisFashion()).Select(static f => f.id)];
}
