/*
 * Works through one queue of files on a node that lives only as long as the run. Next starts the
 * file at the head; the reply leads to HandleDownloadFinish, which goes on with the next, or to
 * HandleDownloadError, which offers another try or ends the run. FinishDownload destroys the node
 * and calls one of the two final callbacks.
 */
using Lobbyhop.Host.Network;
using Lobbyhop.Host.Storage;

/// <summary>
/// Fetches a list of files, one after the other, unpacks archives and remembers each file's version when it is in its place.
/// On the start screen a file that the game cannot do without is asked for until it is there.
/// </summary>
public sealed class DownloadTrigger : Component
{
    Queue<ModelDownload> listFileDown = [];
    int totalFileDown;
    Action? onDownloadFinish, onDownloadError;
    Action<float>? onProgress;
    HttpCall? myRequest;

    int NumFileDownloaded => totalFileDown - listFileDown.Count;

    public void Begin(IEnumerable<ModelDownload> files, Action? onFinish, Action<float>? onProgress, Action? onError)
    {
        listFileDown = new(files);
        totalFileDown = listFileDown.Count;
        (onDownloadFinish, this.onProgress, onDownloadError) = (onFinish, onProgress, onError);
        Next();
    }

    void Next()
    {
        // The file is only peeked at and leaves the queue once it is in place, so
        // NumFileDownloaded leaves it out until then. An empty list ends at once as a success.
        if (listFileDown.TryPeek(out var file)) OnDownloadFile(file);
        else FinishDownload(onDownloadFinish);
    }

    void OnDownloadFile(ModelDownload file)
    {
        DownloadData.Instance.DiskRefused = false;
        if (!GameUtils.HasInternet() || IOUtils.GetPersistentPath($"{file.path_save}/{file.file_name}") is not { } target)
        {
            HandleDownloadError(file);
            return;
        }
        myRequest = Stage.Http.Download(file.path_download, target, reply =>
        {
            if (!reply.IsSuccess) HandleDownloadError(file, reply.DiskRefused);
            else if (file.is_zip == 0) HandleDownloadFinish(file);
            else ExtractFileUtils.ExtractFile(this, file, () => HandleDownloadFinish(file),
                e => HandleDownloadError(file, DiskErrors.Is(e)));
        }, progress => OnProgress(file, progress));
    }

    void OnProgress(ModelDownload file, float progress)
    {
        // With 4 files, 1 done and the second half fetched, this is (1 + 0.5) / 4 = 0.375.
        onProgress?.Invoke((NumFileDownloaded + progress) / totalFileDown);
        EventManager.Fire(new FileDownloadingEvent(file.file_key, progress));
    }

    void HandleDownloadFinish(ModelDownload file)
    {
        EventManager.Fire(new FileDownloadFinishEvent(file.file_key));
        // Stored file by file, so a run that fails later keeps what it has finished.
        DownloadDefine.SetKeyDownload(file);
        listFileDown.Dequeue();
        Next();
    }

    void HandleDownloadError(ModelDownload file, bool diskRefused = false)
    {
        DownloadData.Instance.DiskRefused = diskRefused;
        EventManager.Fire(new FileDownloadErrorEvent(file.file_key));
        // Stored version 5 with 7 required asks the player; a file never fetched, stored as 0,
        // ends the run.
        if (DownloadDefine.CheckFileIsForce(file) && DownloadDataScene.Instance is { } start)
            start.uiForceDownLoad.Show(() => OnDownloadFile(file), () => FinishDownload(onDownloadError));
        else FinishDownload(onDownloadError);
    }

    void FinishDownload(Action? next)
    {
        Node.Destroy();
        next?.Invoke();
    }

    /// <summary>
    /// No request exists if the list was empty or the first file failed before its download began.
    /// </summary>
    protected override void OnDestroy() => myRequest?.Dispose();
}
