using Game.Data;

namespace Game.Battle;

/// <summary>Starts the passives of an actor's equipment.</summary>
public static class EquipmentPassives
{
    /// <param name="includeOnlyTypes">The slots to start; all if none is given.</param>
    public static void EquipPassive(this IEquipmentHandler worn, ActorBase player, params EEquipment[] includeOnlyTypes)
    {
        foreach (EEquipment slot in Enum.GetValues<EEquipment>())
            if ((includeOnlyTypes.Length == 0 || includeOnlyTypes.Contains(slot)) && worn.GetEquipment(slot) is { EquipmentEntity.Passive: not "" and var passive } item)
                Start($"Equipment/{passive}", item, player, player.GetMidTransform());
    }

    /// <summary>Returns null and logs an error if the passive cannot be created, so that the others still start.</summary>
    internal static BaseEquipmentPassive? Start(string address, EquippableItem item, ActorBase actor, SceneObject place)
    {
        Templates templates = Host.Current.Templates;
        if (!templates.Has(address))
        {
            Logger.Missing($"[Equipment] {item.Id} has no passive \"{address}\"");
            return null;
        }

        BaseEquipmentPassive? passive = null;
        try
        {
            passive = place.Add(templates.Create(address)).Get<BaseEquipmentPassive>();
            passive.SetEquipment(item);
            actor.PassiveEngine.ApplyPassive(passive);
            return passive;
        }
        catch (Exception error)
        {
            Logger.LogError($"passive {address} of {item.Id}", error);
            if (passive != null)
                actor.PassiveEngine.RemovePassive(passive);
            return null;
        }
    }
}
