/*
 * Writes analytics to a temporary folder and checks that the log stays bounded over many runs and
 * that a failing disk does no harm at shutdown.
 */
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class LocalAnalyticsTests
{
    [Fact]
    public void The_log_keeps_the_latest_lines_in_two_bounded_files_across_runs()
    {
        using var stage = new Stage();
        var folder = Directory.CreateTempSubdirectory("lobbyhop");
        // Twenty runs of five lines, each with over 30 bytes of text, make more than 3000 bytes.
        // Two files of about 1000 cannot hold that, so old lines have to go.
        for (int run = 0; run < 20; run++)
        {
            using var analytics = new LocalAnalytics(folder.FullName, maxFileBytes: 1000);
            for (int i = 0; i < 5; i++) analytics.Track("Tap", new Dictionary<string, object> { ["run"] = run, ["text"] = "two\nlines" });
        }
        long[] sizes = [.. folder.GetFiles().Select(file => file.Length)];
        string last = File.ReadLines(Path.Combine(folder.FullName, LocalAnalytics.FileName)).Last();
        folder.Delete(recursive: true);

        Assert.Equal(2, sizes.Length);
        // The upper bound leaves 100 bytes for a line that crosses the limit.
        Assert.All(sizes, size => Assert.InRange(size, 1, 1100));
        Assert.EndsWith("""Tap {"run":19,"text":"two\nlines"}""", last);
    }

    [Fact]
    public void A_full_disk_does_not_keep_the_game_from_ending()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var stage = new Stage();
        var folder = Directory.CreateTempSubdirectory("lobbyhop");
        // On Linux every write to /dev/full fails for lack of space. SetCrashUser may pass that
        // on, but the Dispose that follows must not throw.
        File.CreateSymbolicLink(Path.Combine(folder.FullName, LocalAnalytics.FileName), "/dev/full");
        using (var analytics = new LocalAnalytics(folder.FullName)) Assert.Throws<IOException>(() => analytics.SetCrashUser("7"));
        folder.Delete(recursive: true);
    }
}
