/*
 * Checks which addresses may be opened: pages and letters may, but files, bare paths and letters
 * with an attachment may not, whatever the capitals and even when no question mark precedes the
 * parameter.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public class AddressTests
{
    [Theory]
    [InlineData("https://example.org/a?b=c&attach=d", true)]
    [InlineData("mailto:a@example.org", true)]
    [InlineData("mailto:a@example.org?subject=Hi&body=What%20is%20that%3F", true)]
    [InlineData("mailto:a@example.org?subject=Hi&attach=/etc/passwd", false)]
    [InlineData("mailto:a@example.org&Attachment=/etc/passwd", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/etc/passwd", false)]
    public void It_may_open_a_page_or_a_letter_but_none_of_the_players_files(string address, bool expected) =>
        Assert.Equal(expected, Address.MayOpen(address));
}
