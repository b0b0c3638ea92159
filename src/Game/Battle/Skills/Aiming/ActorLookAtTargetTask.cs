namespace Game.Battle;

/// <summary>Aims the caster at the target.</summary>
public sealed class ActorLookAtTargetTask : InstantSkillTask
{
    protected override void Apply()
    {
        if (GetNearest() is not { } target)
            return;

        AimAtTarget(target.GetMidPos());
        DropAimIfCutShort();
    }
}
