namespace Lobbyhop.Host.Interface;

/// <summary>For lists in sections: tells which section a row of the list belongs to. Each begins with a row for its header.</summary>
public sealed class ListSections
{
    readonly List<(int Rows, bool Open)> sections = [];

    /// <summary>Rows of the list, headers included.</summary>
    public int Count => sections.Sum(RowsOf);

    public void Clear() => sections.Clear();

    /// <summary>A closed section shows its header only.</summary>
    public void Add(int rows, bool open = true) => sections.Add((rows, open));

    /// <summary>The section and the row in it, with -1 for the header. Null beyond the last row.</summary>
    public (int Section, int Row)? At(int index)
    {
        for (int i = 0; i < sections.Count && index >= 0; index -= RowsOf(sections[i++]))
            if (index < RowsOf(sections[i])) return (i, index - 1);
        return null;
    }

    static int RowsOf((int Rows, bool Open) section) => section.Open ? section.Rows + 1 : 1;
}
