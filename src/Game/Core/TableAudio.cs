public sealed class TableAudio
{
    public List<string> audio_loop = [];

    /// <summary>Played at the volume of the music.</summary>
    public List<string> music = [];
}
