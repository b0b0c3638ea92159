using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>What every enemy does when it is hit and when it dies.</summary>
public abstract class EnemyBase : Character
{
    public Feedback? DieFb { get; init; }

    public Feedback? GetHitFb { get; init; }

    public string ImpactEffectId { get; init; } = "VFX_Impact_Blood 2";

    protected override float DeadGravity => 5;

    protected override Feedback? DeathFeedback => DieFb;

    public override ECharacterType GetCharacterType() => ECharacterType.Enemy;

    public override void OnVisible(bool isVisible)
    {
    }

    protected override void SetUp()
    {
        base.SetUp();
        Stats.CalculateStats();
    }

    protected override void ReactToHit(DamageSource hit)
    {
        PlayGetHitSFX();
        GetHitFb?.Play();

        // Sparks fly away from the attacker, or in the enemy's facing direction without one.
        float from = hit.Attacker is { IsAlive: true } attacker ? GetMidPos().X - attacker.GetMidPos().X : GetFacingDirection();
        GameObjectSpawner.Get<EffectAbstract>(ImpactEffectId).ActiveTowards(GetMidPos(), new Vector2(from > 0 ? 1 : -1, 0));
    }

    protected virtual void PlayGetHitSFX() => PlayHurt(SoundData?.HurtSFXs);
}

/// <summary>An enemy that walks.</summary>
public class EnemyNormal : EnemyBase;

/// <summary>An enemy that flies.</summary>
public class EnemyFlyNormal : EnemyBase
{
    protected override void SetUp()
    {
        GetBody().GravityFactor = 0;
        base.SetUp();
    }
}
