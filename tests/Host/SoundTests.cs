/*
 * Checks sound sources, the mixer and the speaker, mostly without a sound card. A stage without a
 * given speaker lets its sources keep time by its frames; with a Listener, the test calls Mix
 * itself and looks at the samples. Mix fills its array with left and right in turn, so a stretch
 * of time needs two floats for each sample. Clips load in the background, and a test that depends
 * on their content waits with BackgroundTasks.Finish.
 */
using System.Runtime.InteropServices;
using Lobbyhop.Host.Sound;
using SDL;

namespace Lobbyhop.Tests;

public class SoundTests
{
    const int Tenth = Mixer.Rate / 10;

    [Fact]
    public void A_source_keeps_time_without_a_sound_card()
    {
        using var stage = new Stage();
        var source = Add(stage, Tone(seconds: 1));
        Assert.True(source.IsPlaying);
        stage.Frame(.9);
        Assert.True(source.IsPlaying);
        source.Pause();
        stage.Frame(5);
        Assert.True(source.IsPlaying);
        source.Resume();
        // .9 + .2 s is past the end of the one-second tone, while the 5 s in pause didn't count. A
        // paused source still says that it is playing.
        stage.Frame(.2);
        Assert.False(source.IsPlaying);

        // Resuming a finished source doesn't start it again, but switching its node off and on
        // plays it from the beginning.
        source.Resume();
        Assert.False(source.IsPlaying);
        source.Node.Active = false;
        source.Node.Active = true;
        Assert.True(source.IsPlaying);
        source.Loop = true;
        stage.Frame(60);
        Assert.True(source.IsPlaying);
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Music_starts_when_it_has_been_read_unless_it_was_stopped_meanwhile(bool stopped)
    {
        var speaker = new Listener();
        using var stage = new Stage(new StageOptions { Speaker = speaker });
        var disk = new TaskCompletionSource<Recording>();
        var source = new Node("music", stage.Root).Add<SoundSource>();
        // Reading blocks until the test sets the result, which leaves time to stop the source
        // first. The time limit turns a hang into a failure.
        source.Clip = new Clip("music", () => disk.Task.WaitAsync(TimeSpan.FromMinutes(1)).Result);
        source.Loop = true;
        source.Play();
        if (stopped) source.Stop();
        disk.SetResult(Tone(seconds: 1));
        BackgroundTasks.Finish();

        float[] heard = new float[Tenth];
        speaker.Mixer.Mix(heard);
        // The tone peaks at 16000 / 32768, about .49, so .1 tells it clearly from silence.
        Assert.Equal((!stopped, !stopped), (source.IsPlaying, heard.Max() > .1f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_frees_its_memory_when_it_stops_or_the_game_ends(bool stops)
    {
        var speaker = new Listener();
        var memory = new MemoryStream();
        using (var stage = new Stage(new StageOptions { Speaker = speaker }))
        {
            var voice = stage.Sound.Play(new Clip("music", () => new(new byte[Mixer.Rate], 1, memory)), 1, loop: true);
            BackgroundTasks.Finish();
            // The recording is half a second long, as its bytes are 16-bit samples, and this mixes
            // a whole second. The loop still needs the stream, so it must stay open past the first
            // end.
            speaker.Mixer.Mix(new float[Mixer.Rate * 2]);
            Assert.True(memory.CanRead);
            if (stops)
            {
                voice.Stop();
                // The mixer has to run once more after Stop before the stream is expected to be
                // closed.
                speaker.Mixer.Mix(new float[Tenth]);
                Assert.False(memory.CanRead);
            }
        }
        Assert.False(memory.CanRead);
    }

    /// <summary>
    /// Keeps the mixer that the stage hands over and plays nothing by itself, so sound moves on
    /// only when a test calls Mix.
    /// </summary>
    sealed class Listener : ISpeaker
    {
        public Mixer Mixer { get; private set; } = null!;

        public void Start(Mixer mixer) => Mixer = mixer;
        public void Step(double realSeconds) { }
        public void SetPaused(bool paused) { }
        public void Dispose() { }
    }

    [Fact]
    public void Nothing_clicks_whatever_happens_to_a_voice()
    {
        var mixer = new Mixer();
        var heard = new List<float>();
        var voice = mixer.Play(Tone(seconds: 2), 1, loop: true);
        Hear();
        // Each change must be blended in: cutting the tone off at its peak would be a jump of .49,
        // far above the .02 allowed.
        foreach (var change in new Action[] { () => voice.Volume = .2f, () => voice.Paused = true, () => voice.Paused = false, () => voice.Volume = 1, voice.Stop })
        {
            change();
            Hear();
        }
        Assert.Equal(0, heard[^1]);
        Assert.True(heard.Max() > .4f);
        // The tone itself moves by .014 from one sample to the next.
        Assert.True(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max() < .02f);

        void Hear()
        {
            var stretch = new float[Tenth * 2];
            mixer.Mix(stretch);
            // Takes one of the two channels; comparing neighbours across both would hide steps.
            heard.AddRange(stretch.Where((_, i) => i % 2 == 0));
        }
    }

    [Fact]
    public void A_loop_goes_on_in_the_middle_of_a_stretch()
    {
        var mixer = new Mixer();
        mixer.Play(Mono([3276, 6553, 9830]), 1, loop: true);
        var heard = new float[10];
        mixer.Mix(heard);
        // 3276 / 32768 is .1. Five stereo pairs need five samples, so the three are followed by
        // the first two again, without a gap.
        Assert.Equal([.1f, .1f, .2f, .2f, .3f, .3f, .1f, .1f, .2f, .2f], heard.Select(s => MathF.Round(s, 2)));
    }

    [Fact]
    public void Many_loud_sounds_never_leave_the_range()
    {
        var mixer = new Mixer();
        for (int i = 0; i < 12; i++) mixer.Play(Tone(seconds: 1), 1, loop: false);
        var heard = new float[Tenth * 2];
        mixer.Mix(heard);
        // Twelve equal tones add up to nearly 6, which has to be held to 1 and still stay loud.
        Assert.InRange(heard.Max(), .9f, 1);
    }

    [Theory]
    [InlineData("disk", "disk")]
    [InlineData("no such card", "dummy")]
    public void A_speaker_plays_by_itself_and_without_a_card_in_silence(string card, string driver)
    {
        string file = Path.GetTempFileName();
        // The hints must be set before the speaker opens its device. They hold for the whole
        // process, so the driver is reset at the end.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, card);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        var speaker = new SdlSpeaker();
        using (var stage = new Stage(new StageOptions { Speaker = speaker }))
        {
            Assert.Equal(driver, speaker.Driver);
            var source = Add(stage, Tone(seconds: .2f));
            // No frame is run here: the speaker has to pull the sound through by itself, even
            // where the driver is a dummy.
            Assert.True(SpinWait.SpinUntil(() => !source.IsPlaying, TimeSpan.FromSeconds(20)));
        }
        if (driver == "disk") Assert.Contains(File.ReadAllBytes(file), b => b != 0);
        File.Delete(file);
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
    }

    static SoundSource Add(Stage stage, Recording sound)
    {
        // The node stays off until the clip is set, because switching it on is what starts the
        // sound.
        var node = new Node("sound", stage.Root) { Active = false };
        var source = node.Add<SoundSource>();
        source.Clip = new Clip("tone", () => sound);
        node.Active = true;
        return source;
    }

    /// <summary>A soft tone of 200 Hz.</summary>
    static Recording Tone(float seconds) =>
        Mono([.. Enumerable.Range(0, (int)(seconds * Mixer.Rate)).Select(i => (short)(16000 * Math.Sin(i * 200 * Math.Tau / Mixer.Rate)))]);

    /// <summary>
    /// Recording takes raw bytes, so the 16-bit samples are copied as they lie in memory; the 1 is
    /// the number of channels.
    /// </summary>
    static Recording Mono(short[] samples) => new(MemoryMarshal.AsBytes(samples.AsSpan()).ToArray(), 1);
}
