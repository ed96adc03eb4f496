using System.Runtime.InteropServices;

namespace Lobbyhop.Host.Drawing;

/// <summary>The C library's allocator, which holds the pixels of all images. Only glibc needs this help.</summary>
static unsafe class NativeHeap
{
    const int MmapThreshold = -3, LargeBlock = 128 << 10;

    /// <summary>By default glibc moves ever larger blocks into its heaps, from where released images never return to the system.</summary>
    public static void ReturnLargeBlocks()
    {
        if (Find("mallopt") is { } mallopt) ((delegate* unmanaged<int, int, int>)mallopt)(MmapThreshold, LargeBlock);
    }

    /// <summary>Returns the free pages between small blocks to the system. Slow: call it from another thread.</summary>
    public static void Trim()
    {
        if (Find("malloc_trim") is { } trim) ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    static nint? Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out nint found) ? found : null;
}
