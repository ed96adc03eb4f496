namespace Lobbyhop.Host.Interface;

/// <summary>
/// A scroll view for long lists: only the rows in view exist. Rows are made from templates, hidden nodes authored below
/// the content; they may differ in height, and each is filled anew whenever it comes into view.
/// </summary>
public sealed class ListView : ScrollView
{
    public float Gap { get; set; }
    public Edges Padding { get; set; }

    /// <summary>Rows asked for; change it with <see cref="SetCount"/>.</summary>
    public int Count { get; private set; }

    /// <summary>The rows in view, first to last.</summary>
    public IReadOnlyList<ListRow> Shown { get; } = [];

    /// <summary>Starts the list, or starts it again. For each index the maker takes a <see cref="Row"/>, fills it and returns it, or returns none.</summary>
    public void Fill(int count, Func<int, Node?> maker) { Count = count; _ = maker; }

    /// <summary>For the maker: a row of that template, new or used before.</summary>
    public Node Row(string template) => throw new ArgumentException(template);

    /// <summary>More or fewer rows; the shown ones are not filled again.</summary>
    public void SetCount(int count, bool backToStart = false) { Count = count; }

    /// <summary>Fills the shown rows again.</summary>
    public void Refresh() { }

    /// <summary>Fills that row again if it is shown.</summary>
    public void Refresh(int index) { }

    /// <summary>The row's node if it is shown.</summary>
    public Node? ShownRow(int index) => null;

    /// <summary>Puts the row at the start of the view, at once; the count itself means the end of the list.</summary>
    public void MoveTo(int index) { }
}

/// <param name="Top">The leading edge against that of the view: 0 at the view's top, negative below it.</param>
/// <param name="Height">Along the list, without the gap after it.</param>
public readonly record struct ListRow(int Index, Node Node, float Top, float Height);
