/*
 * Switches a room tab between its two looks and disables the selected one's button, so that the
 * open room is not requested again.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The tab of a room.</summary>
public sealed class UIChatTab : Component
{
    public Label txtName = null!;

    public void ShowSelected(bool selected)
    {
        Get<Button>()!.Enabled = !selected;
        Get<Image>()!.Picture = selected ? "card_selected" : "card";
        txtName.Style = selected ? "body" : "heading";
    }
}
