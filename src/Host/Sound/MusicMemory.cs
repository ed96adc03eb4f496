using System.Buffers;
using System.Runtime.InteropServices;

namespace Lobbyhop.Host.Sound;

/// <summary>
/// Memory that is free as soon as its music ends. Arrays of that size pile up until the garbage collector stops the game to remove them.
/// </summary>
sealed unsafe class MusicMemory(int length) : MemoryManager<byte>
{
    byte* start = (byte*)NativeMemory.Alloc((nuint)length);

    public override Span<byte> GetSpan() => new(start, length);
    public override MemoryHandle Pin(int elementIndex = 0) => new(start + elementIndex);
    public override void Unpin() { }

    public void Dispose() => Dispose(true);

    protected override void Dispose(bool disposing)
    {
        NativeMemory.Free(start);
        start = null;
    }
}
