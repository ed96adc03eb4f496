/*
 * Tests the typing of text on two levels. LineEditor is tried alone with strings of keys, which
 * covers caret, selection, limits and filters. TextField is tried in a Screen built from markup,
 * with events sent through the stage's keyboard and pointers, which covers focus, notices,
 * clipboard, composition and scrolling. Keyboard events are followed by a frame before their
 * result is read.
 */
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public class TextFieldTests
{
    /// <summary>
    /// Keys: letters are typed; ← → with ⇧ (select), ^ (words); ⌫ ⌦; ⇤ ⇥ for Home and End. The result shows the selection in
    /// brackets, the caret as |.
    /// </summary>
    [Theory]
    [InlineData("abc", "abc|")]
    [InlineData("abc←←x", "ax|bc")]
    [InlineData("abc⇧←⇧←", "a[bc]")]
    [InlineData("abc⇧←⇧←x", "ax|")]
    [InlineData("abc⇧←⇧←⌫", "a|")]
    [InlineData("abc⇧←⇧←←", "a|bc")]
    [InlineData("abc⇧←⇧←→", "abc|")]
    [InlineData("one two, three^←^←", "one |two, three")]
    [InlineData("one two^⌫", "one |")]
    [InlineData("one two⇤^→⌦", "one |wo")]
    [InlineData("one⇧⇤", "[one]")]
    [InlineData("⌫⌦←→a", "a|")]
    [InlineData("a😀⌫", "a|")]
    [InlineData("a😀b←←x", "ax|😀b")]
    [InlineData("ae\u0301⌫", "a|")]
    public void Keys_edit_the_line(string keys, string expected)
    {
        var editor = new LineEditor();
        var modifiers = KeyModifiers.None;
        // Goes by runes, not chars, so that an emoji arrives as one piece of text and not as two
        // halves. A combining accent is a rune of its own, typed after its letter, yet one ⌫ must
        // remove both.
        foreach (var rune in keys.EnumerateRunes())
        {
            var text = rune.ToString();
            // ⇧ and ^ are not sent to the editor. They are gathered for the next key and dropped
            // after it, so a selection of two letters needs ⇧← twice.
            if (text == "⇧") modifiers |= KeyModifiers.Shift;
            else if (text == "^") modifiers |= KeyModifiers.Control;
            else
            {
                // Press tells whether it took the key, and what it declines is typed. It must also
                // take keys that have nothing to do: in "⌫⌦←→a" the signs would otherwise end up
                // in the text.
                if (!editor.Press(KeyOf(text), modifiers)) editor.Type(text);
                modifiers = KeyModifiers.None;
            }
        }
        // The closing bracket goes in first because it leaves Start valid. With "abc", Start 1 and
        // End 3 this gives "abc]" and then "a[bc]"; the other way round End would be off by one.
        Assert.Equal(expected, editor.Start == editor.End ? editor.Text.Insert(editor.Caret, "|") : editor.Text.Insert(editor.End, "]")
            .Insert(editor.Start, "["));
    }

    /// <summary>
    /// Whatever has no sign here becomes Key.Other, which the editor declines, so the caller types
    /// it as text.
    /// </summary>
    static Key KeyOf(string text) => text switch
    {
        "←" => Key.Left,
        "→" => Key.Right,
        "⌫" => Key.Backspace,
        "⌦" => Key.Delete,
        "⇤" => Key.Home,
        "⇥" => Key.End,
        _ => Key.Other,
    };

    /// <summary>
    /// A limit of 0 means none. The limit counts chars, and an emoji has two: after "ab" it would
    /// make 4 of 3, so it is left out whole instead of being cut in half. Line breaks and tabs
    /// vanish without leaving a space.
    /// </summary>
    [Theory]
    [InlineData(5, false, "abcdefgh", "abcde")]
    [InlineData(3, false, "ab😀", "ab")]
    [InlineData(0, true, "a1 2\n3-", "123")]
    [InlineData(0, false, "two\nlines\t\u2028\u2029", "twolines")]
    public void Only_what_is_allowed_can_be_typed_or_pasted(int limit, bool digits, string typed, string expected)
    {
        var editor = new LineEditor { Limit = limit, Digits = digits };
        editor.Type(typed);
        Assert.Equal(expected, editor.Text);
    }

    /// <summary>
    /// The field spans 75 to 125 in height and the button -25 to 25, so a click on one cannot meet
    /// the other. The label's margin of 10 puts its left edge at -140, which the mouse test counts
    /// on.
    /// </summary>
    const string Form = """
        <object>
          <image name="field" size="300,50" at="0,100"><TextField/><text name="label" fill="parent" margin="10" align="Left"/><text name="placeholder" fill="parent">Your name</text></image>
          <image name="ok" size="100,50"><Button/></image>
        </object>
        """;

    [Fact]
    public void The_end_is_told_before_the_press_elsewhere_and_a_listener_may_correct_the_text()
    {
        using var screen = new Screen(Form);
        var field = screen.Get<TextField>("field");
        var heard = new List<string>();
        // Text set inside this listener is not announced again: "axb" becomes "ab", and "ab" is
        // never heard. Text set from outside is, as the "" further down shows. The caret must
        // survive the correction, or "c" would not land between "a" and "b".
        field.Changed += text =>
        {
            heard.Add(text);
            field.Text = text.Replace("x", "");
        };
        field.Ended += text => heard.Add("end " + text);
        field.Submitted += text => heard.Add("submit " + text);
        // The button now acts at the press, not the release, so "end acb" before "ok" proves that
        // the field ends before the press is delivered.
        screen.Get<Button>("ok").OnPress = true;
        screen.Get<Button>("ok").AddListener(() => heard.Add("ok"));

        screen.Click("field");
        Type("a");
        Type("xb");
        Press(Key.Left);
        Type("x");
        Type("c");
        screen.Click("ok");
        // The click has taken the focus away, so this text reaches nothing.
        Type("lost");
        Assert.Equal(["a", "axb", "axb", "acb", "end acb", "ok"], heard);
        Assert.False(screen.Find("placeholder").Active);

        heard.Clear();
        field.Text = "";
        Assert.True(screen.Find("placeholder").Active);
        field.Focus();
        Press(Key.Enter);
        Assert.Equal(["", "end ", "submit "], heard);
        Assert.False(field.Focused);

        field.Focus();
        // A destroyed field must not stay the keyboard's focus, or later keys would go to a dead
        // control.
        screen.Root.Destroy();
        screen.Frames();
        Assert.Null(screen.Stage.Keyboard.Focus);

        void Type(string text) { screen.Stage.Keyboard.Typed(text); screen.Frames(); }
        void Press(Key key) { screen.Stage.Keyboard.Pressed(key, KeyModifiers.None); screen.Frames(); }
    }

    [Fact]
    public void Mouse_clipboard_and_input_methods_work_on_the_selection()
    {
        using var screen = new Screen(Form);
        var (keyboard, field) = (screen.Stage.Keyboard, screen.Get<TextField>("field"));
        field.Text = "good morning";
        var label = field.Label!;
        // Point over the caret position before the given letter. Half the field's width less the
        // margin is 150 - 10 = 140; taking off CaretAt(0) makes the rest a distance from the
        // label's left edge.
        Vector2 At(int index) => new(screen.At("field").X - 140 + label.CaretAt(index) - label.CaretAt(0), 100);

        // Dragged from right to left, so the selection's moving end lies before its fixed one.
        screen.Drag(At(4), At(0));
        keyboard.Pressed(Key.X, KeyModifiers.Control);
        screen.Frames();
        Assert.Equal((" morning", "good"), (field.Text, screen.Stage.Device.Clipboard));
        keyboard.Pressed(Key.End, KeyModifiers.None);
        keyboard.Pressed(Key.V, KeyModifiers.Control);
        keyboard.Pressed(Key.V, KeyModifiers.Control);
        screen.Frames();
        Assert.Equal(" morninggoodgood", field.Text);

        keyboard.Pressed(Key.A, KeyModifiers.Control);
        keyboard.Typed("ni");
        // Text being composed is shown in the label but is not yet part of the field's text. The
        // Backspace that follows belongs to the input method, so "ni" stays whole.
        keyboard.Composing("hao");
        keyboard.Pressed(Key.Backspace, KeyModifiers.None);
        screen.Frames();
        Assert.Equal(("ni", "nihao"), (field.Text, label.Text));
        // The finished text takes the place of the composed one: "hao" goes and "好" stays.
        keyboard.Typed("好");
        screen.Frames();
        Assert.Equal(("ni好", "ni好"), (field.Text, label.Text));

        // A long text moves so that its end, where the caret is, can be seen.
        keyboard.Typed(new string('m', 40));
        screen.Frames();
        // The label's inner right edge is at 140; the caret has to be inside it and at most 10
        // away.
        Assert.InRange(label.CaretAt(field.Text.Length) + label.Node.At.X, 130, 140);
    }

    /// <summary>
    /// Tab passes over "hidden", whose parent is inactive, and "behind", which lies outside the
    /// object that holds the other two. From the last field it goes on to the first, and with Shift
    /// from the first to the last.
    /// </summary>
    [Fact]
    public void Tab_goes_round_the_fields_of_the_form()
    {
        using var screen = new Screen("""
            <object>
              <image name="behind" size="300,50"><TextField/><text name="label" fill="parent"/></image>
              <object size="1280,720">
                <image name="first" size="300,50" at="0,100"><TextField/><text name="label" fill="parent"/></image>
                <object active="false"><image name="hidden" size="300,50"><TextField/><text name="label" fill="parent"/></image></object>
                <object><image name="second" size="300,50"><TextField/><text name="label" fill="parent"/></image></object>
              </object>
            </object>
            """);
        var (first, second) = (screen.Get<TextField>("first"), screen.Get<TextField>("second"));
        // Typing "new" later leaves no "old" behind, which shows that arriving by Tab selects the
        // whole text.
        second.Text = "old";
        screen.Click("first");

        Press(KeyModifiers.None);
        screen.Stage.Keyboard.Typed("new");
        Press(KeyModifiers.None);
        Assert.True(first.Focused);
        Press(KeyModifiers.Shift);
        Assert.True(second.Focused);
        Assert.Equal(("", "new"), (first.Text, second.Text));

        void Press(KeyModifiers modifiers) { screen.Stage.Keyboard.Pressed(Key.Tab, modifiers); screen.Frames(); }
    }
}
