namespace Lobbyhop.Host.Network;

/// <summary>A download before it is whole: it grows beside its target and replaces it in one step.</summary>
sealed class PartFile(string target)
{
    public FileStream Stream { get; } = Open(target);

    static FileStream Open(string target)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        // Two downloads of one file at the same time must not write into each other.
        for (int n = 1; ; n++)
        {
            string part = $"{target}.part{n}";
            try { return new FileStream(part, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0); }
            catch (IOException) when (n < 9 && File.Exists(part)) { }
        }
    }

    /// <summary>Null when the file is in its place, else why not.</summary>
    public string? Finish()
    {
        try
        {
            File.Move(Stream.Name, target, overwrite: true);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Discard();
            return e.Message;
        }
    }

    public void Discard()
    {
        try { File.Delete(Stream.Name); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error(e, target); }
    }
}
