using System.Diagnostics;
using System.Runtime.InteropServices;

/// <summary>The processor time of the calling thread, which other programs hardly change. Windows has no fine clock for it.</summary>
static partial class ThreadTime
{
    static readonly int threadClock = OperatingSystem.IsMacOS() ? 16 : 3;

    /// <summary>In milliseconds; real time on Windows.</summary>
    public static double Now
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            ReadClock(threadClock, out var time);
            return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
        }
    }

    public static double Of(Action work)
    {
        double start = Now;
        work();
        return Now - start;
    }

    readonly record struct TimeSpec(long Seconds, long Nanoseconds);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out TimeSpec time);
}
