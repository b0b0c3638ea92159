using Game.Battle;

namespace Play;

/// <summary>
/// Listens to the bosses of the current host. A hit counts for the attack that its boss began last; a touch of its body
/// counts only while the boss moves, as in a charge.
/// </summary>
internal sealed class AttackCounter
{
    private readonly List<Cast> casts = [];

    public AttackCounter()
    {
        Messenger.AddListener(EventKey.OnCastSkill, OnCast);
        Messenger.AddListener(EventKey.GetHit, OnHit);
    }

    public IReadOnlyList<AttackTally> Tallies =>
    [
        .. from cast in casts
           group cast by (cast.Boss, cast.Attack) into same
           select new AttackTally(same.Key.Boss, same.Key.Attack, same.Count(), same.Count(static cast => cast.HasLanded)),
    ];

    /// <summary>Thorns hurt as a body does, so their hits can only be told apart for a boss whose body is harmless.</summary>
    private static bool HurtsWhileStanding(EnemyBoss boss) =>
        boss.MoveHandler?.IsMoving != true && boss.Object.FindBelow<CollideAttackTrigger>(withInactive: true) != null;

    private void OnCast(ActorBase caster, int earlierCasts, int limit, int skill)
    {
        if (caster is EnemyBoss)
            casts.Add(new Cast(caster.Object.TemplateId, (caster.SkillEngine.GetSkill(skill) as BossSkill)?.Name ?? $"skill {skill}"));
    }

    private void OnHit(DamageSource hit, IDamageDealer? dealer)
    {
        if (hit is not { Attacker: EnemyBoss boss, Defender: PlayerController } || (dealer == null && HurtsWhileStanding(boss)))
            return;

        if (casts.FindLastIndex(cast => cast.Boss == boss.Object.TemplateId) is >= 0 and int last)
            casts[last] = casts[last] with { HasLanded = true };
    }

    private readonly record struct Cast(string Boss, string Attack, bool HasLanded = false);
}
