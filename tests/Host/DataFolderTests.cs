/*
 * Takes the lock on a data folder and reads the folder's Unix permissions afterwards. A folder
 * that is new or the game's own ends up closed to others; an existing one that is not, or one
 * reached through a link, keeps its mode.
 */
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>The player's data folder and the other people who use the computer.</summary>
public sealed class DataFolderTests : IDisposable
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    const UnixFileMode Open = OwnerOnly | UnixFileMode.GroupRead | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;

    readonly string home = Directory.CreateTempSubdirectory("lobbyhop").FullName;

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Theory]
    [InlineData("new", false, OwnerOnly)]
    [InlineData("old", true, OwnerOnly)]
    [InlineData("old", false, Open)]
    [InlineData("link", true, Open)]
    public void It_is_closed_to_them_unless_the_player_chose_it(string name, bool isOwn, UnixFileMode expected)
    {
        // Windows has no Unix file modes, so the cases pass there unchecked.
        if (OperatingSystem.IsWindows()) return;
        string old = Directory.CreateDirectory(Path.Combine(home, "old")).FullName;
        File.SetUnixFileMode(old, Open);
        // Leads to the open folder, whose mode must survive even with isOwn set.
        Directory.CreateSymbolicLink(Path.Combine(home, "link"), old);

        string folder = Path.Combine(home, name);
        DataFolderLock.Take(folder, isOwn)!.Dispose();
        Assert.Equal(expected, File.GetUnixFileMode(folder));
    }
}
