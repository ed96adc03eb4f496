/// <summary>The packages of the decoration areas.</summary>
public sealed class TableBundleDecorate
{
    public List<ModelDownload> configs = [];
}
