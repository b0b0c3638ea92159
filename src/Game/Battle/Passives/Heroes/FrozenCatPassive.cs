using Game.Data;

namespace Game.Battle;

/// <summary>Hits mark their target as frozen, and the shots of frozen actors fly slower. A shadow has neither effect.</summary>
public sealed class FrozenCatPassive() : OnHitStatusBuff(EStatus.Freeze)
{
    private readonly ValueConfigSearch duration = new("Buff_FreezeAttack_Duration");
    private StatModifier slow = new();

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.SpeedBullet];

    public override void Play() => slow = new StatModifier(EStatMod.PercentAdd, -GetValue(StatKey.SpeedBullet));

    protected override void SetUp(BaseStatus added) => added.SetDuration(duration.FloatValue);

    protected override void OnEnabled()
    {
        if (Caster.Tagger.HasTag(ETag.Shadow))
            return;

        base.OnEnabled();
        Listen(EventKey.PreFire, (shooter, _, shot) =>
        {
            if (!IsOwner(shooter) && shooter.StatusEngine.HasStatus<FreezeStatus>() && !shot.Speed.Stat.HasModifier(slow))
                shot.Speed.AddModifier(slow);
        });
    }
}
