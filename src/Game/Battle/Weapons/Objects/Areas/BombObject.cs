using Game.Data;

namespace Game.Battle;

/// <summary>A projectile that explodes at whatever it touches. It deals no damage besides the explosion.</summary>
public class BombObject : BulletSimpleDamageObject, IRadiusRequire
{
    /// <summary>The address of a template with a <see cref="DamageExplode"/>.</summary>
    public required string DamageExplodePrefab { get; init; }

    public Stat Radius { get; set; } = new(1);

    protected override void OnTriggerHit(Collider? collider, ITarget? target) =>
        DamageExplode.SetOff(DamageExplodePrefab, Position, Caster, Radius.Value, DmgStat.Value);
}
