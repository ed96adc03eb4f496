/*
 * Keeps nodes only for the rows that touch the view, while the content is sized for the whole
 * list. Every change ends in Fill, which reads back the sizes of the shown rows, takes away those
 * out of view, has the maker make the missing ones and places them. Nodes move between shown,
 * which stays sorted by index, and idle, from which Take serves the maker. Reset must come first,
 * as it brings the maker.
 */
using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>The content of a <see cref="ListView"/>: recycles rows that left the view for those that enter it.</summary>
sealed class ListRows : Component, ILayoutGroup
{
    readonly RowLengths lengths = new();
    readonly List<ListRow> shown = [];
    readonly List<Node> idle = [];
    Func<int, Node?> maker = _ => null;
    Node? handedOut;
    bool filling;

    public ListView List { get; set; } = null!;
    public int Count => lengths.Count;
    public IReadOnlyList<ListRow> Shown => shown;

    bool Vertical => List.Ways.Y > 0;
    Vector2 Way => Vertical ? Vector2.UnitY : Vector2.UnitX;
    float ViewStart => Vector2.Dot(List.Offset, Way);
    float ViewLength => Vector2.Dot(List.Node.Size, Way);

    public void Reset(int count, Func<int, Node?> maker)
    {
        this.maker = maker;
        var padding = List.Padding;
        // Gap and padding are read only here, so a later change to them waits for the next Reset.
        lengths.Reset(List.Gap, Vertical ? padding.Top : padding.Left, Vertical ? padding.Bottom : padding.Right);
        lengths.SetCount(count);
        GiveBack(0);
        Fill();
    }

    public void SetCount(int count)
    {
        lengths.SetCount(count);
        lengths.ForgetEmpty();
        // Shown is sorted, so all from the first index past the end go. If there is none,
        // FindIndex gives -1 and GiveBack does nothing.
        GiveBack(shown.FindIndex(r => r.Index >= count));
        Fill();
    }

    /// <summary>All rows are made again, each from the node it had.</summary>
    public void Refresh()
    {
        lengths.ForgetEmpty();
        GiveBack(0);
        Fill();
    }

    /// <summary>The offset that puts the row at the start of the view.</summary>
    public Vector2 OffsetOf(int index) => Way * (lengths.Edge(Math.Clamp(index, 0, Count)) - lengths.Start);

    public (Vector2, Vector2) Page(int index) => (Way * lengths.Edge(index), Way * lengths[index] + (Vector2.One - Way) * List.Node.Size);

    public Node Take(string template)
    {
        int place = idle.FindLastIndex(n => n.Name == template);
        if (place >= 0)
        {
            handedOut = idle[place];
            idle.RemoveAt(place);
        }
        else handedOut = List.Template(template).Copy(Node);
        handedOut.Active = true;
        return handedOut;
    }

    /// <summary>A shown row has changed its size by itself.</summary>
    public void Arrange() => Fill();

    public void Fill()
    {
        // Sizing rows and running the maker may lead back here, so a nested call returns. An
        // inactive list is filled later, by ListView.OnEnable.
        if (filling || !Node.ActiveInTree) return;
        filling = true;
        try
        {
            Measure();
            GiveBackUnseen();
            while (MakeMissing()) { }
            Place();
            // Done last, so that a node given back and reused in the same pass is not switched off
            // in between.
            foreach (var node in idle) node.Active = false;
        }
        finally { filling = false; }
    }

    void Measure()
    {
        foreach (var row in shown) SetLength(row.Index, Vector2.Dot(row.Node.Size, Way));
    }

    /// <summary>A size change above the view must not shift the visible rows.</summary>
    void SetLength(int index, float length)
    {
        // Compared before Set replaces the estimate: a row above the view, guessed at 50 and
        // measured at 80, moves the offset on by 30.
        float change = length - lengths[index];
        bool before = lengths.Edge(index) < ViewStart - .5f;
        lengths.Set(index, length);
        if (before && change != 0) List.Shift(Way * change);
    }

    void GiveBackUnseen()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            float start = lengths.Edge(shown[i].Index) - ViewStart;
            if (start < ViewLength && start + lengths[shown[i].Index] > 0) continue;
            idle.Add(shown[i].Node);
            shown.RemoveAt(i);
        }
    }

    void GiveBack(int from)
    {
        // Backwards, so the first row lands last in idle, where Take looks first and finds it
        // again for the first row made.
        for (int i = shown.Count - 1; from >= 0 && i >= from; i--)
        {
            idle.Add(shown[i].Node);
            shown.RemoveAt(i);
        }
    }

    /// <summary>Adds one row at a time, since each may be shorter or longer than estimated.</summary>
    bool MakeMissing()
    {
        int place = 0;
        for (int i = lengths.At(ViewStart); i < Count && lengths.Edge(i) < ViewStart + ViewLength; i++)
        {
            // Length 0 marks an index for which the maker gave no row; it is not asked again until
            // ForgetEmpty.
            if (lengths.IsEmpty(i)) continue;
            while (place < shown.Count && shown[place].Index < i) place++;
            if (place < shown.Count && shown[place].Index == i) continue;
            var node = Make(i);
            SetLength(i, node == null ? 0 : Vector2.Dot(node.Size, Way));
            if (node != null) shown.Insert(place, new ListRow(i, node, 0, 0));
            return true;
        }
        return false;
    }

    Node? Make(int index)
    {
        handedOut = null;
        Node? made = null;
        try { made = maker(index); }
        catch (Exception e) { Log.Error(e, List); }
        // The maker took a node but returned null or threw. Back in idle, the node gets hidden and
        // can be reused.
        if (made == null && handedOut != null) idle.Add(handedOut);
        if (made != null) Stage.Layout.Now(made);
        return made;
    }

    void Place()
    {
        Node.Size = Node.Size * (Vector2.One - Way) + Way * lengths.Total;
        for (int i = 0; i < shown.Count; i++)
        {
            var (index, row, _, _) = shown[i];
            float edge = lengths.Edge(index);
            // Y grows upwards: with the content's top at 0, an edge of 120 and a row reaching 25
            // above its position, the position is -145.
            row.Position = Vertical
                ? new(row.Position.X, Node.Box.Top - edge - row.Box.Top)
                : new(Node.Box.X + edge - row.Box.X, row.Position.Y);
            shown[i] = new ListRow(index, row, ViewStart - edge, lengths[index]);
        }
    }
}
