using Game.Data;

namespace Game.Battle;

/// <summary>A drone whose skill gets stronger at Epic.</summary>
/// <param name="bonusStat">The stat that the skill's step adds to its own value.</param>
public abstract class SupportDronePassive(EDrone droneType, StatKey bonusStat) : BaseDronePassive(droneType)
{
    protected override void Strengthen(Drone drone, float epicBonus) => drone.Stats.AddStat(bonusStat, epicBonus, 0, float.MaxValue);
}

public sealed class TimeDronePassive() : SupportDronePassive(EDrone.Time, StatKey.TimeSlowAdditional);

public sealed class HealDronePassive() : SupportDronePassive(EDrone.Heal, StatKey.HealRateAdditional);

public sealed class SpeedDronePassive() : SupportDronePassive(EDrone.Speed, StatKey.BoostFireRateAdditional);
