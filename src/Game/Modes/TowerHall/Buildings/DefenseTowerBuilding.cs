using System.Numerics;
using Game.Data;

namespace Game.Modes;

/// <summary>The defence tower. In the player's base it owns the figures of the defenders that stand there, saved or not.</summary>
public sealed class DefenseTowerBuilding(TowerHallModeService service) : BuildingBase(service)
{
    public List<MinionAlly> Minions { get; } = [];

    public override void Setup(BuildingEntity entity, TowerHallMapSave mapSave, bool isOwn)
    {
        base.Setup(entity, mapSave, isOwn);
        if (isOwn)
            SpawnMinionDefense();
    }

    /// <summary>Replaces all figures by those of the save.</summary>
    public void ResetEnemyPosition()
    {
        Minions.ForEach(static minion => minion.Object.Destroy());
        Minions.Clear();
        SpawnMinionDefense();
    }

    /// <summary>Shows the saved defenders. One that is saved on forbidden ground stands beside the tower.</summary>
    public void SpawnMinionDefense()
    {
        foreach (DefenseBuildingMinionArmy saved in ((DefenseBuildingSave)Save).MinionPosition)
        {
            if (MinionSpawnProperty.SkinOf(saved.Enemy) is not { } skin)
                continue;

            MinionAlly minion = MinionAlly.Spawn(skin);
            minion.SetPosition(Hillside.CanStandAt(saved.Position) ? saved : saved with { Position = FreePlace() });
            Minions.Add(minion);
        }
    }

    /// <summary>The place nearest to the tower at which no defender stands.</summary>
    public Vector2 FreePlace() => Hillside.Places()
        .OrderBy(place => Minions.Exists(minion => Vector2.Distance(minion.Position, place) < 1))
        .ThenBy(place => Vector2.Distance(place, Position))
        .First();

    /// <summary>A boss stands at most once.</summary>
    public bool CanAdd(EnemySkinEntity skin)
    {
        foreach (MinionAlly minion in Minions)
        {
            if (skin.IsBoss && minion.EnemyId == skin.Id)
                return false;
        }

        return Minions.Count < CurrentLevel.Find<MinionSpawnProperty>()?.MaxSpawnPerMap;
    }
}
