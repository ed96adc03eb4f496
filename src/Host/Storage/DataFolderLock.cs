namespace Lobbyhop.Host.Storage;

/// <summary>Keeps a second copy of the program out of a data folder, where each would overwrite the other's saves.</summary>
public sealed class DataFolderLock : IDisposable
{
    readonly FileStream? file;

    DataFolderLock(FileStream? file) => this.file = file;

    /// <summary>Null while another copy holds the lock. The system releases it when that copy ends, however it ends.</summary>
    /// <exception cref="UnreadableSaveException">The lock belongs to another user, whose copy may be running.</exception>
    public static DataFolderLock? Take(string folder)
    {
        string path = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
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

    public void Dispose() => file?.Dispose();
}
