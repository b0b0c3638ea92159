namespace Game.Battle;

/// <summary>Makes the caster's body harmless, or harmful again. A cast that is cut short leaves it harmful.</summary>
public sealed class SetBodyContactTask(bool hurts) : InstantSkillTask
{
    protected override void Apply()
    {
        if (Caster.Object.FindBelow<CollideAttackTrigger>(withInactive: true) is not { } contact)
            return;

        contact.Object.SetActive(hurts);
        if (!hurts)
            IfCutShort(() => contact.Object.SetActive(true));
    }
}
