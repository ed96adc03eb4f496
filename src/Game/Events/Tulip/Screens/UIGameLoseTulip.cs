/*
 * Draws the stage's path with the lost level as the current one.
 */
namespace EventTulip;

public sealed class UIGameLoseTulip : TulipResultPopup
{
    protected override void InitEvents()
    {
        base.InitEvents();
        path.Show(static (cell, index, stage) => cell.InitDataLose(index, stage));
    }
}
