using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Lets a lobbed bullet explode where it lands, and sends its shards out in a half circle, from floor to floor.</summary>
public sealed class BurstOnHit : BaseHitTriggerAction
{
    /// <summary>Keeps the outermost shards clear of the ground that they skim.</summary>
    private const float Lift = 0.45f;

    public required ValueConfigSearch Radius { get; init; }

    /// <summary>Null for a bullet that only explodes.</summary>
    public SkillBullet? Shards { get; init; }

    public ValueConfigSearch ShardAmount { get; init; } = 0;

    /// <summary>A burst with shards of that template, whose rows start with "Shard_".</summary>
    public static BurstOnHit WithShards(string shard, ValueConfigSearch radius) =>
        new() { Radius = radius, Shards = new(shard, "Shard_"), ShardAmount = new("[{0}]Shard_Amount") };

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        DamageExplode.SetOff(EnemyShots.Explosion, Position, caster, Radius.For(caster), Get<BulletSimpleDamageObject>().DmgStat.Value);
        if (Shards == null)
            return;

        int count = ShardAmount.IntFor(caster);
        for (int i = 0; i < count; i++)
            Shards.Release(caster, Position + Vector2.UnitY * Lift, 180f * i / Math.Max(count - 1, 1));
    }
}
