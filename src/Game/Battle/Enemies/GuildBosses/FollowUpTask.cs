using Game.Data;

namespace Game.Battle;

/// <summary>From a certain look on, ends the attack before its rest, so that the next one follows at once.</summary>
public sealed class FollowUpTask : InstantSkillTask
{
    private readonly ValueConfigSearch fromLook = new("[GuildBoss]FollowUp_Unlock");

    protected override void Apply()
    {
        if (Caster.GetStatValue(StatKey.BossGuildLevel) >= fromLook.IntValue)
            Skill?.Stop();
    }
}
