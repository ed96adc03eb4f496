using System.Runtime.InteropServices;

namespace Lobbyhop.Host.Drawing;

/// <summary>The C library's allocator, which holds the pixels of all images.</summary>
static unsafe class NativeHeap
{
    const int MmapThreshold = -3, LargeBlock = 128 << 10;

    /// <summary>
    /// By default glibc moves ever larger blocks into its heaps, from where released images never return to the system.
    /// Other C libraries need nothing.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint mallopt))
            ((delegate* unmanaged<int, int, int>)mallopt)(MmapThreshold, LargeBlock);
    }
}
