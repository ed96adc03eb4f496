public sealed class TableChapter
{
    public List<ChapterData> configs = [];
}
