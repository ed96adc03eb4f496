namespace Lobbyhop.Host.Sound;

/// <summary>Plays one clip at a time: from its beginning whenever the node is shown, until it is hidden.</summary>
public sealed class SoundSource : Component
{
    Voice? voice;

    public Clip? Clip { get; set; }

    public bool Loop
    {
        get;
        set { field = value; voice?.Loop = value; }
    }

    /// <summary>0 to 1, also while it plays.</summary>
    public float Volume
    {
        get;
        set { field = value; voice?.Volume = value; }
    } = 1;

    /// <summary>True until the clip's end, also while paused.</summary>
    public bool IsPlaying => voice is { Playing: true };
    public bool IsPaused => voice is { Playing: true, Paused: true };

    /// <summary>From the beginning, also when it plays already.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && IsActive) voice = Stage.Sound.Play(Clip, Volume, Loop);
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    public void Pause() => voice?.Paused = true;

    /// <summary>Goes on where <see cref="Pause"/> came; a stopped source stays silent.</summary>
    public void Resume() => voice?.Paused = false;

    protected internal override void OnEnable() => Play();
    protected internal override void OnDisable() => Stop();
}
