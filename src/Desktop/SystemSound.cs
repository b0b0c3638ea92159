using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>
/// The system's default sound device. It plays a single stream that the engine fills, and which moves along when another
/// device becomes the default.
/// </summary>
internal sealed unsafe class SystemSound : ISoundDevice
{
    private const int Rate = 44100;

    // The callback must be a static function without an instance. A process has only one sound card.
    private static volatile FillSamples? current;

    private readonly Lock gate = new();
    private SDL_AudioStream* stream;

    public bool Start(FillSamples fill)
    {
        lock (gate)
        {
            Close();
            current = fill;
            SDL_AudioSpec format = new() { format = SDL_AUDIO_F32, channels = 2, freq = Rate };

            if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            {
                // PulseAudio has only one buffer, where others have two. With SDL's usual 1024 samples, it runs dry on a busy machine.
                if (SDL_GetCurrentAudioDriver() == "pulseaudio")
                    SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "1536"u8);

                stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
            }

            return stream != null && SDL_ResumeAudioStreamDevice(stream);
        }
    }

    public void Dispose()
    {
        lock (gate)
            Close();
    }

    private void Close()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream);

        stream = null;
        current = null;

        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint _, SDL_AudioStream* stream, int missingBytes, int __)
    {
        Span<float> samples = stackalloc float[1024];

        for (int missing = missingBytes / sizeof(float); missing > 0; missing -= samples.Length)
        {
            samples = samples[..Math.Min(samples.Length, missing)];
            current?.Invoke(samples);

            fixed (float* start = samples)
                SDL_PutAudioStreamData(stream, (nint)start, samples.Length * sizeof(float));
        }
    }
}
