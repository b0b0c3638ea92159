namespace Engine;

/// <summary>Mixes all sounds whenever the sound card requests samples.</summary>
internal sealed class SoundMixer(Playing?[] slots)
{
    private const float Ceiling = 0.95f;

    /// <summary>The decay of the limiter per sample. The volume recovers within a tenth of a second.</summary>
    private const float Release = 0.9995f;

    private float peak;
    private int fills;

    /// <summary>The number of requests. It increases as long as the sound card works.</summary>
    public int Fills => Volatile.Read(ref fills);

    public volatile bool IsHeld;

    /// <summary>Held while the sounds are read.</summary>
    public Lock Reading { get; } = new();

    /// <summary>An exception on the sound card's thread, where it would otherwise end the program.</summary>
    public volatile Exception? Failure;

    public void Fill(Span<float> output)
    {
        output.Clear();

        lock (Reading)
        {
            for (int i = 0; i < slots.Length; i++)
                Mix(i, output);
        }

        Limit(output);
        Volatile.Write(ref fills, fills + 1);
    }

    private void Mix(int slot, Span<float> output)
    {
        try
        {
            Volatile.Read(ref slots[slot])?.Mix(output, IsHeld);
        }
        catch (Exception error)
        {
            Volatile.Write(ref slots[slot], null);
            Failure = error;
        }
    }

    /// <summary>Reduces the volume when many sounds together would be clipped.</summary>
    private void Limit(Span<float> output)
    {
        for (int i = 0; i < output.Length; i += 2)
        {
            peak = MathF.Max(MathF.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1])), peak * Release);

            if (peak <= Ceiling)
                continue;

            output[i] *= Ceiling / peak;
            output[i + 1] *= Ceiling / peak;
        }
    }
}
