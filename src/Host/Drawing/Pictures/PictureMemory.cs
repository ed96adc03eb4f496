using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A picture as drawn for one size.</summary>
sealed class Rendition(SKImage image)
{
    public readonly SKImage Image = image;
    public long LastUse;
    public int Bytes => Image.Width * Image.Height * 4;
}

/// <summary>Keeps what is drawn within bounds: what was not shown for longest goes first.</summary>
sealed class PictureMemory(long budget)
{
    readonly List<(Renditions Owner, Rendition Drawn)> all = [];
    long used;

    /// <summary>Counts frames.</summary>
    public long Now { get; private set; }

    public void Add(Renditions owner, Rendition drawn)
    {
        drawn.LastUse = Now;
        lock (all)
        {
            all.Add((owner, drawn));
            used += drawn.Bytes;
        }
    }

    /// <summary>Once a frame, after drawing.</summary>
    public void Tidy()
    {
        Now++;
        if (Interlocked.Read(ref used) <= budget) return;
        lock (all)
        {
            all.Sort((a, b) => a.Drawn.LastUse.CompareTo(b.Drawn.LastUse));
            int gone = 0;
            for (; gone < all.Count && used > budget * 3 / 4 && all[gone].Drawn.LastUse < Now - 1; gone++)
            {
                used -= all[gone].Drawn.Bytes;
                all[gone].Owner.Forget(all[gone].Drawn);
            }
            all.RemoveRange(0, gone);
        }
    }
}
