/// <summary>
/// Groups asset bundle configs by use and joins the groups on request.
/// </summary>
public sealed class TableBundleUI
{
    public List<AssetBundleConfig> ui = [];
    public List<AssetBundleConfig> atlas = [];
    public List<AssetBundleConfig> audio = [];

    /// <summary>One for each hotel.</summary>
    public List<AssetBundleConfig> mapBg = [];

    /// <summary>
    /// Builds a new sequence on each call, so later additions don't show in it.
    /// </summary>
    public IEnumerable<AssetBundleConfig> GetAllConfig() => [.. ui, .. atlas, .. audio, .. mapBg];
}
