public sealed class TableShopMiniGame
{
    /// <summary>Rubies for a gem.</summary>
    public int convert_ratio;
    public List<ShopMiniGameModel> shop_data = [];
}
