/*
 * Packs a clip into the bytes of a WAV file: a header of 44 bytes, then the samples, left before
 * right.
 */
using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

public static class WavFile
{
    /// <summary>16 bits; one channel when both say the same.</summary>
    public static byte[] Write(Stereo sound)
    {
        short channels = (short)(sound.Left.AsSpan().SequenceEqual(sound.Right) ? 1 : 2);
        int size = sound.Length * channels * 2;
        var file = new MemoryStream(44 + size);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // The size of all that follows this number: the whole file without its first 8 bytes.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write(channels);
        writer.Write(Instrument.Rate);
        writer.Write(Instrument.Rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (int i = 0; i < sound.Length; i++)
        {
            // Samples must lie within -1 and 1 to fit 16 bits; Studio's Bend keeps them within
            // .87, which gives 28507 here.
            writer.Write((short)MathF.Round(sound.Left[i] * 32767));
            if (channels == 2) writer.Write((short)MathF.Round(sound.Right[i] * 32767));
        }
        return file.ToArray();
    }
}
