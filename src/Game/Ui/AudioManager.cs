/*
 * Plays clips through one source per name, made at the first play and kept until StopAll.
 * PlayAudio takes the volume from the player's music or sound setting, and Source looks for the
 * clip among the hotel's own before the common and guest ones. PlayMusicMap loads the hotel's
 * clips when the hotel has changed and decides whether the map's music starts again.
 */
using Lobbyhop.Host.Sound;

/// <summary>Plays all sound, by clip name. A name has one source: played again, it starts again.</summary>
public sealed class AudioManager : SingletonPersistent<AudioManager>
{
    readonly Dictionary<string, SoundSource> dicAudioPlay = [];
    readonly Dictionary<string, Clip> dicClipGamePlay = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// The hotel whose clips were last loaded by PlayMusicMap; -1 stands for none.
    /// </summary>
    int previousHotel = -1;

    /// <summary>The map's music is playing, and it is the one that hotels share.</summary>
    bool isPlayMusicMapDefault;

    protected override void OnRegister() => Stage.ButtonClicked += PlayButtonAudio;

    static TableAudio Lists => TableManager.Instance.tableAudio;
    public bool IsAudioLoop(string audioName) => Lists.audio_loop.Contains(audioName);
    public bool IsMusic(string audioName) => Lists.music.Contains(audioName);

    float VolumeOf(string audioName) => IsMusic(audioName) ? AudioConstant.GetMusicVolume() : AudioConstant.GetSoundVolume();

    public void PlayAudio(string audioName)
    {
        float volume = VolumeOf(audioName);
        // At volume 0 nothing is started and no source is made, but a source already playing under
        // this name is not stopped.
        if (volume <= 0 || Source(audioName) is not { } source) return;
        source.Volume = volume;
        source.Play();
    }

    SoundSource? Source(string audioName)
    {
        // A known source keeps the clip it was made with, even if the hotel's clips have changed
        // since; only StopAll makes the name be looked up again.
        if (dicAudioPlay.TryGetValue(audioName, out var known)) return known;
        if ((dicClipGamePlay.GetValueOrDefault(audioName) ?? Stage.Sound.Find("common/" + audioName)
            ?? Stage.Sound.Find("guests/" + audioName)) is not { } clip)
        {
            Log.Error("no sound " + audioName + " in the resources");
            return null;
        }
        var source = new Node(audioName, Node).Add<SoundSource>();
        (source.Clip, source.Loop) = (clip, IsAudioLoop(audioName));
        return dicAudioPlay[audioName] = source;
    }

    public void PlayButtonAudio() => PlayAudio(AudioConstant.Sound_Button);
    public void PlaySoundBubble() => PlayAudio(AudioConstant.Bubble_Food);

    public void PlaySoundThank(bool isMale, int indexSound) =>
        PlayAudio((isMale ? AudioConstant.listSoundThankMale : AudioConstant.listSoundThankGirl)[indexSound]);

    /// <summary>
    /// Ends sounds as well as music. The nodes are destroyed, so the dictionary must be emptied
    /// too, or PlayAudio would use dead sources.
    /// </summary>
    public void StopAll()
    {
        foreach (var source in dicAudioPlay.Values)
        {
            source.Stop();
            source.Node.Destroy();
        }
        dicAudioPlay.Clear();
        isPlayMusicMapDefault = false;
    }

    public void PauseAll()
    {
        foreach (var source in dicAudioPlay.Values) source.Pause();
    }

    /// <summary>With the volumes as they are now.</summary>
    public void UnPauseAll()
    {
        foreach (var (name, source) in dicAudioPlay)
        {
            source.Volume = VolumeOf(name);
            source.Resume();
        }
    }

    public void PauseSingleAudio(string audioName) => dicAudioPlay.GetValueOrDefault(audioName)?.Pause();
    public void UnPauseSingleAudio(string audioName) => dicAudioPlay.GetValueOrDefault(audioName)?.Resume();
    public void StopSingleAudio(string audioName) => dicAudioPlay.GetValueOrDefault(audioName)?.Stop();

    /// <summary>The hotel's own clips, which go before the common ones.</summary>
    public void CacheAudioGameplay(IEnumerable<Clip> clips)
    {
        // The first clip of a name stays. Names differing only in case count as the same here.
        foreach (var clip in clips) dicClipGamePlay.TryAdd(clip.Name, clip);
    }

    public void ClearCacheAudioGameplay() => dicClipGamePlay.Clear();

    /// <summary>A hotel's own music always starts; the common one goes on if it is playing.</summary>
    public void PlayMusicMap()
    {
        int hotel = GamePlay.GamePlayManager.currentHotel;
        if (previousHotel != hotel)
        {
            ClearCacheAudioGameplay();
            GamePlay.ResourceManager.Instance.LoadAudioGameplay();
            previousHotel = hotel;
        }
        bool own = dicClipGamePlay.ContainsKey(AudioConstant.Bg_Map);
        if (own || !isPlayMusicMapDefault)
        {
            // Without this, Source would return the previous hotel's map music.
            StopAll();
            PlayAudio(AudioConstant.Bg_Map);
        }
        // Must follow StopAll, which sets the flag to false. With the common music it becomes
        // true, so the next call leaves that music running; with a hotel's own it stays false.
        isPlayMusicMapDefault = !own;
    }

    public void PlayMusicDeco()
    {
        ClearCacheAudioGameplay();
        PlayAudio(AudioConstant.Bg_Map);
    }

    /// <summary>The next time the map's music starts again.</summary>
    public void ResetMusicMap() => isPlayMusicMapDefault = false;
    /// <summary>
    /// Makes the next PlayMusicMap load the clips again even for the same hotel, which is needed
    /// once they have been cleared.
    /// </summary>
    public void SetPreviousHotelPlayMapToDefault() => previousHotel = -1;
}
