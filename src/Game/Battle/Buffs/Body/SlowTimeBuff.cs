using Game.Data;

namespace Game.Battle;

/// <summary>Slows all bullets except the owner's.</summary>
public sealed class SlowTimeBuff : AbstractBuff
{
    private StatModifier statModifier = new();

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.SpeedBullet];

    public override void Play() => statModifier = new StatModifier(EStatMod.PercentAdd, -GetValue(StatKey.SpeedBullet));

    protected override void OnEnabled() => Listen(EventKey.PreFire, (shooter, _, shot) =>
    {
        if (!IsOwner(shooter))
            shot.Speed.AddModifier(statModifier);
    });
}
