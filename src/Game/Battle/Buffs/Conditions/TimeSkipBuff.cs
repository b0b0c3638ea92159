using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>By chance, a drone's skill is ready again a second after it has ended.</summary>
public sealed class TimeSkipBuff : AbstractBuff
{
    private const float Pause = 0.25f;
    private const float RemainingSeconds = 1;

    private readonly ValueConfigSearch skipChance = new("Buff_TimeSkip_SkipChance", 0.35f);

    protected override void OnEnabled() => Listen(EventKey.OnCastSkill, (caster, _, _, skillId) =>
    {
        if (skillId == Drone.ButtonSkill && caster.GetCharacterType() == ECharacterType.Drone && Dice.Value < skipChance.FloatValue)
            Run(Reset(caster));
    });

    private async Task Reset(ActorBase drone)
    {
        await Wait(Pause);

        if ((drone.SkillEngine.GetSkill(1) ?? drone.SkillEngine.GetSkill(Drone.ButtonSkill)) is not { } skill)
            return;

        await Until(() => !skill.IsExecuting || !drone.IsAlive);

        if (!drone.IsAlive)
            return;

        skill.SetCoolDown(skill.GetCoolDown() - RemainingSeconds);
        GameObjectSpawner.Get<EffectAbstract>(CardEffects.TimeSkip).Active(drone.GetMidPos()).SetParent(drone.GetTransform());
    }
}
