using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>The player's switches for sounds and music. Each is two buttons, one for either state, of which one is seen.</summary>
public sealed class SoundSwitches : Component
{
    public Button btnSound = null!, btnSoundOff = null!, btnMusic = null!, btnMusicOff = null!;

    /// <summary>The sound switch clicks before the volume changes: heard when the sounds go off, not when they come on.</summary>
    public bool clicksFirst;

    static string Music => GamePlayManager.Instance is { inGame: true } ? AudioConstant.Bg_Gameplay : AudioConstant.Bg_Map;

    protected override void OnCreate()
    {
        btnSound.Silent = btnSoundOff.Silent = clicksFirst;
        btnSound.AddListener(() => SetSound(0));
        btnSoundOff.AddListener(() => SetSound(1));
        btnMusic.AddListener(() => SetMusic(0));
        btnMusicOff.AddListener(() => SetMusic(1));
    }

    protected override void OnEnable() => Show();

    void Show()
    {
        bool sound = AudioConstant.GetSoundVolume() > 0, music = AudioConstant.GetMusicVolume() > 0;
        btnSound.Node.Active = sound;
        btnSoundOff.Node.Active = !sound;
        btnMusic.Node.Active = music;
        btnMusicOff.Node.Active = !music;
    }

    void SetSound(float volume)
    {
        if (clicksFirst) AudioManager.Instance.PlayButtonAudio();
        AudioConstant.SetSoundVolume(volume);
        Show();
    }

    void SetMusic(float volume)
    {
        AudioConstant.SetMusicVolume(volume);
        Show();
        if (volume > 0) AudioManager.Instance.PlayAudio(Music);
        else AudioManager.Instance.StopSingleAudio(Music);
    }
}
