using Lobbyhop.Host.Storage;

public static class ExtractFileUtils
{
    /// <summary>
    /// Unpacks a downloaded archive into its folder, most of it on another thread, then deletes it. Nothing in the folder
    /// changes when the archive is damaged.
    /// </summary>
    public static void ExtractFile(Component owner, ModelDownload file, Action? onComplete, Action<Exception>? onError) =>
        owner.Run(Extract(file, onComplete, onError));

    static IEnumerator<Wait> Extract(ModelDownload file, Action? onComplete, Action<Exception>? onError)
    {
        string folder = IOUtils.GetPersistentPath(file.path_save)!, archive = Path.Combine(folder, file.file_name);
        var content = Stage.Current.Content;
        var work = Stage.Current.Expect(Task.Run(() =>
        {
            string unpacked = Zip.Prepare(archive, folder);
            content.VerifyAhead(unpacked);
            return unpacked;
        }));
        yield return Wait.Until(() => work.IsCompleted);
        if (Settle(work, archive) is { } error) onError?.Invoke(error);
        else onComplete?.Invoke();
    }

    static Exception? Settle(Task<string> work, string archive)
    {
        try
        {
            Stage.Current.Content.Settle(work.GetAwaiter().GetResult());
            return null;
        }
        catch (Exception e)
        {
            Log.Error(e, archive);
            return e;
        }
        finally
        {
            Stage.Guard(archive, File.Delete);
        }
    }
}
