/// <summary>The packages of the hotels.</summary>
public sealed class TableBundleGamePlay
{
    public List<ModelDownload> configs = [];
}
