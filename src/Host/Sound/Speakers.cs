using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Sound;

/// <summary>What the player hears. Clips are played by a <see cref="SoundSource"/>.</summary>
public sealed class Speakers : IDisposable
{
    readonly ISpeaker speaker;
    readonly Content content;
    readonly Mixer mixer = new();
    readonly Dictionary<string, Clip?> clips = new(StringComparer.OrdinalIgnoreCase);

    public Speakers(ISpeaker speaker, Content content)
    {
        this.speaker = speaker;
        this.content = content;
        speaker.Start(mixer);
    }

    /// <summary>The clip of that name from the folder "sounds", read once; null when there is none.</summary>
    public Clip? Find(string name)
    {
        if (clips.TryGetValue(name, out var clip)) return clip;
        var file = content.Read($"sounds/{name}.wav");
        return clips[name] = file == null ? null : Clip.Read(name, file);
    }

    internal Voice Play(Clip clip, float volume, bool loop) => mixer.Play(clip, volume, loop);

    internal void Step(double realSeconds) => speaker.Step(realSeconds);

    internal void SetPaused(bool paused) => speaker.SetPaused(paused);

    public void Dispose() => speaker.Dispose();
}
