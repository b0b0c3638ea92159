using Game.Data;

namespace Game.Battle;

/// <summary>Plays the particles on an object and below it, and may wait while they bloom.</summary>
public sealed class PlayParticleTask(SceneObject? particleSystem) : BaseTask
{
    /// <summary>Seconds for which each particle lives and the step waits; null leaves them as they are and does not wait.</summary>
    public ValueConfigSearch? TimeBloomStage1 { get; init; }

    protected override async Task Act()
    {
        float? bloom = TimeBloomStage1?.FloatValue;
        foreach (Particles particles in particleSystem?.FindAllBelow<Particles>() ?? [])
        {
            particles.Life = bloom ?? particles.Life;
            particles.Play();
            if (float.IsInfinity(particles.Length))
                IfCutShort(particles.Stop);
        }

        if (bloom is { } seconds)
            await Wait(seconds);
    }
}
