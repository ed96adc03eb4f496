namespace Lobbyhop.Host.Storage;

/// <summary>Keeps a second copy of the program out of a data folder, where each would overwrite the other's saves.</summary>
public sealed class DataFolderLock : IDisposable
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    readonly FileStream? file;

    DataFolderLock(FileStream? file) => this.file = file;

    /// <summary>Null while another copy holds the lock. The system releases it when that copy ends, however it ends.</summary>
    /// <param name="isOwn">Whether the folder is the game's own. One that the player chose may be shared, and stays open to others.</param>
    /// <exception cref="UnreadableSaveException">The lock belongs to another user, whose copy may be running.</exception>
    public static DataFolderLock? Take(string folder, bool isOwn = false)
    {
        string path = Path.Combine(folder, "lock");
        try
        {
            bool isNew = !Directory.Exists(folder);
            Directory.CreateDirectory(folder);
            if (isNew || (isOwn && new DirectoryInfo(folder).LinkTarget == null)) CloseToOthers(folder);
            return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (UnauthorizedAccessException e) when (Path.Exists(path))
        {
            throw new UnreadableSaveException(path, e);
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            // Nothing can be written there, so nothing can be overwritten.
            return new(null);
        }
    }

    /// <summary>
    /// The id in it logs in to the player's account. The files keep their modes: one that a start with sudo has written must stay
    /// readable for the player. On Windows, a user's application data are closed already.
    /// </summary>
    static void CloseToOthers(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        try
        {
            File.SetUnixFileMode(folder, File.GetUnixFileMode(folder) & OwnerOnly);
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            Log.Info($"Other users can read {folder}: {e.Message}");
        }
    }

    public void Dispose() => file?.Dispose();
}
