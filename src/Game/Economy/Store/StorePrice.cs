using Lobbyhop.Host.Drawing;

/// <summary>Keeps the label on its node at the store's price of a product, which may arrive after the screen has opened.</summary>
public sealed class StorePrice : Component
{
    /// <summary>The line through an old price; hidden while there is no price.</summary>
    public Node? imgLine;

    string productId = "";
    Func<IAPData, string> write = static product => product.price;

    public void Show(string productId) => Show(productId, static product => product.price);
    public void ShowBeforeSale(string productId, int sale) => Show(productId, product => IAPManager.GetIAPDataSale(product, sale));

    public void Show(string productId, Func<IAPData, string> write)
    {
        this.productId = productId;
        this.write = write;
        Refresh();
    }

    protected override void OnEnable()
    {
        IAPManager.onIAPEvent += Refresh;
        Refresh();
    }

    protected override void OnDisable() => IAPManager.onIAPEvent -= Refresh;

    void Refresh()
    {
        if (productId == "") return;
        string text = write(IAPManager.Instance.GetIAPData(productId));
        Get<Label>()!.Text = text;
        imgLine?.Active = text != "";
    }
}
