namespace Game.Battle;

/// <summary>Plays particles that are part of the caster.</summary>
public sealed class PlayEffectTask(Particles particles) : InstantSkillTask
{
    protected override void Apply() => particles.Play();
}
