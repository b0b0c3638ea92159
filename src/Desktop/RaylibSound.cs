using System.Runtime.InteropServices;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>The sound card. It plays a single stream that the engine fills.</summary>
internal sealed unsafe class RaylibSound : ISoundDevice
{
    private const int Rate = 44100;
    private const int Pairs = 1024;

    /// <summary>raylib plays a centred stream at a volume of √½, which this factor compensates.</summary>
    private const float Middle = 1.41421356f;

    // The callback must be a static function without an instance. A process has only one sound card.
    private static volatile FillSamples? current;

    private readonly Lock gate = new();
    private AudioStream? stream;

    public bool Start(FillSamples fill)
    {
        lock (gate)
        {
            Close();
            Raylib.InitAudioDevice();

            if (!Raylib.IsAudioDeviceReady())
                return false;

            current = fill;
            Raylib.SetAudioStreamBufferSizeDefault(Pairs);
            AudioStream opened = Raylib.LoadAudioStream(Rate, sampleSize: 32, channels: 2);
            Raylib.SetAudioStreamCallback(opened, &Fill);
            Raylib.SetAudioStreamVolume(opened, Middle);
            Raylib.PlayAudioStream(opened);
            stream = opened;
            return true;
        }
    }

    public void Dispose()
    {
        lock (gate)
            Close();
    }

    private void Close()
    {
        current = null;

        if (stream is { } opened)
            Raylib.UnloadAudioStream(opened);

        stream = null;

        if (Raylib.IsAudioDeviceReady())
            Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static void Fill(void* samples, uint pairs)
    {
        Span<float> output = new(samples, (int)pairs * 2);

        if (current is { } fill)
            fill(output);
        else
            output.Clear();
    }
}
