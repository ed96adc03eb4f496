/// <summary>
/// Holds the IAPModel entries as a plain list, empty until it is filled.
/// </summary>
public sealed class TableIAP
{
    public List<IAPModel> configs = [];
}
