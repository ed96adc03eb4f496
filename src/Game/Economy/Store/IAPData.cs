/// <summary>What the store says about a product. The texts are empty for one that it does not sell, and until it has answered.</summary>
public sealed record IAPData(string productId = "", decimal localizedPrice = 0, string isoCurrencyCode = "")
{
    /// <summary>The price as players read it.</summary>
    public string price => Format(localizedPrice);

    /// <summary>An amount in this product's currency. It has cents only if the product's own price has.</summary>
    public string Format(decimal amount)
    {
        if (isoCurrencyCode == "") return "";
        return IAPUtils.GetCurrencySymbol(isoCurrencyCode) + amount.ToString(decimal.IsInteger(localizedPrice) ? "0,0" : "#,##0.00");
    }
}
