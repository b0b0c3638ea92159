using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>An effect with particles and a sound at the start.</summary>
public abstract class ParticleEffect : EffectAbstract
{
    /// <summary>One of these sounds is played at random.</summary>
    public IReadOnlyList<string> Clips { get; init; } = [];

    public float SoundVol { get; init; } = 1;

    protected Particles? Particles => field ??= Object.FindBelow<Particles>(withInactive: true);

    public override void Stop() => Particles?.Stop();

    protected void Start()
    {
        // Particles start by themselves when they are enabled.
        if (Object.IsActiveInScene)
            Particles?.Play();
        else
            Object.SetActive(true);

        if (Clips.Count > 0 && CanBeHeard())
            Sounds.Play(Dice.Pick(Clips), SoundVol);
    }

    protected virtual bool CanBeHeard() => true;
}
