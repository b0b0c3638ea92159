using Game.Data;

namespace Game.Battle;

/// <summary>Bullets jump on from the enemy they hit to another one nearby.</summary>
public sealed class RicochetBuff() : FollowUpHitBuff(1, 0.65f, 0.4f, 0.2f)
{
    private StatModifier ricochets = new();

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Number, StatKey.Range];

    public override void Play() => ricochets = new StatModifier(EStatMod.Flat, Count);

    protected override void Extend(BulletBase bullet, ShotModifiers shot)
    {
        if (bullet.Find<Sensor>() is not { } sensor)
            return;

        shot.Ricochet?.AddModifier(ricochets);
        sensor.DetectRange = GetValue(StatKey.Range);
    }

    protected override int ContactsOf(BulletBase bullet) => bullet.CurrentRicochet;
}
