namespace Lobbyhop.Host.Sound;

/// <summary>A sound by its name. It is read when it is first played or measured.</summary>
public sealed class Clip(string name, Func<Recording> read)
{
    readonly Lazy<Recording> recording = new(read);

    public string Name => name;
    public float Seconds => (float)Recording.Frames / Mixer.Rate;
    internal Recording Recording => recording.Value;

    /// <summary>Reads the sound again and does not keep it.</summary>
    internal Recording Read() => read();

    public override string ToString() => Name;
}
