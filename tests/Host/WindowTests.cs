/*
 * Checks how window pixels and view coordinates convert into each other, which X11 button events
 * count as echoes, and which addresses a device opens. Each test builds its own object, feeds it
 * one row of input and compares the outcome, so no state passes between tests.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Window;

namespace Lobbyhop.Tests;

public class WindowTests
{
    /// <summary>
    /// The view is 1280 by 720 units, centred on the origin with y upwards. A window of 1280 by
    /// 1024 gets bars of (1024 - 720) / 2 = 152 pixels, so pixel row 0 becomes 360 + 152 = 512.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0, 0, -640, 360)]
    [InlineData(2560, 1440, 2560, 1440, 640, -360)]
    [InlineData(1600, 720, 160, 0, -640, 360)] // bars at the sides
    [InlineData(1280, 1024, 640, 512, 0, 0)] // bars above and below
    [InlineData(1280, 1024, 640, 0, 0, 512)] // on a bar, outside the view
    public void A_pixel_of_any_window_is_a_place_in_the_view(int width, int height, float x, float y, float viewX, float viewY)
    {
        var box = Letterbox.In(width, height);
        Assert.Equal(new(viewX, viewY), box.ToView(x, y));
        Assert.Equal(new(x, y), box.ToWindow(new(viewX, viewY)));
    }

    /// <summary>The times are those of a press and a release by turns, as the X server reports them.</summary>
    [Theory]
    [InlineData(new uint[] { 50_000, 50_010, 50_000, 50_010 }, 1)]
    [InlineData(new uint[] { 50_000, 50_001, 50_002, 50_003 }, 2)]
    [InlineData(new uint[] { 50_000, 50_010, 50_100, 50_110, 50_000, 50_010, 50_100, 50_110 }, 2)]
    [InlineData(new uint[] { uint.MaxValue - 20_000, uint.MaxValue - 19_990, 5, 15 }, 2)]
    public void A_click_that_X11_reports_twice_counts_once(uint[] times, int clicks)
    {
        var echoes = new X11Echoes();
        // Even positions are presses and odd ones releases, so two clicks must leave four events.
        // In the last row the uint clock wraps: 5 comes after uint.MaxValue - 19,990.
        Assert.Equal(clicks * 2, times.Where((time, i) => !echoes.IsEcho(pressed: i % 2 == 0, time)).Count());
    }

    [Theory]
    [InlineData("https://example.org/help?lang=de", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("game://run/1", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("example.org", false)]
    public void Only_pages_and_letters_are_opened(string address, bool opened)
    {
        var device = new HeadlessDevice();
        device.Open(address);
        Assert.Equal(opened, device.Opened.Count == 1);
    }
}
