namespace Lobbyhop.Host.Sound;

/// <summary>Plays nothing, but every clip takes its time, counted in the stage's frames.</summary>
public sealed class SilentSpeaker : ISpeaker
{
    Mixer? mixer;
    double owed;

    public void Start(Mixer mixer) => this.mixer = mixer;

    public void Step(double realSeconds)
    {
        owed += realSeconds * Mixer.Rate;
        int frames = (int)Math.Min(owed, int.MaxValue);
        owed -= frames;
        mixer?.Skip(frames);
    }

    public void SetPaused(bool paused) { }
    public void Dispose() { }
}
