/*
 * Checks how a Label draws, measures, wraps and places carets, with a fresh Canvas for every test.
 * Tests about pixels call Look and then read what was covered, while tests about line breaks only
 * ask Measure, which needs no drawing. Boxes are centred on the origin, so a box 200 wide reaches
 * from -100 to 100. Expected widths are mostly measured with the same font instead of being
 * written down, so they hold for whatever font is found.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

public class LabelTests
{
    /// <summary>
    /// The change runs after the text is set and before the drawing, so it can override anything on
    /// the label. The result is the edges of what was drawn, measured from the centre of the
    /// canvas.
    /// </summary>
    static (int Left, int Bottom, int Right, int Top) Covers(string text, Action<Label>? change = null)
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 200, 100);
        label.Text = text;
        change?.Invoke(label);
        canvas.Look();
        return canvas.Covered();
    }

    /// <summary>A typewriter types halves of characters, and players paste anything.</summary>
    [Theory]
    [InlineData("ab*", 0xd83d)]
    [InlineData("*ab", 0xdc00)]
    [InlineData("a*b", 0xdc00)]
    [InlineData("a*b", '\a')]
    [InlineData("ab*", 0x200d)]
    public void What_is_no_character_draws_as_nothing(string text, int code) =>
        Assert.Equal(Covers("ab"), Covers(text.Replace('*', (char)code)));

    /// <summary>On many Linux machines only a printer font has this letter, and those cannot be shaped.</summary>
    [Fact]
    public void A_letter_from_any_font_leaves_the_others_readable() =>
        Assert.True(Covers("ab\uf8ff").Right > Covers("ab").Right);

    [Theory]
    [InlineData("hello", "title")]
    [InlineData("a rather long title for so small a box", "title")]
    [InlineData("a rather long title for so small a box, which wraps", "body")]
    [InlineData("Donaudampfschifffahrtsgesellschaft", "body")]
    public void Text_that_fits_itself_stays_in_its_box(string text, string style)
    {
        var covered = Covers(text, label => (label.Style, label.Wrap, label.BestFit) = (style, style == "body", true));
        // The box ends at 100 to the sides and at 50 up and down, and one more pixel is let
        // through. The zeros demand that the text also reaches across the middle.
        Assert.InRange(covered.Left, -101, 0);
        Assert.InRange(covered.Right, 0, 101);
        Assert.InRange(covered.Bottom, -51, 0);
        Assert.InRange(covered.Top, 0, 51);
    }

    /// <summary>
    /// A width of 0 means no wrapping. An empty line counts, a space at the end does not start a
    /// new line, a hyphen may end one, and a word too long for the width is split.
    /// </summary>
    [Theory]
    [InlineData("one two three", 80, 3)]
    [InlineData("one two three", 0, 1)]
    [InlineData("one\n\ntwo", 0, 3)]
    [InlineData("one two ", 120, 1)]
    [InlineData("well-known", 95, 2)]
    [InlineData("abcdefghijklmnop", 100, 3)]
    [InlineData("今日は、ホテル", 100, 2)]
    public void Lines_break_where_they_may(string text, float width, int lines)
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 100, 100);
        (label.Text, label.FontSize, label.LineSpacing) = (text, 24, 1);
        // With a line spacing of 1 the height is the font size times the lines, so three lines at
        // 24 make 72.
        Assert.Equal(24 * lines, label.Measure(width).Y);
    }

    [Fact]
    public void No_word_is_left_alone_on_the_last_line()
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 100, 100);
        (label.Text, label.FontSize, label.LineSpacing) = ("The builders are still at work.", 20, 1);
        float line = label.Measure(0).X;
        // Nine tenths of the full width force a second line. Filling the first line greedily would
        // leave "work." alone below, with the wider line well above the .7 allowed here; a
        // balanced break stays near half.
        var even = label.Measure(line * .9f);
        Assert.Equal(40, even.Y);
        Assert.InRange(even.X, line * .45f, line * .7f);
    }

    [Theory]
    [InlineData("A chain by the sea, in the woods and beyond.", "in the woods and beyond.")]
    [InlineData("Oh! Nobody has tidied up this room today.", "Oh! Nobody has tidied")]
    public void A_line_rather_ends_where_a_reader_pauses(string text, string longerLine)
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 100, 100);
        (label.FontSize, label.Text) = (20, longerLine);
        // The longer line is measured alone first. The whole text, squeezed to nine tenths of its
        // width, must then be as wide as that line, which shows where it was broken without
        // reading the lines.
        float expected = label.Measure(0).X;
        label.Text = text;
        Assert.Equal(expected, label.Measure(label.Measure(0).X * .9f).X, 1f);
    }

    /// <summary>Letters get a simpler shape some time after they were first drawn.</summary>
    [Fact]
    public void Outlines_of_neighbours_join_without_holes()
    {
        using var canvas = new Canvas();
        // Twenty rounds with a pause in each give the letters time to change shape, so both shapes
        // and the change between them are looked at.
        for (int look = 0; look < 20; look++)
        {
            var label = canvas.Add<Label>(0, 0, 600, 100);
            (label.Text, label.Style, label.FontSize) = ("mfrtabtf", "side", 80);
            canvas.Look();
            var (left, _, right, _) = canvas.Covered();
            // Four pixels at either end are skipped for the soft edges. In between, every column
            // must have colour at the middle height, where the strokes of one letter run into the
            // next.
            Assert.All(Enumerable.Range(left + 4, right - left - 8), x => Assert.NotEqual("", canvas.At(x, 0)));
            // Without this the old label would lie under the next one and fill its holes.
            label.Node.Destroy();
            Thread.Sleep(10);
        }
    }

    [Fact]
    public void Rich_text_follows_its_tags_and_shows_what_is_none()
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 600, 100);
        (label.Rich, label.FontSize) = (true, 20);
        float Width(string text)
        {
            label.Text = text;
            return label.MeasuredSize.X;
        }
        float plain = Width("ab");
        // Tags take no room, even around nothing, and bold letters are as wide as plain ones.
        Assert.Equal(plain, Width("<i></i><color=#ff0000>a</color><b>b</b>"), .1f);
        Assert.Equal(plain * 2, Width("<size=40>ab</size>"), .1f);
        // At font size 20 the picture adds 25 to the width.
        Assert.Equal(plain + 25, Width("a<img=coin1>b"), .5f);
        // A tag that is never closed or that nobody knows stays visible as text, so it makes the
        // line wider.
        Assert.True(Width("a<b") > plain);
        Assert.True(Width("<z>ab</z>") > plain * 2);
    }

    [Fact]
    public void Carets_follow_the_direction_of_the_script()
    {
        using var canvas = new Canvas();
        var label = canvas.Add<Label>(0, 0, 400, 50);
        label.Text = "abc שלום 12";
        // There is one caret more than there are characters, as the last stands behind the text.
        // Caret i belongs before character i: 0 to 2 are Latin letters, 4 to 7 Hebrew ones, 9 and
        // 10 the digits.
        float[] carets = Enumerable.Range(0, label.Text.Length + 1).Select(label.CaretAt).ToArray();
        Assert.True(carets[0] < carets[1] && carets[1] < carets[2], "Latin runs to the right");
        Assert.True(carets[4] > carets[5] && carets[5] > carets[6], "Hebrew runs to the left");
        Assert.True(carets[9] < carets[10], "numbers run to the right");
        // One unit to the right of a caret lies inside its letter, and a click there must give the
        // same index back.
        for (int i = 0; i < 4; i++) Assert.Equal(i, label.IndexAt(carets[i] + 1));
        (label.Text, label.Align) = ("", TextAlign.Left);
        // An empty text still has a caret, here at the left edge of a box 400 wide.
        Assert.Equal(-200, label.CaretAt(0));
    }
}
