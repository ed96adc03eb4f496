/*
 * Checks the texts for spans of time and the clocks of TimeUtils against a device clock that moves
 * only by hand. Pass advances the device and the stage together, as in normal play. Advancing only
 * the device stands for a changed clock or a device that slept, and a frame alone for play time
 * that the device does not show. The server's time must be built on these two without following
 * every change of the device.
 */
namespace Lobbyhop.Tests;

public sealed class TimeTextTests : IDisposable
{
    readonly SteppedTime device = new(new(2026, 3, 7, 13, 30, 0));
    readonly Stage stage;

    /// <summary>
    /// The stage is made here because the lambda uses device, and a field initializer may not refer
    /// to another instance field.
    /// </summary>
    public TimeTextTests() => stage = new Stage(new StageOptions { DeviceTime = () => device.LocalNow });

    public void Dispose() => stage.Dispose();

    void Pass(double seconds)
    {
        device.Advance(TimeSpan.FromSeconds(seconds));
        stage.Frame(seconds);
    }

    [Fact]
    public void A_countdown_catches_up_after_being_hidden_and_ends_once()
    {
        // This stage hides the field of the same name; the countdown needs frames but not the
        // stepped clock.
        using var stage = new Stage();
        var node = new Node("timer", stage.Lasting);
        var label = node.Add<Lobbyhop.Host.Drawing.Label>();
        int left = 61, ends = 0;
        node.Add<Countdown>().Show(() => left, () => ends++);
        Assert.Equal("01m 01s", label.Text);

        node.Active = false;
        left = 5;
        // Showing the node again refreshes the label at once, with no frame between.
        node.Active = true;
        Assert.Equal(("05s", 0), (label.Text, ends));

        left = -3;
        // Fifty frames make 5 seconds, enough for several updates at or below zero, and the end is
        // still reported once.
        for (int i = 0; i < 50; i++) stage.Frame(.1);
        Assert.Equal(("00s", 1), (label.Text, ends));
    }

    /// <summary>
    /// The spaced text turns to days at 86400 seconds, where the other still says 24h. 866400 is
    /// ten days and 40 minutes; the minutes are dropped as the third unit. Below zero one gives 00s
    /// and the other nothing.
    /// </summary>
    [Theory]
    [InlineData(-5, "00s", "")]
    [InlineData(7, "07s", "07s")]
    [InlineData(60, "01m 00s", "01m:00s")]
    [InlineData(3599, "59m 59s", "59m:59s")]
    [InlineData(3600, "01h 00m", "01h:00m")]
    [InlineData(86400, "01d 00h", "24h:00m")]
    [InlineData(866400, "10d 00h", "10d:00h")]
    public void Countdowns_show_the_two_largest_units(int seconds, string spaced, string colons)
    {
        Assert.Equal(spaced, GameUtils.GetTimeStringFormat(seconds));
        Assert.Equal(colons, GameUtils.GetTimeStringByTimeSpan(TimeSpan.FromSeconds(seconds)));
    }

    /// <summary>
    /// The largest unit in the format takes in all that lies above it: 4500 seconds are 75 minutes
    /// when no hours are asked for. A doubled letter pads to two digits. %ms is milliseconds, not
    /// %m and an s, and gives 62000 alone but 0 after the seconds.
    /// </summary>
    [Theory]
    [InlineData("%mm:%ss", 4500, "75:00")]
    [InlineData("%hh:%mm:%ss", 3725, "01:02:05")]
    [InlineData("%h h %m", 3725, "1 h 2")]
    [InlineData("%ms", 62, "62000")]
    [InlineData("%m:%ss.%ms", 62, "1:02.0")]
    public void A_format_takes_the_largest_unit_it_has(string format, int seconds, string text) =>
        Assert.Equal(text, GameUtils.GetTimeString(format, seconds));

    [Theory]
    [InlineData(0, "")]
    [InlineData(61, "1m1s")]
    [InlineData(3600, "1h")]
    [InlineData(36005, "10h5s")]
    public void The_short_text_leaves_out_what_is_zero(int seconds, string text) =>
        Assert.Equal(text, GameUtils.GetTimeString(seconds));

    /// <summary>
    /// A moment in the future counts as 1 second ago. Fractions are dropped: 40 days are 1 month
    /// and 800 days are 2 years.
    /// </summary>
    [Theory]
    [InlineData(-10, "1 seconds ago")]
    [InlineData(59, "59 seconds ago")]
    [InlineData(3600, "a minute ago")]
    [InlineData(7200, "2 hours ago")]
    [InlineData(86400 * 1.5, "yesterday")]
    [InlineData(86400 * 40, "1 months ago")]
    [InlineData(86400 * 800, "2 years ago")]
    public void How_long_ago(double seconds, string text) =>
        Assert.Equal(text, DateTimeUtils.TimeAgo2(TimeUtils.GetStableServerTime().AddSeconds(-seconds)));

    [Fact]
    public void The_servers_time_runs_on_whatever_the_device_says()
    {
        // Until the server has sent its time, the device's UTC time is used.
        Assert.Equal(device.GetUtcNow(), TimeUtils.GetStableServerTime());
        Assert.False(TimeUtils.useServerTime);
        DateTime server = default;
        Assert.True(DateTimeUtils.TryParseExact("2026/01/02 03:04:05", ref server));
        TimeUtils.SyncServerTime(server);
        Pass(90.5);
        // No frame goes with this jump of a year, so only the 90.5 seconds that were played are
        // added.
        device.Advance(TimeSpan.FromDays(365));
        Assert.Equal(server.AddSeconds(90.5), TimeUtils.GetStableServerTime());
        Assert.Equal(server.AddSeconds(90.5).ToLocalTime(), TimeUtils.StableLocalTime);
    }

    [Theory]
    [InlineData(5, true, 0)]
    [InlineData(3600, false, 3600)]
    [InlineData(-3600, false, 0)]
    public void After_a_jump_of_the_devices_clock_the_servers_time_is_unknown_until_it_is_sent_again(int jump, bool known, int slept)
    {
        TimeUtils.SyncServerTime(new(2026, 1, 2));
        // 864,000 seconds are ten days, so the known time is now 12 January.
        Pass(864_000);
        Assert.True(TimeUtils.useServerTime);

        // A jump of 5 seconds is tolerated. An hour forward makes the time unknown but still moves
        // LatestServerTime on, as if the device had slept; an hour back is not subtracted.
        device.Advance(TimeSpan.FromSeconds(jump));
        Assert.Equal((known, !known), (TimeUtils.useServerTime, TimeUtils.HasClockJumped));
        Assert.Equal(new DateTime(2026, 1, 12).AddSeconds(slept), TimeUtils.LatestServerTime, TimeSpan.FromSeconds(5));

        TimeUtils.SyncServerTime(new(2026, 1, 13));
        Assert.Equal((true, new(2026, 1, 13)), (TimeUtils.useServerTime, TimeUtils.LatestServerTime));
    }

    [Fact]
    public void The_devices_day_ends_at_midnight()
    {
        // From 13:30 to midnight are 10.5 hours, which come out as 11, or 630 minutes, or 37800
        // seconds.
        Assert.Equal([11, 630, 37800], Enum.GetValues<TimeType>().Select(Utility.GetTimeRemainOffDay));
        Assert.False(Utility.IsNextDay("2026/03/07 00:00:00"));
        Assert.True(Utility.IsNextDay("2026/03/06 23:59:59"));
        // The same day number in an earlier month is still another day, so the whole date must be
        // compared.
        Assert.True(Utility.IsNextDay("2026/02/07 13:30:00"));
    }

    [Theory]
    [InlineData("9999/12/31 23:59:59")]
    [InlineData("0001/01/01 00:00:00")]
    public void An_absurd_server_date_gives_way_to_the_devices(string sent)
    {
        var expected = device.GetUtcNow().AddSeconds(90);
        // Both dates can be read, so Parse gives a value; it is SyncServerTime that puts the
        // device's time in its place, and that then counts as the server's.
        TimeUtils.SyncServerTime(DateTimeUtils.Parse(sent)!.Value);
        Pass(90);
        Assert.Equal((expected, true), (TimeUtils.GetStableServerTime(), TimeUtils.useServerTime));
    }

    [Fact]
    public void The_boosters_clock_never_goes_back()
    {
        var start = TimeUtils.GetTimeAntiCheat();
        device.Advance(TimeSpan.FromDays(-3));
        // Only played time counts: the clock gains 61 seconds although the device went back three
        // days.
        stage.Frame(61);
        Assert.Equal(start.AddSeconds(61), TimeUtils.GetTimeAntiCheat());

        string saved = stage.Preferences.Device.GetString("clock", "");
        using var next = new Stage(new StageOptions { DeviceTime = () => device.LocalNow });
        // The new stage gets the saved clock before it is first asked, and goes on from there even
        // though the device is still behind.
        next.Preferences.Device.SetString("clock", saved);
        Assert.Equal(start.AddSeconds(61), TimeUtils.GetTimeAntiCheat());
    }

    [Fact]
    public void A_text_that_is_no_date_changes_nothing_or_gives_the_first_moment()
    {
        var now = device.LocalNow;
        var time = now;
        // On failure TryParseExact leaves the variable as it was, while TryParseExact2 sets it to
        // the first moment.
        Assert.False(DateTimeUtils.TryParseExact("2026-01-02 03:04:05", ref time));
        Assert.Equal(now, time);
        Assert.False(DateTimeUtils.TryParseExact2(null, ref time));
        Assert.Equal(DateTime.MinValue, time);
        // The stamp is the last second of the current day, not the midnight after it.
        Assert.Equal("2026/03/07 23:59:59", DateTimeUtils.GetStringFormatExact(DateTimeUtils.GetTomorrowTimeStamp()));
        Assert.Equal(now, DateTimeUtils.FromBinary(now.ToBinary()));
    }
}
