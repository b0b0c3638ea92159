using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Carries a shield that weakens hits from the front. Hits from behind or from straight above, and poison and the like, count in full.</summary>
public sealed class ShieldedEnemy : EnemyNormal
{
    public const string BlockEffect = "VFX_Enemy_Block";

    /// <summary>The shield covers directions up to this slope above the horizontal.</summary>
    private const float SteepestCover = 1.5f;

    /// <summary>The share of the damage that the shield takes away.</summary>
    public ValueConfigSearch Reduction { get; init; } = new("[{0}]ShieldReduction");

    public override bool GetHit(DamageSource damageSource, IDamageDealer? dealer)
    {
        if (!IsOnShield(damageSource.PosHit))
            return base.GetHit(damageSource, dealer);

        // The hit's damage may be shared with the bullet, which can go on to hit others.
        DamageSource weakened = damageSource.Clone();
        weakened.IsCrit = damageSource.IsCrit;
        weakened.AddModifier(new StatModifier(EStatMod.PercentMul, -Reduction.For(Object)));
        if (!base.GetHit(weakened, dealer))
            return false;

        GameObjectSpawner.Get<EffectAbstract>(BlockEffect).Active(damageSource.PosHit);
        return true;
    }

    private bool IsOnShield(Vector2 place)
    {
        Vector2 offset = place - GetMidPos();
        float ahead = offset.X * GetFacingDirection();
        return place != DamageSource.Nowhere && ahead > 0 && offset.Y < ahead * SteepestCover;
    }
}
