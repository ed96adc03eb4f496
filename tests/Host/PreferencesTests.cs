/*
 * Checks that saved preferences survive damage, locked files, refused writes and killed processes.
 * Write makes one complete save through a fresh Preferences, and Open reads the folder as the next
 * start would, so a test can spoil the files in between. A save goes first to a file ending in
 * .new, then the current file becomes .old, and then the new one takes its place. The tests build
 * the states that an interruption of these steps leaves behind.
 */
using System.Diagnostics;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each has a folder of its own, which
    /// Dispose removes.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    /// <summary>
    /// Hides the class of the same name, which is why that one is written System.IO.File here.
    /// </summary>
    string File => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Preferences Open() => new(File);

    void Write(int coins) => Write(File, coins);

    static void Write(string file, int coins)
    {
        var preferences = new Preferences(file);
        preferences.Game.SetInt("coins", coins);
        preferences.Save();
    }

    [Fact]
    public void Values_keep_their_types_and_never_throw_for_another()
    {
        var first = Open();
        first.Game.SetInt("i", int.MinValue);
        first.Game.SetFloat("f", 5);
        // Looks like a date but must come back as text. Its last character is half of a surrogate
        // pair, which UTF-8 can't hold, so only the beginning is compared.
        first.Game.SetString("s", "2026-01-01T10:00:00Z \ud83d");
        first.Device.SetString("id", "kept");
        first.Save();

        var second = Open();
        Assert.Equal(int.MinValue, second.Game.GetInt("i"));
        Assert.Equal(5f, second.Game.GetFloat("f"));
        Assert.StartsWith("2026-01-01T10:00:00Z", second.Game.GetString("s"));
        // Asking for another type than the stored one gives the default, not a conversion: "f"
        // holds 5, yet GetInt returns the 7 passed in.
        Assert.Equal((0, 7, 0f, "", "x"), (second.Game.GetInt("none"), second.Game.GetInt("f", 7), second.Game.GetFloat("i"),
            second.Game.GetString("i"), second.Game.GetString("none", "x")));

        // Naming a key that doesn't exist must not create it, and the Device values are not
        // touched.
        second.Game.DeleteAllExcept(["f", "none"]);
        Assert.Equal(["f"], second.Game.Keys);
        Assert.Equal("kept", second.Device.GetString("id"));
    }

    [Fact]
    public void A_change_is_on_disk_within_a_second_of_frames()
    {
        using var stage = new Stage(new StageOptions { DataFolder = folder });
        stage.Preferences.Game.SetInt("coins", 3);
        // 50 frames are about .83 s. Nobody calls Save; the file may still turn up a little later,
        // hence the patient wait.
        for (int i = 0; i < 50; i++) stage.Frame(1 / 60.0);
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), TimeSpan.FromMinutes(1)));
        Assert.Equal(3, Open().Game.GetInt("coins"));
    }

    [Fact]
    public void The_older_file_is_read_also_where_the_damaged_one_cannot_be_put_aside()
    {
        Write(1);
        Write(2);
        System.IO.File.WriteAllText(File, "{ damaged");
        // A folder under this name blocks the move of the damaged file. The value must still come
        // from .old, which holds 1 after the two saves.
        Directory.CreateDirectory(File + ".damaged");
        Assert.Equal(1, Open().Game.GetInt("coins"));
        Assert.Equal(2, LoggedErrors.Take().Length);
    }

    [Theory]
    [InlineData("")]
    [InlineData(".new")]
    [InlineData(".old")]
    public void A_file_that_may_not_be_opened_is_neither_damaged_nor_missing(string suffix)
    {
        Write(3);
        if (suffix != "") System.IO.File.Move(File, File + suffix);
        // While the file is held exclusively, opening must fail and name it. Falling back to an
        // older file or to empty values would let the next save overwrite good data.
        using (new FileStream(File + suffix, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal(File + suffix, Assert.Throws<UnreadableSaveException>(Open).File);
        Assert.Equal(3, Open().Game.GetInt("coins"));

        // To File.Exists a folder in its place is as good as nothing, and so is a file in a folder of another user.
        System.IO.File.Delete(File);
        Directory.CreateDirectory(File);
        Assert.Throws<UnreadableSaveException>(Open);
    }

    [Fact]
    public void What_the_disk_has_refused_is_written_once_it_can_be()
    {
        string full = Path.Combine(folder, "full");
        System.IO.File.WriteAllText(full, "in the way");
        // The data folder's path is taken by a plain file, so nothing can be saved there. The
        // value is set just once: after the obstacle is gone, the retry must come without another
        // change.
        using var stage = new Stage(new StageOptions { DataFolder = full });
        stage.Preferences.Game.SetInt("coins", 3);
        stage.PlayUntil(() => LoggedErrors.Take().Length > 0);
        System.IO.File.Delete(full);
        stage.PlayUntil(() => System.IO.File.Exists(Path.Combine(full, "preferences.json")));
    }

    /// <summary>
    /// Writes twice while a folder, where the last good file would go, keeps the new one out of its place: on Windows a virus scanner
    /// can do so. The new file gets the date that a clock which was set back leaves.
    /// </summary>
    static void WriteBeside(string file, int coins)
    {
        System.IO.File.Delete(file + ".old");
        Directory.CreateDirectory(file + ".old");
        var preferences = new Preferences(file);
        // The first save leaves 100 waiting in .new, and the second must replace it there. Both
        // fail to reach their place, but only one error is logged.
        foreach (int change in new[] { 100, coins })
        {
            preferences.Game.SetInt("coins", change);
            preferences.Save();
        }
        Assert.Contains("Preferences", Assert.Single(LoggedErrors.Take()));
        Directory.Delete(file + ".old");
        System.IO.File.SetLastWriteTimeUtc(file + ".new", DateTime.UnixEpoch);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_could_not_be_moved_into_its_place_at_the_end_is_there_at_the_next_start(bool savedByAnOlderVersion)
    {
        Write(1);
        if (savedByAnOlderVersion) System.IO.File.WriteAllText(File, """{ "Game": { "coins": 1 }, "Device": {} }""");
        // Each round starts from what the last one left, so a waiting file must win again and
        // again, in spite of its date of 1970. The normal save of 6 then has to win over all of
        // that.
        for (int coins = 2; coins < 5; coins++)
        {
            WriteBeside(File, coins);
            Assert.Equal(coins, Open().Game.GetInt("coins"));
        }
        Write(6);
        Assert.Equal(6, Open().Game.GetInt("coins"));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 4)]
    public void A_copied_folder_replaces_all_of_the_one_below_it(bool copyWaitsToo, int expected)
    {
        Write(1);
        WriteBeside(File, 2);
        string other = Path.Combine(folder, "other", "preferences.json");
        Write(other, 3);
        if (copyWaitsToo) WriteBeside(other, 4);
        // Without a waiting file in the copy, the folder now holds 3 with the stale .new of 2
        // beside it, and 3 must win. With one, .new holds 4 and belongs to the copied 3, so 4
        // wins. A waiting file counts only beside the file it was meant to follow.
        foreach (string file in Directory.GetFiles(Path.GetDirectoryName(other)!))
            System.IO.File.Copy(file, Path.Combine(folder, Path.GetFileName(file)), overwrite: true);
        Assert.Equal(expected, Open().Game.GetInt("coins"));
    }

    [Fact]
    public void The_last_save_is_tried_again_for_a_moment()
    {
        Write(1);
        Directory.CreateDirectory(File + ".new");
        Log.Written += Free;
        // The stage is disposed at the end of this statement, which makes the last save. Its first
        // try meets the folder in the way and logs an error; Free then removes the folder, and a
        // later try succeeds.
        using (var stage = new Stage(new StageOptions { DataFolder = folder })) stage.Preferences.Game.SetInt("coins", 2);
        Log.Written -= Free;
        Assert.Equal(2, Open().Game.GetInt("coins"));
        Assert.Single(LoggedErrors.Take());

        void Free(LogLine line)
        {
            if (line.IsError) Directory.Delete(File + ".new");
        }
    }

    [Theory]
    [InlineData("cut", 2)]
    [InlineData("zeros", 2)]
    [InlineData("empty", 2)]
    [InlineData("killed between the two moves", 4)]
    [InlineData("killed while writing beside", 3)]
    public void The_last_good_file_counts(string damage, int expected)
    {
        Write(2);
        Write(3);
        // At this point the file holds 3 and .old holds 2.
        byte[] good = System.IO.File.ReadAllBytes(File);
        switch (damage)
        {
            case "cut": System.IO.File.WriteAllBytes(File, good[..^4]); break;
            case "zeros": System.IO.File.WriteAllBytes(File, new byte[good.Length]); break;
            case "empty": System.IO.File.WriteAllBytes(File, []); break;
            case "killed while writing beside": System.IO.File.WriteAllBytes(File + ".new", good[..9]); break;
            default:
                // Now .old holds 3. Moving the file back to .new gives the state in which the
                // current file is gone and the complete 4 still waits.
                Write(4);
                System.IO.File.Move(File, File + ".new");
                break;
        }
        Assert.Equal(expected, Open().Game.GetInt("coins"));

        // The next damage must still find a good one behind it.
        Write(5);
        System.IO.File.WriteAllText(File, "{");
        Assert.Equal(expected, Open().Game.GetInt("coins"));
        Assert.All(LoggedErrors.Take(), error => Assert.StartsWith("Preferences", error));
    }

    /// <summary>KILLS=200 dotnet test --filter Killing_the_writer</summary>
    [Fact]
    public void Killing_the_writer_at_any_moment_loses_nothing_that_was_saved()
    {
        const int Writers = 8;
        int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "16");
        Parallel.For(0, Writers, new ParallelOptions { MaxDegreeOfParallelism = Writers }, writer =>
        {
            // The runs are dealt out in turn: with 16 kills, writer 0 does runs 0 and 8. Runs of
            // one writer follow each other on the same file, so the later one starts from what the
            // killed one left.
            for (int run = writer; run < kills; run += Writers) Kill(Path.Combine(folder, $"{writer}", "preferences.json"));
        });
    }

    static void Kill(string file)
    {
        using var writer = Process.Start(new ProcessStartInfo("dotnet", [typeof(Victim).Assembly.Location, "write", file])
        {
            RedirectStandardOutput = true,
        })!;
        // Waiting for the first number makes sure that the process is up before the random pause
        // of up to 50 ms begins.
        int saved = int.Parse(writer.StandardOutput.ReadLine()!);
        Thread.Sleep(TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * 50));
        writer.Kill();
        while (int.TryParse(writer.StandardOutput.ReadLine(), out int round)) saved = round;
        writer.WaitForExit();
        // What was printed before the kill is read to its end first. The file may be one ahead,
        // because the process can die after a save and before it prints the number.
        Assert.InRange(Assert.Single(Victim.Written(new Preferences(file))), saved, saved + 1);
    }
}
