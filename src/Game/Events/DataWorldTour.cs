/// <summary>The player's world tour.</summary>
public sealed class DataWorldTour() : DataItemBase("world_tour")
{
    public int Hearts
    {
        // A save without an entry starts with full hearts.
        get => GetInt("heart", TableManager.Instance.tableGlobal.heartMax);
        set
        {
            SetInt("heart", value);
            // Both notices follow every set, even one that leaves the number unchanged.
            EventManager.Fire(new HeartChangeEvent());
            EventManager.Fire(new EventWT.HeartWTChangeEvent());
        }
    }
}
