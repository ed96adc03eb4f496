/*
 * Measures recordings by their samples, so that a bad clip is found without listening. One test
 * checks each clip alone and gathers all faults before it fails; the other compares the loudness
 * within groups of clips. The helpers below work on interleaved 16-bit samples, in which a stereo
 * sound alternates left and right.
 */
using Lobbyhop.Host.Sound;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>Listens to every clip that the game ships with.</summary>
public class ClipTests : IDisposable
{
    /// <summary>
    /// Samples of one channel in a fifth of a second.
    /// </summary>
    const int Fifth = Mixer.Rate / 5;

    readonly Stage stage = new(new StageOptions { Content = Content.OfProgram });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void No_clip_is_too_loud_clicks_or_hurts()
    {
        var faults = new List<string>();
        var clips = stage.Sound.FindAll("");
        foreach (var clip in clips)
        {
            var sound = clip.Recording;
            bool loops = clip.Name.StartsWith("Bg_");
            // Full scale is 32768, and 20 * log10(29000 / 32768) is about -1.06 dB.
            if (Peak(sound) > 29000) faults.Add($"{clip} goes above -1 dB");
            if (loops && clip.Seconds < 60) faults.Add($"{clip} is too short for music");
            if (Edge(sound, loops) > 700) faults.Add($"{clip} clicks at its start or end");
            if (Sharpness(sound) > .25) faults.Add($"{clip} is shrill");
        }
        Assert.Empty(faults);
        // Without clips there are no faults either, so an empty search must not pass.
        Assert.True(clips.Count > 50);
    }

    /// <summary>Heard one after the other, none of a family may stand out.</summary>
    [Theory]
    [InlineData("Open_Popup Close_Popup Sound_Button Bubble_Food")]
    [InlineData("Collect_Coin Clean_Done Cook_Done Open_Small_Gift")]
    [InlineData("Game_Win Game_Lose Mini_Game_Win")]
    [InlineData("Man_Good_Job Man_Nice Man_Thank Man_Yeah Girl_Good_Job Girl_Nice Girl_Thank Girl_Yeah")]
    public void Families_are_equally_loud(string family)
    {
        var loudness = family.Split(' ').Select(name => Loudness(stage.Sound.Find("common/" + name)!.Recording)).ToList();
        Assert.True(loudness.Max() - loudness.Min() < 5, string.Join(' ', loudness));
    }

    /// <summary>The jump into the first sample, and from the last one to silence or round to the first.</summary>
    static int Edge(Recording sound, bool loops)
    {
        int edge = 0;
        for (int channel = 0; channel < sound.Channels; channel++)
        {
            // The last samples of the channels stand in order at the end: with two channels,
            // channel 0 reads ^2 and channel 1 reads ^1.
            int first = sound.Samples[channel], last = sound.Samples[^(sound.Channels - channel)];
            edge = Math.Max(edge, loops ? Math.Abs(first - last) : Math.Max(Math.Abs(first), Math.Abs(last)));
        }
        return edge;
    }

    static int Peak(Recording sound)
    {
        int peak = 0;
        // Widened to int first, because Math.Abs throws for the short -32768.
        foreach (short sample in sound.Samples) peak = Math.Max(peak, Math.Abs((int)sample));
        return peak;
    }

    /// <summary>How much of the sound lies above some 5 kHz.</summary>
    static double Sharpness(Recording sound)
    {
        // Starting at 1 keeps silence from dividing zero by zero.
        double all = 1, sharp = 0, low = 0;
        var samples = sound.Samples;
        // Steps over whole frames, so only the first channel is measured.
        for (int i = 0; i < samples.Length; i += sound.Channels)
        {
            // A simple low-pass moves halfway to each sample; what it misses counts as sharp. A
            // first sample of 1000 gives low 500 and adds 500² to sharp against 1000² to all.
            low += (samples[i] - low) * .5;
            all += Math.Pow(samples[i], 2);
            sharp += Math.Pow(samples[i] - low, 2);
        }
        return sharp / all;
    }

    /// <summary>Decibels of the loudest fifth of a second.</summary>
    static double Loudness(Recording sound) =>
        10 * Math.Log10(sound.Samples.ToArray().Chunk(Fifth * sound.Channels)
            .Max(part => part.Sum(s => (double)s * s) / sound.Channels / Fifth));
}
