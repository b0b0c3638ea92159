using Content.Sound;
using Engine;

namespace Bench.Sound;

/// <summary>Records what a game plays, frame by frame, each group of sounds alone and all together.</summary>
internal sealed class MixRecorder
{
    private static readonly int SamplesAFrame = (int)(TimeKeeper.Step * SoundPlayer.RATE);

    private readonly Host host;
    private readonly Dictionary<string, Part> parts = [];
    private readonly Part whole = new();

    public MixRecorder(Host host)
    {
        this.host = host;
        host.Sound.Use(new Card());
        host.Add(FramePhase.Tick, nameof(MixRecorder), _ => Record());
    }

    /// <summary>Raised for each sound in the frame in which it begins.</summary>
    public event Action<string>? Started;

    /// <summary>In LUFS. Silence is left out.</summary>
    public double Loudness(string group) => parts.TryGetValue(group, out Part? part) ? part.Loudness : -70;

    public double Loudness() => whole.Loudness;

    public void Clear()
    {
        whole.Clear();
        foreach (Part part in parts.Values)
            part.Clear();
    }

    private static string GroupOf(string sound) => sound.Split('/') switch
    {
        ["Music", ..] => "music",
        ["Gun", ..] => "gun",
        ["Hit", var what] when what.StartsWith("Enemy", StringComparison.Ordinal) => "hit",
        ["Hit", var what] when what.StartsWith("Wall", StringComparison.Ordinal) => "wall",
        _ => "rest",
    };

    private void Record()
    {
        IReadOnlyList<Playing?> playing = host.Sound.Current;

        for (int slot = 0; slot < playing.Count; slot++)
        {
            string? group = playing[slot] is { } sound ? GroupOf(sound.Clip.Name) : null;
            if (group != null && !parts.ContainsKey(group))
                parts.Add(group, new Part());

            foreach ((string name, Part part) in parts)
            {
                Playing? next = name == group ? playing[slot] : null;
                if (next != null && part.Slots[slot] != next)
                    Started?.Invoke(next.Clip.Name);
                part.Slots[slot] = next;
            }
        }

        float[] sum = new float[SamplesAFrame * 2];

        foreach (Part part in parts.Values)
        {
            float[] samples = part.Mix();
            for (int i = 0; i < sum.Length; i++)
                sum[i] += samples[i];
        }

        whole.Add(sum);
    }

    private sealed class Part
    {
        private readonly List<float> left = [], right = [];
        private readonly SoundMixer mixer;

        public Part() => mixer = new SoundMixer(Slots);

        public Playing?[] Slots { get; } = new Playing?[64];

        public double Loudness => LoudnessMeter.Lasting([.. left], [.. right]);

        public float[] Mix()
        {
            float[] samples = new float[SamplesAFrame * 2];
            mixer.Fill(samples);
            Add(samples);
            return samples;
        }

        public void Add(float[] samples)
        {
            for (int i = 0; i < samples.Length; i += 2)
            {
                left.Add(samples[i]);
                right.Add(samples[i + 1]);
            }
        }

        public void Clear()
        {
            left.Clear();
            right.Clear();
        }
    }

    /// <summary>Accepts the mixer, but asks for nothing: the recorder reads the sounds itself.</summary>
    private sealed class Card : ISoundDevice
    {
        public bool Start(FillSamples fill) => true;

        public void Dispose()
        {
        }
    }
}
