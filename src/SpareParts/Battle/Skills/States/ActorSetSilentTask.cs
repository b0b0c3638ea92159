namespace Game.Battle;

/// <summary>Marks the caster as silent until a later step ends that, or the cast is cut short.</summary>
public sealed class ActorSetSilentTask(bool isSilent) : InstantSkillTask
{
    protected override void Apply()
    {
        ActorBase caster = Caster;
        if (isSilent && !caster.IsSilent)
            IfCutShort(() => caster.IsSilent = false);
        caster.IsSilent = isSilent;
    }
}
