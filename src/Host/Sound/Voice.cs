namespace Lobbyhop.Host.Sound;

/// <summary>One recording while it plays. Every change of loudness takes a few milliseconds, so that nothing clicks.</summary>
public sealed class Voice(float volume, bool loop)
{
    const float RampPerFrame = 1 / (.006f * Mixer.Rate);

    // The game's thread sets volume and state; only the mixing thread writes position and gain.
    volatile float volume = volume;
    volatile bool loop = loop;
    volatile bool paused, stopped, ended;
    Recording sound = null!;
    int position;
    float gain = volume;

    public float Volume { get => volume; set => volume = value; }
    public bool Loop { get => loop; set => loop = value; }
    public bool Paused { get => paused; set => paused = value; }

    /// <summary>True until the clip's end or <see cref="Stop"/>, also while paused.</summary>
    public bool Playing => !stopped && !ended;

    public void Stop() => stopped = true;

    /// <summary>Before the mixer gets it.</summary>
    internal void Load(Recording recording) => sound = recording;

    float WantedGain => paused || stopped ? 0 : volume;

    /// <summary>Adds the next samples to the mix. False when the voice has ended.</summary>
    internal bool MixInto(Span<float> stereo)
    {
        if (stopped && position == 0) return End();
        float wanted = WantedGain;
        for (int i = 0; i < stereo.Length;)
        {
            if (gain == 0 && wanted == 0 && (paused || stopped)) return !stopped || End();
            if (position >= sound.Frames && !Rewind()) return End();
            int frames = Math.Min((stereo.Length - i) / 2, sound.Frames - position);
            if (gain == wanted) AddSteady(stereo.Slice(i, frames * 2));
            else frames = AddRamp(stereo.Slice(i, frames * 2), wanted);
            position += frames;
            i += frames * 2;
        }
        return true;
    }

    /// <summary>Advances without mixing.</summary>
    internal bool Skip(int frames)
    {
        if (stopped) return End();
        gain = WantedGain;
        if (paused) return true;
        long next = (long)position + frames;
        if (next >= sound.Frames && (!loop || sound.Frames == 0)) return End();
        position = (int)(next % sound.Frames);
        return true;
    }

    void AddSteady(Span<float> stereo)
    {
        float scale = gain / 32768;
        var samples = sound.Samples[(position * sound.Channels)..];
        if (sound.Channels == 2)
            for (int i = 0; i < stereo.Length; i++) stereo[i] += samples[i] * scale;
        else
            for (int i = 0; i < stereo.Length; i++) stereo[i] += samples[i >> 1] * scale;
    }

    int AddRamp(Span<float> stereo, float wanted)
    {
        int right = sound.Channels - 1;
        int frames = 0;
        var samples = sound.Samples;
        for (int i = 0; i < stereo.Length && gain != wanted; i += 2, frames++)
        {
            float missing = wanted - gain;
            gain = Math.Abs(missing) <= RampPerFrame ? wanted : gain + MathF.CopySign(RampPerFrame, missing);
            int at = (position + frames) * sound.Channels;
            stereo[i] += samples[at] * gain / 32768;
            stereo[i + 1] += samples[at + right] * gain / 32768;
        }
        return frames;
    }

    bool Rewind()
    {
        position = 0;
        return loop && sound.Frames > 0;
    }

    internal bool End()
    {
        ended = true;
        sound.Dispose();
        return false;
    }
}
