/// <summary>What can be bought for money.</summary>
public sealed class IAPManager : SingletonPersistent<IAPManager>
{
    /// <summary>Asks the store for its products and prices.</summary>
    public void InitProductPrice() { }
}
