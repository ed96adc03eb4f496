namespace Decorate;

/// <summary>What the rest of the game asks of the decorated rooms.</summary>
public sealed class DecorateManager : SingletonOnce<DecorateManager>
{
    static readonly PerStage<(bool AddCard, bool Full)> cached = new(static () => (false, !Stage.Current.Layouts.Has("Scenes/" + SCENE_NAME.Decorate)));

    /// <summary>A won level gave cards that the map has not yet shown.</summary>
    public static ref bool cacheAddCard => ref cached.Value.AddCard;

    /// <summary>There is nothing to decorate, or nothing any more.</summary>
    public static ref bool cacheDecorateFull => ref cached.Value.Full;

    /// <summary>Brings packages that are here up to date, without a word.</summary>
    public static void CheckHasBundleAutoUpdate()
    {
        var old = TableManager.Instance.tableBundleDeco.configs.FindAll(r => DownloadDefine.IsOutdated(r, r.version));
        if (old.Count > 0) DownloadData.Instance.DownloadFiles(old);
    }
}
