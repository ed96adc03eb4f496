using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Sound;

/// <summary>What the player hears. Clips are played by a <see cref="SoundSource"/>.</summary>
public sealed class Speakers : IDisposable
{
    readonly ISpeaker speaker;
    readonly Content content;
    readonly Mixer mixer = new() { Gain = 2 };

    public Speakers(ISpeaker speaker, Content content)
    {
        this.speaker = speaker;
        this.content = content;
        speaker.Start(mixer);
    }

    /// <summary>The clip of that path below "sounds", such as "common/Open_Gift"; null when there is none.</summary>
    public Clip? Find(string path) => content.Has(FileOf(path)) ? Make(FileOf(path)) : null;

    /// <summary>All clips of a folder below "sounds".</summary>
    public IReadOnlyList<Clip> FindAll(string folder) =>
        [.. content.List($"sounds/{folder}").Where(path => path.EndsWith(".wav", StringComparison.OrdinalIgnoreCase)).Select(Make)];

    Clip Make(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        return new Clip(name, () => Recording.Read(name, content.Read(file) ?? throw new FileNotFoundException(file)),
            readMusic: () => ReadMusic(name, file));
    }

    Recording ReadMusic(string name, string file)
    {
        MusicMemory? memory = null;
        try
        {
            if (!content.Read(file, size => (memory = new(size)).GetSpan())) throw new FileNotFoundException(file);
            return Recording.Read(name, memory!.Memory, memory);
        }
        catch
        {
            memory?.Dispose();
            throw;
        }
    }

    static string FileOf(string path) => $"sounds/{path}.wav";

    /// <summary>
    /// A loop is music of many megabytes, so it starts when another thread has read it, and takes memory only while it plays.
    /// </summary>
    internal Voice Play(Clip clip, float volume, bool loop)
    {
        if (!loop) return mixer.Play(clip.Recording, volume, loop);
        var voice = new Voice(volume, loop);
        BackgroundTasks.Run(clip, music => mixer.Play(music.ReadMusic(), voice));
        return voice;
    }

    internal void Step(double realSeconds) => speaker.Step(realSeconds);

    internal void SetPaused(bool paused) => speaker.SetPaused(paused);

    public void Dispose()
    {
        speaker.Dispose();
        mixer.Dispose();
    }
}
