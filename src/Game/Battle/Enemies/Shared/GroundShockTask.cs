using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The landing of a leap. It hurts the hero if the hero stands on the same ground within its radius; in the air the hero is safe.</summary>
public sealed class GroundShockTask : SkillTask
{
    private const float SameGround = 0.5f;

    public required string Animation { get; init; }

    public required ValueConfigSearch Radius { get; init; }

    /// <summary>The factor of the caster's damage.</summary>
    public required ValueConfigSearch Dmg { get; init; }

    public override void Check(SkillCheck check) => check.Animation(Animation, StepAnimation.ATTACK_TRACKING);

    protected override async Task Act() => await Play(Animation).OnAttack(Shock).UntilOver();

    private void Shock()
    {
        if (MainActor is not { IsDead: false } hero || !hero.GetBody().IsGrounded)
            return;

        Vector2 away = Vector2.Abs(hero.Position - Caster.Position);

        if (away.X <= Radius.For(Caster) && away.Y <= SameGround)
            hero.GetHit(new DamageSource(Caster, hero, SkillBullet.DamageOf(Caster, Dmg.For(Caster)).Value, Caster) { Kind = EDamageSource.Effect }, hero);
    }
}
