using Game.Data;

namespace Game.Battle;

/// <summary>Increases the fire rate step by step while the wearer stands still. Moving removes the bonus.</summary>
public sealed class BunkerPassive : WeaponPassive
{
    private readonly ValueConfigSearch fireRateAddValue = new("[FlameThrower]Bunker_FireRateAdd");
    private readonly ValueConfigSearch maxFireRateAdd = new("[FlameThrower]Bunker_MaxFireRateAdd");
    private readonly ValueConfigSearch timeIncreaseFireRate = new("[FlameThrower]Bunker_Interval");
    private readonly ValueConfigSearch legendaryTimeIncreaseFireRate = new("[FlameThrower]Bunker_Legendary_Interval");
    private readonly StatModifier fireRateAdd = new(EStatMod.Flat, 0);
    private float time;

    public override void Play() => AddToWearer(StatKey.FireRate, fireRateAdd);

    public override void OnUpdate()
    {
        if (Caster.MoveHandler is { IsMoving: true })
        {
            (time, fireRateAdd.Value) = (0, 0);
            return;
        }

        time += GameTime.Delta;
        if (time >= (IsLegendary ? legendaryTimeIncreaseFireRate : timeIncreaseFireRate).FloatValue)
            (time, fireRateAdd.Value) = (0, MathF.Min(fireRateAdd.Value + fireRateAddValue.FloatValue, maxFireRateAdd.FloatValue));
    }
}
