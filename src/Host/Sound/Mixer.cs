namespace Lobbyhop.Host.Sound;

/// <summary>Sums all playing voices. Outputs call it from their own threads.</summary>
public sealed class Mixer : IDisposable
{
    /// <summary>Stereo frames a second, for every clip and the mix.</summary>
    public const int Rate = 44100;

    /// <summary>Above this level the sum is compressed, so that many sounds at once do not clip.</summary>
    const float Knee = .75f;

    /// <summary>How much louder than its clips the whole is: a clip alone leaves room for many others.</summary>
    public float Gain { get; init; } = 1;

    readonly List<Voice> voices = [];
    readonly Lock gate = new();

    public Voice Play(Recording sound, float volume, bool loop) => Play(sound, new Voice(volume, loop));

    internal Voice Play(Recording sound, Voice voice)
    {
        voice.Load(sound);
        lock (gate) voices.Add(voice);
        return voice;
    }

    /// <summary>Fills the span with the next interleaved stereo samples.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].MixInto(stereo)) voices.RemoveAt(i);
        }
        foreach (ref float sample in stereo)
        {
            sample *= Gain;
            if (Math.Abs(sample) > Knee) sample = Bend(sample);
        }
    }

    /// <summary>Lets time pass in silence.</summary>
    public void Skip(int frames)
    {
        lock (gate)
        {
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].Skip(frames)) voices.RemoveAt(i);
        }
    }

    /// <summary>Ends all voices. Nothing may mix any more.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            foreach (var voice in voices) voice.End();
            voices.Clear();
        }
    }

    static float Bend(float sample)
    {
        float over = (Math.Abs(sample) - Knee) / (1 - Knee);
        return MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over), sample);
    }
}
