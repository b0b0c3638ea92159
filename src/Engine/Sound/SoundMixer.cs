namespace Engine;

/// <summary>Adds up all that is played whenever the sound card asks for more.</summary>
internal sealed class SoundMixer(Playing?[] slots)
{
    private const float Ceiling = 0.95f;

    /// <summary>How much of a peak is left after one sample: the loudness comes back within a tenth of a second.</summary>
    private const float Release = 0.9995f;

    private float peak;
    private int fills;

    /// <summary>Grows as long as the card is there.</summary>
    public int Fills => Volatile.Read(ref fills);

    public volatile bool IsHeld;

    /// <summary>What has failed on the card's thread, where an exception would end the program.</summary>
    public volatile Exception? Failure;

    public void Fill(Span<float> output)
    {
        output.Clear();

        for (int i = 0; i < slots.Length; i++)
        {
            try
            {
                Volatile.Read(ref slots[i])?.Mix(output, IsHeld);
            }
            catch (Exception error)
            {
                Volatile.Write(ref slots[i], null);
                Failure = error;
            }
        }

        Limit(output);
        Volatile.Write(ref fills, fills + 1);
    }

    /// <summary>Many sounds at once are turned down together where they would else be cut off.</summary>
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
