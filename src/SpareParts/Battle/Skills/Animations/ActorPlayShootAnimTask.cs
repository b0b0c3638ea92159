namespace Game.Battle;

/// <summary>Plays the shoot animation of the caster's animation handler.</summary>
public sealed class ActorPlayShootAnimTask : InstantSkillTask
{
    protected override void Apply() => Animator.SetShoot();
}
