using Lobbyhop.Host.Drawing;

/// <summary>Types its label's text letter by letter.</summary>
public sealed class TextTypeWriterEffect : Component
{
    Routine? typing;

    public float delayBeforeStart, timeBtwChars = .1f;

    /// <summary>Stands behind the last letter while it types, like a cursor.</summary>
    public string leadingChar = "";
    public bool leadingCharBeforeDelay;

    protected override void OnStart() => ResetNewText(Get<Label>()!.Text);

    public void ResetNewText(string text)
    {
        typing?.End();
        typing = Run(Type(Get<Label>()!, text));
    }

    IEnumerator<Wait> Type(Label label, string text)
    {
        label.Text = leadingCharBeforeDelay ? leadingChar : "";
        yield return Wait.Seconds(delayBeforeStart);
        for (int i = 1; i <= text.Length; i++)
        {
            // Half a sign shows nothing yet.
            if (char.IsHighSurrogate(text[i - 1])) continue;
            label.Text = text[..i] + leadingChar;
            yield return Wait.Seconds(timeBtwChars);
        }
        label.Text = text;
    }
}
