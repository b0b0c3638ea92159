using Game.Data;

namespace Game.Battle;

/// <summary>Mounts a flame on the owner's muzzle for as long as the card is held.</summary>
public sealed class FlamethrowerBuff : AbstractBuff
{
    private readonly ValueConfigSearch flameAttackDuration = new("Buff_Flamethrower_Duration", 3);
    private readonly ValueConfigSearch flameAttackTickrate = new("Buff_Flamethrower_Tickrate", 0.25f);
    private readonly ValueConfigSearch flameAttackSize = new("Buff_Flamethrower_Size", 3);
    private FlameThrowerObject? flame;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Cooldown, StatKey.DmgStatus];

    public override void Play()
    {
        flame?.Object.Destroy();
        flame = new FlameThrowerObject(Caster)
        {
            Length = flameAttackSize.FloatValue,
            DurationFlameStatus = flameAttackDuration.FloatValue,
            TickRateFlameStatus = flameAttackTickrate.FloatValue,
            IntervalDmg = GetValue(StatKey.Cooldown),
            DmgMulFlameStatus = GetValue(StatKey.DmgStatus),
        };

        SoundSource roar = new() { Clip = Sounds.Find("Card/Flame"), IsLooping = true, Volume = 0.5f };
        Caster.WeaponHandler!.GetCurrentAttackPoint().Add(new SceneObject("Flame") { Components = [flame, roar, CardEffects.FlameJet(flame.Length)] });
    }

    protected override void OnDestroyed()
    {
        flame?.Object.Destroy();
        base.OnDestroyed();
    }
}
