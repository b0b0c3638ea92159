/*
 * Ends, through the shared Mover, motion that steps like ActorMoveToPositionTask leave running.
 */
namespace Game.Battle;

/// <summary>Stops the caster.</summary>
public sealed class ActorStopMovementTask : InstantSkillTask
{
    protected override void Apply() => Mover.Stop();
}
