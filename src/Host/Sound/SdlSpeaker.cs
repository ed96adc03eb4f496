/*
 * Feeds the mixer's output to an SDL audio stream. Start opens the default device, or the dummy
 * driver if that fails; SDL then calls Fill whenever the stream wants data, and Fill pulls it from
 * the mixer. Playback is thus timed by these callbacks, and Step has nothing to do. The handle
 * leads the static callback back to this object, so it has to outlive the stream.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Sound;

/// <summary>The computer's own speakers. Without a sound card it keeps time in silence.</summary>
public sealed unsafe class SdlSpeaker : ISpeaker
{
    const int ChunkFrames = 1024;

    readonly float[] chunk = new float[ChunkFrames * 2];
    Mixer mixer = null!;
    SDL_AudioStream* stream;
    GCHandle self;

    /// <summary>The audio driver's name; "dummy" is the silent one.</summary>
    public string Driver { get; private set; } = "";

    public void Start(Mixer mixer)
    {
        // Mixer and handle are set before Open, because Fill can run on another thread as soon as
        // the device resumes.
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
        if (Open()) return;
        Log.Info($"No sound card: {SDL_GetError()}");
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (!Open()) Log.Error($"No sound at all: {SDL_GetError()}");
    }

    bool Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null)
        {
            // SDL picks its driver on initialisation, so audio must be shut down again for the
            // "dummy" hint to count in the second Open.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        Driver = SDL_GetCurrentAudioDriver() ?? "";
        // SDL opens such a device paused.
        SDL_ResumeAudioStreamDevice(stream);
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(IntPtr self, SDL_AudioStream* stream, int bytesWanted, int _)
    {
        var speaker = (SdlSpeaker)GCHandle.FromIntPtr(self).Target!;
        // A frame is 8 bytes: 10000 wanted bytes are 1250 frames, mixed as 1024 and then 226.
        for (int frames = bytesWanted / (2 * sizeof(float)); frames > 0; frames -= ChunkFrames)
        {
            var part = speaker.chunk.AsSpan(0, Math.Min(frames, ChunkFrames) * 2);
            speaker.mixer.Mix(part);
            // SDL copies the samples, so the next round can reuse the chunk.
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (IntPtr)samples, part.Length * sizeof(float));
        }
    }

    public void Step(double realSeconds) { }

    public void SetPaused(bool paused)
    {
        if (stream == null) return;
        if (paused) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        if (stream != null)
        {
            SDL_DestroyAudioStream(stream);
            stream = null;
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        // Comes after the stream is destroyed, since Fill needs the handle until then.
        if (self.IsAllocated) self.Free();
    }
}
