namespace Lobbyhop.Host.Drawing;

/// <summary>Keeps what is on the screen, and of the other rendered images the most recently drawn, up to a budget.</summary>
sealed class PictureMemory : IDisposable
{
    /// <summary>Bytes at 1280 x 720: about one map and a few popups.</summary>
    internal const long Budget = 40 << 20;

    /// <summary>Frames between two evictions. An image that was drawn since the last one counts as on the screen.</summary>
    internal const int Interval = 30;

    /// <summary>Frames for which an image that was rendered ahead waits for its first use.</summary>
    internal const int Grace = 300;

    readonly List<Rendition> all = [];

    static PictureMemory() => NativeHeap.Configure();

    /// <summary>Counts frames.</summary>
    public long Now { get; private set; }

    public void Add(Rendition rendition)
    {
        rendition.LastUse = Now + Grace;
        lock (all) all.Add(rendition);
    }

    /// <summary>Once a frame, after drawing. The budget grows with the screen's pixels.</summary>
    public void Tidy(float screenScale)
    {
        if (++Now % Interval != 0) return;
        long budget = (long)(Budget * screenScale * screenScale), idle = 0;
        lock (all)
        {
            foreach (var rendition in all)
                if (IsIdle(rendition)) idle += rendition.Bytes;
            // A little more than needed goes, so that the next picture does not start another eviction.
            if (idle > budget) Evict(idle - budget * 7 / 8);
        }
    }

    bool IsIdle(Rendition rendition) => rendition.LastUse < Now - Interval;

    void Evict(long bytes)
    {
        foreach (var rendition in all.Where(IsIdle).OrderBy(static r => r.LastUse).ToList())
        {
            if (bytes <= 0) break;
            bytes -= rendition.Bytes;
            all.Remove(rendition);
            rendition.Release();
        }
        BackgroundTasks.Run(this, static _ => NativeHeap.Trim());
    }

    public void Dispose()
    {
        lock (all)
        {
            foreach (var rendition in all) rendition.Release();
            all.Clear();
        }
    }
}
