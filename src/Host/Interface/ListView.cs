using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>
/// A scroll view for long lists: only the rows in view exist. The node's children are the templates; they stay hidden
/// and are copied. Rows may differ in length, and each is filled anew whenever it comes into view.
/// </summary>
public sealed class ListView : ScrollView
{
    ListRows? rows;
    int? wanted;

    public float Gap { get; set; }

    /// <summary>Before the first row and after the last one.</summary>
    public Edges Padding { get; set; }

    public int Count => Rows.Count;

    /// <summary>The rows in view, first to last.</summary>
    public IReadOnlyList<ListRow> Shown => Rows.Shown;

    /// <summary>
    /// Fills the list from the top. For each index the maker takes a <see cref="Row"/>, fills it and returns it, or returns null.
    /// </summary>
    public void Fill(int count, Func<int, Node?> maker)
    {
        Stop();
        Offset = Vector2.Zero;
        Rows.Reset(count, maker);
        TellMoved();
    }

    /// <summary>For the maker: a row of that template, new or used before.</summary>
    public Node Row(string template) => Rows.Take(template);

    /// <summary>More or fewer rows; the shown ones are not filled again.</summary>
    public void SetCount(int count, bool backToStart = false)
    {
        Rows.SetCount(count);
        if (backToStart) MoveTo(0);
        else if (Offset != Inside(Offset) && !Dragging) MoveTo(count);
    }

    /// <summary>Fills the shown rows again.</summary>
    public void Refresh() => Rows.Refresh();

    /// <summary>The row's node if it is shown.</summary>
    public Node? ShownRow(int index)
    {
        foreach (var row in Shown)
            if (row.Index == index) return row.Node;
        return null;
    }

    /// <summary>Puts the row at the start of the view, or as near as the ends allow; the count itself means the end.</summary>
    public void MoveTo(int index)
    {
        wanted = Node.ActiveInTree ? null : index;
        // The rows at the target may differ from their estimated lengths, which moves the target.
        for (int round = 0; round < 10; round++)
        {
            GoTo(Rows.OffsetOf(index), atOnce: true);
            if (Offset == Inside(Rows.OffsetOf(index))) return;
        }
    }

    ListRows Rows => rows ??= Content.Get<ListRows>()!;

    internal Node Template(string name)
    {
        foreach (var child in Node.Children)
            if (child != Content && child.Name == name) return child;
        throw new ArgumentException($"{Node.Path} has no row '{name}'.");
    }

    protected override Node FindContent()
    {
        foreach (var template in Node.Children) template.Active = false;
        var content = new Node("content", Node);
        content.Add<ListRows>().List = this;
        return content;
    }

    internal override int PageCount => Count;
    internal override (Vector2 Start, Vector2 Size) Page(int index) => Rows.Page(index);

    protected internal override void OnEnable()
    {
        Rows.Fill();
        if (wanted is { } index) MoveTo(index);
    }

    protected internal override void OnResize() => Rows.Fill();
    protected override void OnMoved() => Rows.Fill();
}
