using Lobbyhop.Host.Drawing;

/// <summary>A bubble that explains something.</summary>
public sealed class UIBubbleInfor : UIBubble
{
    public Label txtContent = null!;

    /// <param name="key">A term.</param>
    public void SetTextI18N(string key, IReadOnlyDictionary<string, string>? msg_params = null)
    {
        Appear();
        txtContent.SetTextI18n(key, msg_params);
    }

    /// <summary>A text that is translated already.</summary>
    public void SetText(string text)
    {
        Appear();
        // Unbinds an earlier term, which would come back with a change of language.
        txtContent.SetTextI18n("");
        txtContent.Text = text;
    }
}
