using Engine;
using Game.Battle;
using Play;

namespace Viewer;

/// <summary>Forces the attacks of the battle's boss one after another, and keeps boss and hero alive meanwhile.</summary>
/// <param name="onlyId">The id of the one skill to repeat; null for all.</param>
internal sealed class BossRehearsal(int? onlyId) : Component
{
    private BaseSkill? current;
    private int casts;

    protected override void OnLateUpdate(float delta)
    {
        if (HeadlessGame.Battle is not { } battle
            || battle.GetEnemySpawnHandler().Enemies.FirstOrDefault(static enemy => enemy.AnimationHandler is BossAnimationHandler) is not { } boss)
            return;

        KeepAlive(boss);
        KeepAlive(battle.GetMainActor());
        if (!boss.IsActivated || boss.Machine.IsCurrentState<ActorAppearState>() || current is { IsExecuting: true })
            return;

        BaseSkill[] attacks = [.. boss.Get<SkillEngine>().AllSkills.Where(skill => onlyId == null ? skill is BossSkill : skill.Id == onlyId)];
        if (attacks.Length == 0)
            return;

        current = attacks[casts++ % attacks.Length];
        ForcedCast.Start(current, current.Cast);
    }

    private static void KeepAlive(ActorBase? actor)
    {
        if (actor is { IsDead: false, HealthHandler: { } health } && health.GetPercentHealth() < 0.5f)
            health.SetHealth(health.GetMaxHP());
    }
}
