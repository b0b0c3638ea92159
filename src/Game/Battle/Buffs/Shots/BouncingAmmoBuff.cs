using Game.Data;

namespace Game.Battle;

/// <summary>Bullets bounce off walls.</summary>
public sealed class BouncingAmmoBuff() : FollowUpHitBuff(1, 0.5f)
{
    private StatModifier bounces = new();

    public override void Play() => bounces = new StatModifier(EStatMod.Flat, Count);

    protected override void Extend(BulletBase bullet, ShotModifiers shot) => shot.Bounce?.AddModifier(bounces);

    protected override int ContactsOf(BulletBase bullet) => bullet.CurrentBounce;
}
