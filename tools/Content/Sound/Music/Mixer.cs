namespace Content.Sound;

internal readonly record struct Played(int Start, float[] Signal, float Gain);

/// <summary>Mixes tracks. In a loop, sounds that continue beyond the end are added at the start; a piece that is played once fades there.</summary>
internal sealed class Mixer(int length, float tempo, bool isLoop)
{
    private const float FadeSeconds = 0.05f;
    private const float SilentSeconds = 0.01f;

    private readonly float[] left = new float[length], right = new float[length], room = new float[length];

    public void Add(Track track, Played[] sounds)
    {
        float[] signal = new float[length];

        foreach (Played sound in sounds)
        {
            // Notes stray a little. One that strays to before the start sounds at the end of a loop only.
            int at = isLoop ? (sound.Start + length) % length : Math.Max(0, sound.Start);

            for (int i = 0; i < sound.Signal.Length && at < length; i++)
            {
                signal[at] += sound.Signal[i] * sound.Gain;
                at = isLoop && at + 1 == length ? 0 : at + 1;
            }
        }

        Place(signal, 0, track.Gain, track.Pan, track.Room);

        if (track.Echo <= 0)
            return;

        int delay = Numbers.Samples(track.Echo * 60 / tempo);

        for (int echo = 1; echo <= 4; echo++)
        {
            Dull(signal);
            Place(signal, delay * echo, track.Gain * MathF.Pow(0.42f, echo), echo % 2 == 0 ? 0.5f : -0.5f, track.Room);
        }
    }

    /// <summary>For a loop, the reverb is applied twice, so that the start contains the reverb of the end.</summary>
    public float[][] Finish()
    {
        Reverb reverb = new(0.75f, 0.4f);

        for (int round = isLoop ? 0 : 1; round < 2; round++)
            for (int i = 0; i < length; i++)
            {
                (float echoLeft, float echoRight) = reverb.Step(room[i]);

                if (round == 0)
                    continue;

                left[i] += echoLeft;
                right[i] += echoRight;
            }

        if (!isLoop)
            FadeOut();

        return [left, right];
    }

    private void Place(float[] signal, int shift, float gain, float pan, float share)
    {
        float toLeft = gain * MathF.Cos((pan + 1) * MathF.PI / 4), toRight = gain * MathF.Sin((pan + 1) * MathF.PI / 4);

        for (int i = 0, at = isLoop ? shift % length : shift; i < length && at < length; i++)
        {
            left[at] += signal[i] * toLeft;
            right[at] += signal[i] * toRight;
            room[at] += signal[i] * gain * share;
            at = isLoop && at + 1 == length ? 0 : at + 1;
        }
    }

    private void FadeOut()
    {
        int fade = Numbers.Samples(FadeSeconds), silence = Numbers.Samples(SilentSeconds);

        for (int i = Math.Max(0, length - fade - silence); i < length; i++)
        {
            float gain = MathF.Max(0, (length - silence - i) / (float)fade);
            left[i] *= gain;
            right[i] *= gain;
        }
    }

    private void Dull(float[] signal)
    {
        float held = signal[length - 1];

        for (int i = 0; i < length; i++)
            signal[i] = held += (signal[i] - held) * 0.35f;
    }
}
