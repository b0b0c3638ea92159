namespace Game.Battle;

/// <summary>Sets the destination of a leap to where the hero stands now, if the caster has a target.</summary>
public sealed class SetTargetPosToJumpTask(ActorJumpToTargetTask task) : InstantSkillTask
{
    protected override void Apply()
    {
        if (GetNearest() != null && MainActor is { } hero)
            task.SetPos(hero.GetPosition());
    }
}
