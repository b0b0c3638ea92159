using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Plays a strike and, at each of its attack events, hurts the hero if a circle swept ahead touches the hero.</summary>
public sealed class ActorMeleeSkillTask : SkillTask
{
    private readonly List<Hit> hits = [];

    public string Animation { get; init; } = "attack/combo_1";

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch AttackDmg { get; init; } = new("[{0}]AttackDmg", 1);

    public ShotPoint PosAttack { get; init; }

    public int EnemyLayer { get; init; } = Layers.HeroHitBox;

    /// <summary>The reach from <see cref="PosAttack"/>.</summary>
    public required float HitRange { get; init; }

    public float HitRadius { get; init; } = 0.3f;

    public float OriginOffsetY { get; init; } = 0.2f;

    /// <summary>Called at each attack event, before the sweep.</summary>
    public Action? OnAttack { get; init; }

    /// <summary>Called after each hit on the hero.</summary>
    public Action? OnHit { get; init; }

    public override void Check(SkillCheck check) => check.Animation(Animation, StepAnimation.ATTACK_TRACKING);

    protected override async Task Act() => await Play(Animation).OnAttack(Strike).UntilOver();

    private void Strike()
    {
        OnAttack?.Invoke();
        Vector2 look = Caster.GetLookDirection();
        Vector2 origin = PosAttack.On(Caster) + new Vector2(HitRadius * look.X, OriginOffsetY);
        Physics.CircleCastAll(origin, HitRadius, look * (HitRange - HitRadius), hits, EnemyLayer);
        foreach (Hit hit in hits)
        {
            if (hit.Collider.Object.FindAbove<ActorBase>() is not { } struck || struck.GetCharacterType() != ECharacterType.Player)
                continue;

            float damage = Caster.GetStatValue(StatKey.Dmg) * AttackDmg.For(Caster);
            struck.GetHit(new DamageSource(Caster, struck, damage, dealer: null) { Kind = EDamageSource.Weapon }, struck);
            OnHit?.Invoke();
        }
    }
}
