using Game.Data;

namespace Game.Battle;

/// <summary>Enemies killed by the owner explode.</summary>
public sealed class DeathBlastBuff : AbstractBuff
{
    private readonly ValueConfigSearch deathBlastRadius = new("Buff_DeathBlast_RadiusExplosion");

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Dmg];

    protected override void OnEnabled() => Listen(EventKey.KilledBy, (attacker, defender) =>
    {
        if (IsOwner(attacker))
            DamageExplode.SetOff(CardBullets.DeathBlast, defender.GetPosition(), Caster, deathBlastRadius.FloatValue, GetValue(StatKey.Dmg) * GetBaseDamage());
    });
}
