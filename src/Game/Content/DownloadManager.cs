using Lobbyhop.Host.Network;

/// <summary>Fetches single files into the data folder. They have no versions, and are small enough to be read whole.</summary>
public static class DownloadManager
{
    /// <summary>Progress counts to 100. A file there is replaced only by a complete one.</summary>
    public static void Download(string url, string savePath, string fileName, Action<float>? onProgress, Action? onDone, Action? onError)
    {
        if (!InternetManager.HasInternet() || IOUtils.GetPersistentPath(savePath + "/" + fileName) is not { } path)
        {
            Stage.Current.Mailbox.Post(() => onError?.Invoke());
            return;
        }
        Stage.Current.Http.Download(url, path, reply => (reply.IsSuccess ? onDone : onError)?.Invoke(),
            done => onProgress?.Invoke(done * 100), largest: Http.LargestBody);
    }
}
