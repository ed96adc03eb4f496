/// <summary>The cells of one tab. They appear one after the other, and leave in the same order.</summary>
public abstract class ShopList : Component
{
    public float timeDelayShowBundleItem = .08f;

    protected readonly List<BundleBase> cells = [];

    public float HideSeconds => timeDelayShowBundleItem * cells.Count(static cell => cell.Node.Active);

    protected T AddCell<T>(T template) where T : BundleBase
    {
        var copy = template.Node.Copy();
        copy.Active = true;
        var cell = copy.Get<T>()!;
        cells.Add(cell);
        return cell;
    }

    protected void ShowAll()
    {
        foreach (var (index, cell) in cells.Where(static cell => cell.Node.Active).Index())
        {
            cell.timeDelayShow = timeDelayShowBundleItem * index;
            cell.PlayShowAnim();
        }
    }

    public void HideAll()
    {
        foreach (var cell in cells) cell.PlayHideAnim();
    }
}
