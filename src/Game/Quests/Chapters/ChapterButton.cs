/// <summary>The map's button for the chapter quests.</summary>
public sealed class ChapterButton : MapButton
{
    protected override string Popup => UIConstants.UIChapter;
}
