namespace Lobbyhop.Host.Sound;

/// <summary>Takes the mix as time goes by, and so keeps the time of everything that plays.</summary>
public interface ISpeaker : IDisposable
{
    void Start(Mixer mixer);

    /// <summary>Once a frame, for speakers without a clock of their own.</summary>
    void Step(double realSeconds);

    /// <summary>Stands still while the game is minimised.</summary>
    void SetPaused(bool paused);
}
