using Game.Battle;

namespace Viewer;

/// <summary>Makes an enemy cast a skill now, whatever its mind and its cooldowns say.</summary>
internal static class ForcedCast
{
    /// <summary>The mind is switched off meanwhile, or it would walk the enemy away in the middle of the cast.</summary>
    public static void Start(BaseSkill skill, Action cast)
    {
        if (skill.Caster is not Character { IsDead: false } enemy)
            return;

        enemy.BehaviourTree?.IsOn = false;
        enemy.SkillEngine.CancelAllSkill();
        enemy.MoveHandler?.Stop();
        if (enemy.Machine.HasState<ActorCastSkillState>())
            enemy.Machine.ChangeState<ActorCastSkillState>();
        cast();
        enemy.Run(HandBack(enemy, skill));
    }

    private static async Task HandBack(Character enemy, BaseSkill skill)
    {
        await enemy.Until(() => !skill.IsExecuting);
        enemy.SetLookDirection(0, 0);
        enemy.BehaviourTree?.IsOn = !enemy.IsDead;
    }
}
