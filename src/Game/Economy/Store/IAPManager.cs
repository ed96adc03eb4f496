using Lobbyhop.Host.Device;

/// <summary>The game's only way to the store. This half registers the products and knows their prices.</summary>
public sealed partial class IAPManager : SingletonPersistent<IAPManager>, IStoreListener
{
    static readonly PerStage<Action?> priceListeners = new(static () => null);

    readonly Dictionary<string, IAPData> dictIAPDatas = [];
    readonly List<string> listProductNeedInit = [];
    bool isRefreshing;

    /// <summary>Prices have become known or have changed. <see cref="StorePrice"/> listens for the screens.</summary>
    public static event Action onIAPEvent
    {
        add => priceListeners.Value += value;
        remove => priceListeners.Value -= value;
    }

    public bool IsInited { get; private set; }

    IStore Store => Stage.Options.Store;

    /// <summary>Asks the store for the products of the table and their prices.</summary>
    public void InitProductPrice()
    {
        if (IsInited) return;
        var products = TableManager.Instance.tableIAP.configs.ConvertAll(row => new ProductDefinition(row.id, (ProductKind)row.type));
        Store.Initialize(products, this);
    }

    /// <summary>Registers a product that is not in the table, such as one of a server's offer. Does nothing if it has a price.</summary>
    /// <remarks>Before the store is ready the product is only remembered, and neither callback ever runs.</remarks>
    public void IntializeNewProduct(string productId, Action? successCallBack = null, Action<StoreFailure>? failedCallBack = null)
    {
        if (dictIAPDatas.ContainsKey(productId)) return;
        if (!IsInited)
        {
            if (!listProductNeedInit.Contains(productId)) listProductNeedInit.Add(productId);
            return;
        }
        Store.FetchProduct(new(productId), Fetched, reason => failedCallBack?.Invoke(reason));

        void Fetched()
        {
            RefreshProducts();
            successCallBack?.Invoke();
        }
    }

    public IAPData GetIAPData(string productId)
    {
        if (IsInited && dictIAPDatas.Count == 0) RefreshProducts();
        return dictIAPDatas.GetValueOrDefault(productId) ?? new();
    }

    /// <summary>The price text before a discount of so many percent, below 100.</summary>
    public static string GetIAPDataSale(IAPData product, int sale) => product.Format(product.localizedPrice * 100 / (100 - sale));

    void IStoreListener.OnInitialized()
    {
        IsInited = true;
        RefreshProducts();
        foreach (string productId in listProductNeedInit) IntializeNewProduct(productId);
        listProductNeedInit.Clear();
    }

    void IStoreListener.OnInitializeFailed(StoreFailure reason) => Log.Info("OnInitializeFailed : " + reason);

    void RefreshProducts()
    {
        // The listeners ask for prices, which would start another refresh for as long as the store sells nothing.
        if (isRefreshing) return;
        isRefreshing = true;
        dictIAPDatas.Clear();
        foreach (var product in Store.Products.Where(product => product.IsAvailable))
            dictIAPDatas[product.Id] = new(product.Id, product.Price, product.Currency);
        Stage.GuardAll(priceListeners.Value);
        isRefreshing = false;
    }
}
