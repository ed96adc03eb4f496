/*
 * Plays clips through the AudioManager of a headless game and judges the result by the SoundSource
 * components below its node. Each source's node bears the name of its clip, so the helpers find a
 * sound by name and see whether it plays. The tests cover button clicks, missing clips, volumes,
 * pausing and the map's music, which depends on the current hotel. AudioManager is reached through
 * a static Instance, so each test makes its own game first and disposes of it at the end.
 */
using GamePlay;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Sound;

namespace Lobbyhop.Tests;

public sealed class AudioTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    static AudioManager Audio => AudioManager.Instance;
    static SoundSource[] Sources => Audio.Node.GetAllBelow<SoundSource>().ToArray();
    /// <summary>
    /// Gives null both when no source has the name and when the one that has it is silent.
    /// </summary>
    static SoundSource? Playing(string name) => Sources.FirstOrDefault(s => s.Node.Name == name && s.IsPlaying);
    /// <summary>
    /// Two hotels' music shares the name Bg_Map, so the number of frames shows which recording was
    /// loaded.
    /// </summary>
    static int LengthOf(SoundSource source) => source.Clip!.Recording.Frames;

    [Fact]
    public void Buttons_click_but_those_of_the_top_bar_do_not()
    {
        TopBarManager.Instance.ShowTopBarGem(true);
        game.Run(.1f);
        game.Tap(game.Bar.btnAddGem);
        // The open shop proves that the tap arrived, so the missing click sound is not due to a
        // missed button.
        Assert.True(PopupManager.Instance.IsActivePopup(UIConstants.UIShop));
        Assert.Null(Playing(AudioConstant.Sound_Button));

        game.Open<UIPopup>(UIConstants.UISetting).Node.GetAllBelow<Button>().First(b => b.Node.Name == "btnLanguage").Click();
        Assert.NotNull(Playing(AudioConstant.Sound_Button));
    }

    [Fact]
    public void Every_clip_that_the_game_names_is_there()
    {
        // IsLiteral picks the constants; those starting with Key are left out, and the two lists
        // of thanks are added since they are no constants.
        var names = typeof(AudioConstant).GetFields().Where(f => f.IsLiteral && !f.Name.StartsWith("Key"))
            .Select(f => (string)f.GetRawConstantValue()!)
            .Concat(AudioConstant.listSoundThankMale).Concat(AudioConstant.listSoundThankGirl).ToList();
        foreach (string name in names) Audio.PlayAudio(name);
        Assert.Empty(LoggedErrors.Take());
        // Comparing the whole sequence shows that each name got a source of its own, in the order
        // played. A name listed twice would fail here, as a repeated clip uses one source.
        Assert.Equal(names, Sources.Select(s => s.Node.Name));
        Audio.PlayAudio("No_Such_Clip");
        Assert.Equal(["no sound No_Such_Clip in the resources"], LoggedErrors.Take());
    }

    [Fact]
    public void Music_and_sounds_have_volumes_of_their_own_and_silence_starts_nothing()
    {
        AudioConstant.SetMusicVolume(.5f);
        Audio.PlayAudio(AudioConstant.Bg_Map);
        Audio.PlayAudio(AudioConstant.Car);
        Audio.PlayAudio(AudioConstant.Car);
        // Three plays leave two sources: the music at half volume and looping, and the car, played
        // twice, at full volume and not looping.
        Assert.Equal([(.5f, true), (1f, false)], Sources.Select(s => (s.Volume, s.Loop)));

        AudioConstant.SetSoundVolume(-1);
        Audio.PlayAudio(AudioConstant.Open_Gift);
        Assert.Null(Playing(AudioConstant.Open_Gift));
        // A new volume does not reach a sound that is already running. It arrives after PauseAll
        // and UnPauseAll, and the -1 has then become 0.
        Assert.Equal(1, Playing(AudioConstant.Car)!.Volume);
        Audio.PauseAll();
        Audio.UnPauseAll();
        Assert.Equal(0, Playing(AudioConstant.Car)!.Volume);
        Audio.StopAll();
        Assert.Empty(Sources);
    }

    [Theory]
    [InlineData(.94f, true)]
    [InlineData(1, false)]
    public void A_click_is_heard_unless_the_button_is_only_a_shade(float pressedScale, bool heard)
    {
        // Makes sure that the manager exists before the button clicks.
        Assert.NotNull(Audio);
        // A pressed scale of 1 means that the button does not shrink, which marks it as a mere
        // shade and keeps it silent; .94 gives an ordinary button.
        var button = new Node("button", game.Stage.Lasting).Add<Button>();
        button.PressedScale = pressedScale;
        button.Click();
        Assert.Equal(heard, Playing(AudioConstant.Sound_Button) != null);
    }

    [Fact]
    public void The_maps_music_goes_on_until_a_hotel_brings_its_own()
    {
        void Visit(int hotel)
        {
            // The hotel must be set first, because PlayMusicMap chooses the recording by it.
            GamePlayManager.currentHotel = hotel;
            Audio.PlayMusicMap();
        }

        // Gives hotel 2 a Bg_Map of its own, made from another sound so that its length differs
        // from the common one.
        game.Bring("sounds/hotel2/Bg_Map.wav", game.Stage.Content.Read("sounds/common/Fire_Work.wav")!);

        Visit(1);
        var common = Playing(AudioConstant.Bg_Map);
        Audio.PlayAudio(AudioConstant.Car);
        Visit(1);
        // The same source must still be playing: a second visit to the same hotel neither restarts
        // the music nor stops other sounds.
        Assert.Equal(common, Playing(AudioConstant.Bg_Map));
        Assert.NotNull(Playing(AudioConstant.Car));

        Visit(2);
        // A change of music stops the other sounds as well, unlike the repeated visit above.
        Assert.Null(Playing(AudioConstant.Car));
        Assert.NotEqual(LengthOf(common!), LengthOf(Playing(AudioConstant.Bg_Map)!));
        Visit(1);
        Assert.Equal(LengthOf(common!), LengthOf(Playing(AudioConstant.Bg_Map)!));
        common = Playing(AudioConstant.Bg_Map);
        // After a reset even the same hotel gets a new source, so the sources are compared here
        // and not the lengths.
        Audio.ResetMusicMap();
        Visit(1);
        Assert.NotEqual(common, Playing(AudioConstant.Bg_Map));

        // As every change of scenes does.
        Audio.StopAll();
        // The hotel is unchanged, yet the music has to start again: having played for this hotel
        // before must not count once the sounds were stopped.
        Visit(1);
        Assert.NotNull(Playing(AudioConstant.Bg_Map));
    }

    [Fact]
    public void One_sound_pauses_and_resumes_while_the_others_play_on()
    {
        Audio.PlayAudio(AudioConstant.Bg_Map);
        Audio.PlayAudio(AudioConstant.Car);
        Audio.PauseSingleAudio(AudioConstant.Bg_Map);
        // Open_Gift was never played, so pausing it must neither fail nor add a source to the two
        // below.
        Audio.PauseSingleAudio(AudioConstant.Open_Gift);
        Assert.Equal([true, false], Sources.Select(s => s.IsPaused));
        Audio.UnPauseSingleAudio(AudioConstant.Bg_Map);
        Assert.All(Sources, source => Assert.True(source is { IsPlaying: true, IsPaused: false }));
    }
}
