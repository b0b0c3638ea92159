namespace Game.Battle;

/// <summary>Bullets pass through more enemies than the gun's own do.</summary>
public sealed class PiercingAmmoBuff() : FollowUpHitBuff(1, 0.6f, 0.3f)
{
    private int AddedPierces => Count + 1;

    protected override void Extend(BulletBase bullet, ShotModifiers shot) => shot.Piercing?.Stat.BaseValue += AddedPierces;

    /// <summary>The gun's own pierces stay at full damage; otherwise the card would only weaken a rail gun.</summary>
    protected override int ContactsOf(BulletBase bullet) =>
        bullet.CurrentPiercing - (IsOwner(bullet.Caster) ? bullet.MaxPiercing - AddedPierces : 0);
}
