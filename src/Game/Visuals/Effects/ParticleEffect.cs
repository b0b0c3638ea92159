using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>An effect that is made of particles and heard when it starts.</summary>
public abstract class ParticleEffect : EffectAbstract
{
    /// <summary>One of them is heard at each start.</summary>
    public IReadOnlyList<string> Clips { get; init; } = [];

    public float SoundVolume { get; init; } = 1;

    protected Particles? Particles => field ??= Object.FindBelow<Particles>(withInactive: true);

    public override void Stop() => Particles?.Stop();

    protected void Start()
    {
        // Particles play by themselves when they are switched on.
        if (Object.IsActiveInScene)
            Particles?.Play();
        else
            Object.SetActive(true);

        if (Clips.Count > 0 && CanBeHeard())
            Sounds.Play(Dice.Pick(Clips), SoundVolume);
    }

    protected virtual bool CanBeHeard() => true;
}
