/*
 * Renders one score to a WAV file and prints its length and loudness; a ScoreError gives exit code
 * 1 instead.
 */
namespace Lobbyhop.Pack.Sounds;

/// <summary>"record common/Bg_Map out.wav": one clip to listen to, without a build.</summary>
public static class RecordCommand
{
    public static int Run(string contentFolder, string clip, string file)
    {
        using var content = new Content([contentFolder]);
        var library = new ScoreLibrary(content);
        try
        {
            var sound = Studio.Record(library.Read(ScoreLibrary.Folder + clip + ScoreLibrary.Ending, library.ReadBand()));
            File.WriteAllBytes(file, WavFile.Write(sound));
            Console.WriteLine($"{sound.Length / 44100.0:F2} s, loudness {Loudness.Of(sound):F1} dB");
            return 0;
        }
        catch (ScoreError e)
        {
            // The line may also be one of instruments.txt, since ReadBand throws the same kind of
            // error.
            Console.WriteLine($"line {e.Line}: {e.Message}");
            return 1;
        }
    }
}
