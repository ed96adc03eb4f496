/// <summary>The server's description of a popup.</summary>
public sealed class EventPopupData
{
    /// <summary>Where its pack comes from; the layout in it lies at EventPopups/ and the name.</summary>
    public string asset_url = "";
    public string bundle_name = "";
}
