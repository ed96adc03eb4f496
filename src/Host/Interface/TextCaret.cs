/*
 * Draws the caret and selection at positions that Show works out and stores; Draw only adds the
 * label's shift. Around comes first and puts the label into a masked window. Show has to be called
 * again when the text, caret or selection changes, since nothing here watches the label.
 */
using System.Numerics;
using Lobbyhop.Host.Drawing;
using SkiaSharp;

namespace Lobbyhop.Host.Interface;

/// <summary>Draws the caret and the selection under a label, and moves a text that is too long so that the caret is seen.</summary>
sealed class TextCaret : Drawable
{
    const float Width = 2.5f, Blink = 1, Margin = 4;
    static readonly Color line = Color.Parse("#9a4a1c"), selection = Color.Parse("#ffc867");

    Label label = null!;
    bool shown, underlined;
    float caret, start, end, height;
    double since;

    /// <summary>Wraps the label in a mask, behind which it can scroll.</summary>
    public static TextCaret Around(Label label)
    {
        var text = label.Node;
        var window = new Node("window")
        {
            AnchorMin = text.AnchorMin,
            AnchorMax = text.AnchorMax,
            Pivot = text.Pivot,
            SizeDelta = text.SizeDelta,
            At = text.At,
        };
        window.Add<Mask>();
        var made = window.Add<TextCaret>();
        (made.label, made.Blocks) = (label, false);
        // Read before the label leaves its parent, so that the window can take its place among the
        // siblings.
        int place = text.SiblingIndex;
        window.Parent = text.Parent;
        window.SiblingIndex = place;
        text.Parent = window;
        text.Fill();
        label.BestFit = false;
        return made;
    }

    public void Show(bool focused, int caretAt, int from, int to, bool underlined = false)
    {
        // Restarts the blinking, so the caret is visible right after each change.
        since = Stage.Clock.RealSeconds;
        (shown, this.underlined, height) = (focused, underlined, label.MeasuredSize.Y);
        // An unfocused field shows the beginning of its text.
        if (!focused) caretAt = 0;
        (caret, start, end) = (PlaceOf(caretAt), PlaceOf(from), PlaceOf(to));
        Reveal();
    }

    /// <summary>In the label's node; an empty text has its caret where a letter would come.</summary>
    float PlaceOf(int index)
    {
        if (label.Text != "") return label.CaretAt(index);
        var box = label.Node.Box;
        return label.Align switch { TextAlign.Left => box.X, TextAlign.Right => box.Right, _ => box.Center.X };
    }

    void Reveal()
    {
        var box = Node.Box;
        float left = PlaceOf(0), right = PlaceOf(label.Text.Length), shift = 0;
        if (right - left > box.Width - Margin)
        {
            // Moves no further than needed to keep the caret 4 inside both edges. With a box from
            // 0 to 100, a text from 0 to 150 and the caret at 150, a shift of 0 becomes -54.
            shift = Math.Clamp(label.Node.At.X, box.X + Margin - caret, box.Right - Margin - caret);
            // Leaves no gap at either end of the text: with the caret back at 0, the line above
            // gives 4 and this one 0. The condition around it keeps the lower bound from exceeding
            // the upper, on which Clamp would throw.
            shift = Math.Clamp(shift, box.Right - Margin - right, box.X - left);
        }
        label.Node.At = new Vector2(shift, 0);
    }

    protected internal override void Draw(Painter painter)
    {
        if (!shown) return;
        float shift = label.Node.At.X, middle = -Node.Box.Center.Y;
        if (start < end)
        {
            float top = underlined ? middle + height * .42f : middle - height / 2;
            painter.Canvas.DrawRect(new SKRect(start + shift, top, end + shift, underlined ? top + 2 : middle + height / 2),
                painter.Paint(underlined ? line : selection));
        }
        // Visible for the first .55 s of each second. The selection is drawn before this, so it
        // does not blink.
        if ((Stage.Clock.RealSeconds - since) % Blink > Blink * .55f) return;
        // At the left edge the mask would otherwise cut off half of the caret.
        float x = Math.Max(caret + shift, Node.Box.X + Width / 2);
        painter.Canvas.DrawRect(new SKRect(x - Width / 2, middle - height * .42f, x + Width / 2, middle + height * .42f),
            painter.Paint(line));
    }
}
