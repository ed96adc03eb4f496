namespace Lobbyhop.Host.Sound;

/// <summary>A sound by its name. It is read when it is first played or measured.</summary>
/// <param name="readMusic">Reads it for one voice, which frees its memory; without it as any other sound.</param>
public sealed class Clip(string name, Func<Recording> read, Func<Recording>? readMusic = null)
{
    readonly Lazy<Recording> recording = new(read);

    public string Name => name;
    public float Seconds => (float)Recording.Frames / Mixer.Rate;
    internal Recording Recording => recording.Value;

    internal Recording ReadMusic() => (readMusic ?? read)();

    public override string ToString() => Name;
}
