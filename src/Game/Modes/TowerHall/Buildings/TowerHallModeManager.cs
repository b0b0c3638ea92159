using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>Holds the buildings of a scene. In the player's own base it also opens the panels and moves the tutorial's hand from site to site.</summary>
public sealed class TowerHallModeManager : MonoSingleton<TowerHallModeManager>
{
    private const int LastTutorialStep = 3;

    private UITowerHallMainPanel? mainPanel;

    /// <summary>False in a raid, whose controller hands in the map.</summary>
    public bool IsMine { get; init; } = true;

    public IReadOnlyList<BuildingBase> Buildings { get; private set; } = [];

    /// <summary>The site at which the tutorial's hand points, if any.</summary>
    public EBuilding? TutorialTarget { get; private set; }

    public DefenseTowerBuilding DefenseTower => (DefenseTowerBuilding)GetBuilding(EBuilding.DefenseTower)!;

    /// <summary>No panel lies over the base, and the player is not leaving it.</summary>
    public bool IsFree => mainPanel is { IsAside: false } && PanelManager.Instance?.Top == mainPanel;

    /// <summary>Null unless the defence setup is open.</summary>
    public UIDefenseTowerSetupPanel? SetupPanel
    {
        get => field is { IsOpen: true } ? field : null;
        private set;
    }

    private static TowerHallMapSave OwnSave => DataManager.Save.Get<TowerHallMapSave>();

    public BuildingBase? GetBuilding(EBuilding type) => Buildings.FirstOrDefault(building => building.Type == type);

    public void SetMap(TowerHallMap map, TowerHallMapSave mapSave) => Buildings = map.SetupBuildingPoint(mapSave, IsMine);

    public void OpenBuilding(BuildingBase building)
    {
        if (!IsFree)
            return;

        Logger.Log($"Click Build: {building.Type}");
        ReopenBuilding(building);
    }

    /// <summary>Opens a building's panel while another panel is still closing.</summary>
    public void ReopenBuilding(BuildingBase building) => mainPanel!.StepAsideFor(PanelManager.Open<UITowerHallBuildingPanel>(panel => panel.Show(building)));

    /// <summary>Opens the defence setup, unless it is open.</summary>
    public UIDefenseTowerSetupPanel OpenSetup()
    {
        if (SetupPanel == null)
            mainPanel!.StepAsideFor(SetupPanel = PanelManager.Open<UIDefenseTowerSetupPanel>(panel => panel.Show(DefenseTower)));
        return SetupPanel!;
    }

    protected override void OnStarted()
    {
        if (!IsMine || Find<TowerHallMap>() is not { } map)
            return;

        SoundController.Instance?.SoundData?.PlayMenuTheme();
        OwnSave.Fix();
        SetMap(map, OwnSave);
        Object.Add(new Canvas(order: -1) { Name = "Plates", Children = [.. Buildings.Select(building => new UIBuilding(building, this))] });
        mainPanel = PanelManager.Open<UITowerHallMainPanel>();
        StepTutorial(default);

        TowerHallModeService service = Host.Current.Get<TowerHallModeService>();
        service.OnBuildingStart += StepTutorial;
        Undo(() => service.OnBuildingStart -= StepTutorial);

        CloudSaveController cloud = Host.Current.Get<CloudSaveController>();
        cloud.Restored += TowerHallScene.LeaveTowerHall;
        Undo(() => cloud.Restored -= TowerHallScene.LeaveTowerHall);
    }

    private void StepTutorial(EBuilding started)
    {
        TowerHallMapSave save = OwnSave;
        save.CurrentStepTut = Math.Clamp(save.CurrentStepTut, 0, LastTutorialStep) + 1;
        save.Save();
        TutorialTarget = save.CurrentStepTut <= LastTutorialStep ? save.Buildings.Find(static building => building.State == EBuildingState.NotBuild)?.Type : null;
    }
}
