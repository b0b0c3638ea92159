using Game.Data;

namespace Game.Battle;

/// <summary>A drone's own fire: its cooldown follows the drone's fire rate.</summary>
public sealed class DroneMultitaskSkill() : MultiTaskSkill(Drone.FireSkill)
{
    public override void Initialize(ActorBase actor)
    {
        base.Initialize(actor);
        OnDroneFireRateChange(actor.Stats.GetValue(StatKey.DroneFireRate, 1));

        // Never removed: the stats and the skill both end with the drone.
        actor.Stats.AddListener(StatKey.DroneFireRate, OnDroneFireRateChange);
    }

    private void OnDroneFireRateChange(float fireRate) => GetCooldownStat().BaseValue = 1 / fireRate;
}
