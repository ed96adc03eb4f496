namespace Lobbyhop.Host.Interface;

/// <summary>The positions of a list's rows. A row that has not been shown yet is assumed to be as long as the first one.</summary>
sealed class RowLengths
{
    const float Unknown = -1;

    readonly List<float> lengths = [], edges = [];
    float guess = Unknown;

    public int Count => lengths.Count;

    /// <summary>Between rows, before the first and after the last.</summary>
    public float Gap { get; private set; }
    public float Start { get; private set; }
    public float End { get; private set; }

    public float Total => Edge(Count) - (Edge(Count) > Start ? Gap : 0) + End;

    public void Reset(float gap, float start, float end)
    {
        (Gap, Start, End, guess) = (gap, start, end, Unknown);
        SetCount(0);
        edges.Clear();
    }

    public void SetCount(int count)
    {
        if (count < Count) lengths.RemoveRange(count, Count - count);
        while (Count < count) lengths.Add(Unknown);
        ForgetFrom(count);
    }

    /// <summary>Indexes that had no row may have one now.</summary>
    public void ForgetEmpty()
    {
        for (int i = 0; i < Count; i++)
            if (lengths[i] == 0) Set(i, Unknown);
    }

    public bool IsEmpty(int row) => lengths[row] == 0;

    public float this[int row] => lengths[row] == Unknown ? Math.Max(1, guess) : lengths[row];

    public void Set(int row, float length)
    {
        if (lengths[row] == length) return;
        bool first = guess == Unknown && length > 0;
        if (first) guess = length;
        lengths[row] = length;
        ForgetFrom(first ? 0 : row + 1);
    }

    /// <summary>Where the row begins; for the count, where one more would.</summary>
    public float Edge(int row)
    {
        if (edges.Count == 0) edges.Add(Start);
        for (int i = edges.Count; i <= row; i++) edges.Add(edges[i - 1] + (this[i - 1] > 0 ? this[i - 1] + Gap : 0));
        return edges[row];
    }

    /// <summary>The first row that ends after that place.</summary>
    public int At(float place)
    {
        int low = 0, high = Count;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (Edge(middle) + this[middle] > place) high = middle;
            else low = middle + 1;
        }
        return low;
    }

    void ForgetFrom(int edge)
    {
        if (edge < edges.Count) edges.RemoveRange(edge, edges.Count - edge);
    }
}
