namespace Lobbyhop.Host.Storage;

public static class DiskErrors
{
    /// <summary>The disk is full, read-only or unreadable. A broken connection throws an IOException too, but one with a cause.</summary>
    public static bool Is(Exception e) =>
        e is UnauthorizedAccessException or (IOException { InnerException: null } and not HttpIOException);
}
