namespace Lobbyhop.Host.Sound;

/// <summary>An audio output. It pulls samples from the mixer, which drives the time of all playing sounds.</summary>
public interface ISpeaker : IDisposable
{
    void Start(Mixer mixer);

    /// <summary>Once a frame, for speakers without a clock of their own.</summary>
    void Step(double realSeconds);

    /// <summary>Stands still while the game is minimised.</summary>
    void SetPaused(bool paused);
}
