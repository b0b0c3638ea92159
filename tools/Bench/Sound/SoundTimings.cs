using Engine;

namespace Bench.Sound;

/// <summary>A loud second of a battle: music, two beams and 40 shots and blows.</summary>
internal static class SoundTimings
{
    private const int Shots = 40;

    private static readonly string[] Names =
    [
        "Gun/RifleGun", "Gun/Kunai", "Gun/Shuriken", "Gun/GatlingGun", "Gun/IcyGun", "Gun/FireGun", "Gun/ElectricBallista", "Hit/Enemy", "Enemy/Die", "Item/Coin",
    ];

    public static void Run(Report report)
    {
        using Host host = new();
        Card card = new();
        host.Sound.Use(card);
        SoundClip[] clips = [.. Names.Select(Sounds.Find).OfType<SoundClip>()];
        float[] samples = new float[44100 / Shots * 2];

        host.Sound.Play(Sounds.Find("Music/Battle")!, host.Sound.Music, 1, loops: true);
        host.Sound.Play(Sounds.Find("Boss/Beam")!, host.Sound.Effects, 1, loops: true);
        host.Sound.Play(Sounds.Find("Gun/RailBeam")!, host.Sound.Effects, 1, loops: true);
        Second();

        report.AtMost("a second of sound with music, two beams and 40 shots", Measure.Milliseconds(Second, runs: 50, warmUp: 20), 10, "ms");

        void Second()
        {
            for (int i = 0; i < Shots; i++)
            {
                Sounds.Play(clips[i % clips.Length]);
                host.Frame(1.0 / Shots);
                card.Fill(samples);
            }
        }
    }

    private sealed class Card : ISoundDevice
    {
        public FillSamples Fill { get; private set; } = static _ => { };

        public bool Start(FillSamples fill)
        {
            Fill = fill;
            return true;
        }

        public void Dispose()
        {
        }
    }
}
