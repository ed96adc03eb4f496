/*
 * Checks that Obstacles.Find names the control that something else covers, and finds nothing where
 * the cover lets presses through, lies under a shade or is the control's own panel.
 */
namespace Lobbyhop.Tests;

public sealed class ObstacleTests
{
    /// <summary>
    /// The button reaches from -50 to 50, and an image of 100 at 80 begins at 30, so they share a
    /// strip of 20.
    /// </summary>
    [Theory]
    [InlineData("<text size='80' blocks='true'/>", "button")]
    [InlineData("<image at='80,0' size='100'/>", "button")] // only its edge
    [InlineData("<image at='300,0' size='40'/>", "room")]
    [InlineData("<text size='80'/>", null)]
    [InlineData("<image size='80' blocks='false'/>", null)]
    [InlineData("<image size='1280,720'/><image size='80'/>", null)] // on a shade
    [InlineData("<image size='400'><image at='0,150' size='50'><Button/></image></image>", null)] // a panel
    public void The_tours_notice_what_lies_in_the_way_of_a_control(string over, string? hidden)
    {
        using var screen = new Screen($"""
            <object>
              <touchBox name="room" at="300,0" size="100" layer="Default"><PressProbe/></touchBox>
              <image name="button" size="100"><Button/></image>
              {over}
            </object>
            """);
        Assert.Equal(hidden, Obstacles.Find(screen.Stage)?.Control.Name);
    }
}
