/*
 * Checks that cached files can be read back, stay inside their folder and are cleared by age,
 * using a temporary folder that is deleted after each test.
 */
using System.Text;

namespace Lobbyhop.Tests;

public sealed class CacheFileTests : IDisposable
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory("cache");
    readonly Stage stage;
    int daysAhead;

    /// <summary>
    /// The lambda reads daysAhead at each call, so raising it later makes a file that was just
    /// written look old.
    /// </summary>
    public CacheFileTests() => stage = new(new StageOptions { DeviceTime = () => DateTime.Now.AddDays(daysAhead) });

    string Folder => Path.Combine(root.FullName, "icons");

    public void Dispose()
    {
        stage.Dispose();
        root.Delete(recursive: true);
    }

    [Fact]
    public void A_cached_picture_is_read_back_and_stays_in_its_folder()
    {
        byte[] picture = Encoding.UTF8.GetBytes(Canvas.Svg(30, 20, "<rect width='30' height='20'/>"));
        IOUtils.SaveCache(Folder, "icon", picture);
        Assert.Equal(new(30, 20), IOUtils.LoadSpriteFromCache(Path.Combine(Folder, "icon"))!.Size);
        Assert.Null(IOUtils.LoadSpriteFromCache(Path.Combine(Folder, "missing")));
        // A name that leads out of the folder is refused with an exception.
        Assert.Throws<ArgumentException>(() => IOUtils.SaveCache(Folder, "../outside", picture));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(5, false)]
    public void Files_are_kept_for_four_days(int age, bool kept)
    {
        // The folder does not exist yet, and clearing it must not fail.
        IOUtils.ClearCacheFiles(Folder);
        IOUtils.SaveCache(Folder, "icon", [1]);
        daysAhead = age;
        IOUtils.ClearCacheFiles(Folder);
        Assert.Equal(kept, File.Exists(Path.Combine(Folder, "icon")));
    }
}
