using Game.Data;

namespace Game.Battle;

/// <summary>The drones, their shots and the heal drone's counter.</summary>
public sealed class DronesFeature : Feature
{
    public override void AddTemplates(Templates templates)
    {
        DroneTemplates.Register(templates);
        DroneShots.Register(templates);
        templates.Add(nameof(HealDroneUI), HealDroneUI.Create);
    }
}
