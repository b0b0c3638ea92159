using System.Numerics;

namespace Engine;

/// <summary>A sound that is being played. The game changes its properties, and the mixer reads them.</summary>
public sealed class Playing
{
    /// <summary>The next samples of a stream.</summary>
    private readonly float[] stretch;
    private SampleCoder left = SampleCoder.Start(), right = SampleCoder.Start();
    private double place;
    private float gainLeft = -1, gainRight;
    private int unread;

    internal Playing(SoundClip clip, SoundGroup group, bool loops, float pitch)
    {
        Clip = clip;
        Group = group;
        Loops = loops;
        Pitch = pitch;
        SecondsLeft = clip.Seconds;
        stretch = clip.IsStream ? new float[2 * SampleCoder.PER_WORD] : [];
    }

    public SoundClip Clip { get; private set; }

    public SoundGroup Group { get; private set; }

    public bool Loops { get; }

    /// <summary>1 is the original pitch, 2 an octave higher. Music keeps its pitch.</summary>
    public float Pitch { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    public bool IsPaused { get; set; }

    public bool IsPlaying { get; internal set; }

    /// <summary>Whether it may be used for another sound after its end, as nobody else refers to it.</summary>
    internal bool IsReusable { get; init; }

    /// <summary>Whether it is a short sound that plays once.</summary>
    internal bool IsEffect => !Loops && !Clip.IsStream;

    /// <summary>Whether the clock of its object is paused.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>The rest of the clip at its original pitch.</summary>
    internal float SecondsLeft { get; set; }

    /// <summary>Stops the sound with a fade of a few milliseconds.</summary>
    public void Stop()
    {
        if (IsPlaying)
            IsStopping = true;
    }

    internal bool IsStopping { get; private set; }

    /// <summary>Prepares an ended effect for another one.</summary>
    internal void Reuse(SoundClip clip, SoundGroup group, float pitch)
    {
        (Clip, Group, Pitch, SecondsLeft) = (clip, group, pitch, clip.Seconds);
        (place, gainLeft, IsStopping) = (0, -1, false);
    }

    /// <summary>Adds its next samples. Called on the sound card's thread.</summary>
    internal void Mix(Span<float> output, bool isHeld)
    {
        if (!Clip.IsLoaded || Clip.IsBroken)
            return;

        bool isStill = (isHeld && !IsEffect) || IsHeld || IsPaused || IsStopping;
        float gain = isStill || isHeld ? 0 : Volume * Group.Gain, pan = Math.Clamp(Pan, -1, 1);
        float wantedLeft = gain * MathF.Min(1, 1 - pan), wantedRight = gain * MathF.Min(1, 1 + pan);

        // The first samples have full volume. Later changes are smoothed to avoid clicks.
        if (gainLeft < 0)
            (gainLeft, gainRight) = (wantedLeft, wantedRight);

        if (isStill && gainLeft + gainRight == 0)
            return;

        int pairs = output.Length / 2;
        Vector2 level = new(gainLeft, gainRight), step = (new Vector2(wantedLeft, wantedRight) - level) / pairs;

        if (Clip.IsStream)
            MixStream(output, level, step);
        else
            MixSamples(output, level, step);

        (gainLeft, gainRight) = (wantedLeft, wantedRight);
    }

    private void MixSamples(Span<float> output, Vector2 level, Vector2 step)
    {
        short[] samples = Clip.Samples;

        for (int i = 0; i < output.Length; i += 2)
        {
            int at = (int)place;

            if (at + 1 >= samples.Length)
            {
                if (!Loops)
                    return;

                if (at >= samples.Length)
                {
                    place -= samples.Length;
                    at = (int)place;
                }
            }

            float now = samples[at], next = samples[at + 1 < samples.Length ? at + 1 : 0];
            float value = (now + (next - now) * (float)(place - at)) * (1f / 32768);

            output[i] += value * level.X;
            output[i + 1] += value * level.Y;
            level += step;
            place += Pitch;
        }
    }

    private void MixStream(Span<float> output, Vector2 level, Vector2 step)
    {
        for (int i = 0; i < output.Length; i += 2)
        {
            if (unread == 0 && !ReadOn())
                return;

            int at = stretch.Length - unread;
            output[i] += stretch[at] * level.X;
            output[i + 1] += stretch[at + 1] * level.Y;
            level += step;
            unread -= 2;
        }
    }

    /// <summary>Decodes the next few samples. There may be fewer at the end.</summary>
    private bool ReadOn()
    {
        int length = Clip.Entry.Length, from = (int)place;

        if (from >= length)
        {
            if (!Loops)
                return false;

            from = 0;
            (left, right) = (SampleCoder.Start(), SampleCoder.Start());
        }

        Span<short> both = stackalloc short[2 * SampleCoder.PER_WORD];
        ulong[] words = Clip.Words;
        int word = from / SampleCoder.PER_WORD * 2;
        left.Read(words[word], both[..SampleCoder.PER_WORD]);
        right.Read(words[word + 1], both[SampleCoder.PER_WORD..]);

        int count = Math.Min(SampleCoder.PER_WORD, length - from), start = SampleCoder.PER_WORD - count;

        for (int i = 0; i < count; i++)
        {
            stretch[2 * (start + i)] = both[i] * (1f / 32768);
            stretch[2 * (start + i) + 1] = both[SampleCoder.PER_WORD + i] * (1f / 32768);
        }

        unread = 2 * count;
        place = from + count;
        return true;
    }
}
