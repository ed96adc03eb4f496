/// <summary>
/// Lists the packs in the order in which TulipPackManager offers them.
/// </summary>
public sealed class TableTulipPack
{
    public List<TulipPackData> configs = [];
}
