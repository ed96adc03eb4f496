/*
 * Three tests steer two clocks apart: the frames that the game counts itself and the date of the
 * device. Play moves both, MoveDate only the date, and Restart closes the game, moves the date and
 * opens a new one on the same folder. The booster must lose the time played and the time closed,
 * but nothing for a date that jumps while the game runs.
 */
namespace Lobbyhop.Tests;

/// <summary>What is left of a timed booster in the next game, whatever the machine and its date did before.</summary>
public sealed class TimedBoosterTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    /// <summary>
    /// The stage reads this field through a function, so a change is seen at once by the running
    /// game and by the next one.
    /// </summary>
    DateTime device = new(2026, 3, 7, 22, 0, 0, DateTimeKind.Local);
    Stage game;

    public TimedBoosterTests() => game = Open();

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Seconds left: -1 before any was earned, and below zero once it has run out.
    /// </summary>
    static int Left => CurrencyManager.GetBoosterUnlimit(BoostType.SuperStaff);

    Stage Open() => new(new StageOptions { DataFolder = folder, DeviceTime = () => device });

    static void Earn() => CurrencyManager.AddBoostUnlimit(BoostType.SuperStaff, 600);

    void Play(double seconds)
    {
        device = device.AddSeconds(seconds);
        game.Frame(seconds);
    }

    /// <summary>The machine sleeps, or somebody sets its date: only the date moves.</summary>
    void MoveDate(double hours) => device = device.AddHours(hours);

    /// <summary>
    /// Saving comes first, because the next game knows only what is in the folder. The date moves
    /// while no game is open, so no frame accounts for that time.
    /// </summary>
    void Restart(double secondsClosed)
    {
        game.Preferences.Save();
        game.Dispose();
        device = device.AddSeconds(secondsClosed);
        game = Open();
    }

    /// <summary>
    /// 600 - 20 played - 40 closed = 540, whatever the date did before the booster was earned. The
    /// range allows a second for rounding.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(-24)]
    public void One_earned_after_a_sleep_or_a_change_of_the_date_goes_on_at_the_next_start(double hours)
    {
        // A reading shortly before.
        Assert.Equal(-1, Left);
        Play(5);
        MoveDate(hours);
        Earn();
        Play(20);
        Restart(secondsClosed: 40);
        Assert.InRange(Left, 539, 541);
    }

    [Fact]
    public void The_time_in_which_the_game_is_closed_counts_and_a_date_set_back_meanwhile_adds_nothing()
    {
        Earn();
        MoveDate(8);
        // The jump of eight hours takes nothing away while the game is running.
        Assert.Equal(600, Left);
        Restart(secondsClosed: 100);
        Assert.InRange(Left, 499, 501);
        // A date one day earlier would make the closed time negative. It counts as none, so the
        // 500 seconds neither grow nor shrink.
        Restart(secondsClosed: -86400);
        Assert.InRange(Left, 499, 501);
        // Counted from the date that was set back: 500 - 700 = -200.
        Restart(secondsClosed: 700);
        Assert.InRange(Left, -201, -199);
    }

    [Fact]
    public void One_from_a_game_that_kept_no_date_beside_the_clock_goes_on_too()
    {
        Earn();
        // Removes the stored date before the restart. The 100 seconds closed must be counted all
        // the same: 600 - 100 = 500.
        game.Preferences.Device.SetString("clock_date", "");
        Restart(secondsClosed: 100);
        Assert.InRange(Left, 499, 501);
    }
}
