using System.Runtime.InteropServices;

namespace Lobbyhop.Host.Drawing;

/// <summary>The C library's allocator, which holds the pixels of all images. Only glibc needs this help.</summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1, MmapThreshold = -3;

    public static void Configure()
    {
        if (Find("mallopt") is not { } address) return;
        var mallopt = (delegate* unmanaged<int, int, int>)address;
        // By default ever larger blocks move into the heaps, from where released images never return to the system.
        mallopt(MmapThreshold, 128 << 10);
        // A software OpenGL allocates and frees megabytes in each frame. Returning those every time would take most of the frame.
        mallopt(TrimThreshold, 32 << 20);
    }

    /// <summary>Returns the free pages between small blocks to the system. Slow: call it from another thread.</summary>
    public static void Trim()
    {
        if (Find("malloc_trim") is { } address) ((delegate* unmanaged<nuint, int>)address)(0);
    }

    static nint? Find(string function)
    {
        if (!OperatingSystem.IsLinux()) return null;
        return NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out nint address) ? address : null;
    }
}
