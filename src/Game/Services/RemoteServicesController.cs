/// <summary>Fetches what can be changed without a new version of the game, and decides when the start goes on.</summary>
public sealed class RemoteServicesController : SingletonPersistent<RemoteServicesController>
{
    bool isCallDownloadData;

    protected override void OnStart() => Run(InitDownloadData(.1f));

    /// <summary>Whoever asks first starts the game.</summary>
    IEnumerator<Wait> InitDownloadData(float timeDelay)
    {
        yield return Wait.Seconds(timeDelay);
        if (isCallDownloadData) yield break;
        isCallDownloadData = true;
        DownloadData.Instance.OnCheckDownloadResource();
    }
}
