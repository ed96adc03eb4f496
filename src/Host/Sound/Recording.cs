/*
 * Exposes the 16-bit samples of a WAV file without copying them. Read walks the chunks, takes the
 * channel count from "fmt " and returns at the first "data" after it, with a slice of the bytes it
 * was given. Those bytes must therefore stay allocated until Dispose, which frees them if an owner
 * was passed. When Read throws, freeing them is left to the caller.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Lobbyhop.Host.Sound;

/// <summary>16-bit samples of one channel for both ears, or of two: left, right, left ...</summary>
/// <param name="memory">Where they lie, if that has to be freed.</param>
public sealed class Recording(ReadOnlyMemory<byte> samples, int channels, IDisposable? memory = null) : IDisposable
{
    public ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(samples.Span);
    public int Channels => channels;
    public int Frames { get; } = samples.Length / channels / 2;

    /// <summary>Reads a 16-bit WAV file at the mixer's rate, which is all the packer writes.</summary>
    public static Recording Read(string name, ReadOnlyMemory<byte> file, IDisposable? memory = null)
    {
        if (file.Length < 12 || Tag(file.Span, 0) != "RIFF" || Tag(file.Span, 8) != "WAVE") throw Broken("is no WAV file");
        int channels = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            string tag = Tag(file.Span, at);
            int size = BinaryPrimitives.ReadInt32LittleEndian(file.Span[(at + 4)..]);
            at += 8;
            // The size is signed, so one of 2 GB or more reads as negative. Comparing it with what
            // is left avoids a sum that could overflow.
            if (size < 0 || size > file.Length - at) throw Broken("is cut off");
            var chunk = file.Slice(at, size);
            if (tag == "fmt ") channels = ReadFormat(chunk.Span);
            // Drops an incomplete last frame: of 10 bytes in stereo, 10 % 4 = 2 go and two frames
            // stay.
            if (tag == "data" && channels > 0)
                return new Recording(chunk[..(size - size % (2 * channels))], channels, memory);
            // Chunks start at even offsets, so one of 5 bytes takes 6.
            at += size + (size & 1);
        }
        throw Broken("holds no sound");

        int ReadFormat(ReadOnlySpan<byte> format)
        {
            if (format.Length < 16) throw Broken("is cut off");
            int coding = BinaryPrimitives.ReadInt16LittleEndian(format);
            int count = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
            int rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
            int bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
            // Coding 1 is uncompressed PCM. The rate must match because a voice advances one frame
            // per mixed frame, without resampling.
            if (coding != 1 || bits != 16 || count is not (1 or 2) || rate != Mixer.Rate)
                throw Broken($"has {count} channels of {bits} bits at {rate} Hz, wanted are 1 or 2 of 16 bits at {Mixer.Rate} Hz");
            return count;
        }

        InvalidDataException Broken(string why) => new($"The sound {name} {why}.");
    }

    public void Dispose() => memory?.Dispose();

    static string Tag(ReadOnlySpan<byte> file, int at) => Encoding.ASCII.GetString(file.Slice(at, 4));
}
