using Game.Data;

namespace Game.Battle;

/// <summary>A drone whose shots get stronger at Epic.</summary>
public abstract class AttackDronePassive(EDrone droneType) : BaseDronePassive(droneType)
{
    private readonly ValueConfigSearch baseDmg = new("[{0}]BaseDmg");

    protected override void Strengthen(Drone drone, float epicBonus) =>
        drone.WeaponHandler?.GetWeapon(0)?.AddModifierDamage(new StatModifier(EStatMod.PercentAdd, baseDmg.For(drone) + epicBonus));
}

public sealed class BazookaDronePassive() : AttackDronePassive(EDrone.Bazooka);

public sealed class GatlingDronePassive() : AttackDronePassive(EDrone.Gatling);
