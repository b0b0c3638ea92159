using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Queen Coralia: a tower's attack: one bullet along each muzzle, and a heal for whoever summoned the tower.</summary>
public sealed class Enemy6003AttackAndHealTask : AnimatedAttackTask
{
    public required SkillBullet Bullet { get; init; }

    /// <summary>The muzzles.</summary>
    public required IReadOnlyList<SceneObject> Pos { get; init; }

    /// <summary>Where <see cref="FX_MuzzleHeal"/> shows.</summary>
    public ShotPoint PosMuzzle { get; init; }

    /// <summary>The share of the summoner's maximum health.</summary>
    public ValueConfigSearch HealHp { get; init; } = new("[{0}]HealRate");

    /// <summary>The effect on the summoner.</summary>
    public string FX_Heal { get; init; } = ActorBase.QuickHealEffect;

    public string FX_MuzzleHeal { get; init; } = ActorBase.QuickHealEffect;

    protected override Task Act() => MainActor == null ? Task.CompletedTask : Attack();

    protected override void OnAttack()
    {
        ShowEffect(FX_MuzzleHeal, PosMuzzle.On(Caster));

        foreach (SceneObject muzzle in Pos)
        {
            SpawnVFXMuzzle(muzzle.Position);
            if (GetNearest() == null)
                CompleteNow();
            else
                Bullet.Release(Caster, muzzle.Position, GameUtility.GetAngle(muzzle.Forward));
        }

        if (Caster.ActorSpawner is { IsAlive: true, IsDead: false, HealthHandler: { } health } summoner)
            summoner.Heal(health.GetMaxHP() * HealHp.For(Caster), quickEffect: false, FX_Heal);
    }
}
