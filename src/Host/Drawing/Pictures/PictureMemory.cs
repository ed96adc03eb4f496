using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>A picture rendered at one size.</summary>
sealed class Rendition(SKImage image)
{
    public readonly SKImage Image = image;
    public long LastUse;
    public int Bytes => Image.Width * Image.Height * 4;
}

/// <summary>Keeps rendered images within a memory budget by evicting the least recently drawn.</summary>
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
            // Sorts by a snapshot of the times, because other threads keep updating them.
            var oldestFirst = all.OrderBy(static one => one.Drawn.LastUse).ToList();
            int gone = 0;
            for (; gone < oldestFirst.Count && used > budget * 3 / 4 && oldestFirst[gone].Drawn.LastUse < Now - 1; gone++)
            {
                used -= oldestFirst[gone].Drawn.Bytes;
                oldestFirst[gone].Owner.Forget(oldestFirst[gone].Drawn);
            }
            all.Clear();
            all.AddRange(oldestFirst.Skip(gone));
        }
    }
}
