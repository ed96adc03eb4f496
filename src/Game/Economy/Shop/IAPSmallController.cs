/// <summary>Offers two packs to those who lack a few gems, and the way to the shop.</summary>
public sealed class IAPSmallController : UIPopup
{
    /// <summary>The template of the three cells.</summary>
    public IAPSmallItem iapItem = null!;
    public Node touchBlock = null!;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    public void Init(int gemNeed)
    {
        var (first, second) = TableManager.Instance.tableIAPSmall.ChoosePacks(TableManager.Instance.tableIAPItem.configs, gemNeed);
        AddCell().Init(first);
        AddCell().Init(second);
        AddCell().ShowViewMore(() =>
        {
            OnClickBtnClose();
            UIUtils.OpenShop(hideShowMoreBtn: true);
        });
    }

    IAPSmallItem AddCell()
    {
        var cell = iapItem.Node.Copy();
        cell.Active = true;
        return cell.Get<IAPSmallItem>()!;
    }
}
