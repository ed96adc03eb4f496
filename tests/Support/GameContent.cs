/*
 * Finds the content folder by climbing from the test program's directory to the nearest one that
 * holds Lobbyhop.slnx.
 */
namespace Lobbyhop.Tests;

/// <summary>The content that the game ships with.</summary>
static class GameContent
{
    public static string Folder { get; } = Find();

    static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Lobbyhop.slnx"))) folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content");
    }
}
