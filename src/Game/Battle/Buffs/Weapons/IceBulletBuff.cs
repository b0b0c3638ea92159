namespace Game.Battle;

/// <summary>A lance of ice whose hits are always critical.</summary>
public sealed class IceBulletBuff : BulletBuff
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen(EventKey.BeforeHit, (attacker, _, hit) => hit.IsCrit |= IsOwner(attacker) && hit.Dealer is SmallBullet bullet && bullet.WeaponBase == OwnWeapon);
    }
}
