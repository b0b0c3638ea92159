using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The player's base with its three buildings, and the raids on generated camps.</summary>
public sealed class TowerHallFeature : Feature
{
    private const int ButtonOrder = 50;

    /// <summary>The groups of pictures that both of its scenes show.</summary>
    public static Action[] Preparations => [static () => Sprites.Load("battle"), static () => Sprites.Load("hall")];

    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<BuildingTable>();
        tables.Add<TowerHallMissionTable>();
    }

    public override void AddFigures() => BuildingFigures.AddTo(PropFigures.All);

    public override void AddTemplates(Templates templates)
    {
        templates.Add("GameMode/TowerHall_GameController", TowerHallGameController.Create);
        templates.Add(TowerHallGameController.MapAddress, RaidCamp.Create);
        templates.Add($"Enemy/{Knotling.Id}", Knotling.Create);
        templates.Add(AddressableName.TH_MinionPrefab, MinionAlly.Create);
        templates.AddHealthBar(ECharacterType.Tower, static () => new UITowerHealthBar());
        foreach (EBuilding type in Enum.GetValues<EBuilding>())
            templates.Add(string.Format(AddressableName.BuildingPrefab, type), () => BuildingBase.Create(type));
        BuildingEffects.Register(templates);
    }

    public override void AddSaves(DatasaveManager saves)
    {
        saves.Add<TowerHallMissionSaves>();
        saves.Add<TowerHallMapSave>();
    }

    public override void AddServices(Architecture services)
    {
        services.Register<TowerHallModeService>();
        services.Register<RaidService>();
    }

    public override void Connect(Host host)
    {
        TowerHallModeService hall = host.Get<TowerHallModeService>();
        host.Get<DataFeatures>().SteelCapacity = () => hall.SteelCapacity;
        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, UIButtonTowerHallMode.Create);
    }
}
