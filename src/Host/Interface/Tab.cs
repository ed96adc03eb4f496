namespace Lobbyhop.Host.Interface;

/// <summary>A button with its two looks and the page it opens. Any of them may be missing.</summary>
public sealed class Tab
{
    public Button? Button { get; set; }
    public Node? SelectedLook { get; set; }
    public Node? OtherLook { get; set; }
    public Node? Page { get; set; }

    internal void Show(bool selected)
    {
        if (Button != null) Button.Enabled = !selected;
        if (SelectedLook != null) SelectedLook.Active = selected;
        if (OtherLook != null) OtherLook.Active = !selected;
        if (Page != null) Page.Active = selected;
    }
}
