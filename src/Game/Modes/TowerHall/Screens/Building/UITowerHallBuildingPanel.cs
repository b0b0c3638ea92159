using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>One building: its animated picture on the left, and the view for its state on the right.</summary>
public sealed class UITowerHallBuildingPanel : Panel
{
    private readonly TowerHallModeService service;
    private readonly UIBuildingPicture buildingImage = new() { Size = new Vector2(560, 520) };
    private readonly Stack holder = new() { Grow = 1 };
    private BuildingBase building = null!;
    private (EBuildingState State, int Level) shown;
    private string title = "";

    public UITowerHallBuildingPanel(TowerHallModeService service)
    {
        this.service = service;
        Content = new UIWindow
        {
            TitleText = () => title,
            HasClose = true,
            Size = new Vector2(1400, 760),
            At = new Vector2(0, -40),
            Body = new Row
            {
                Spacing = 32,
                Align = Align.Stretch,
                Children = [new Column { Spacing = Kit.Gap, Align = Align.Stretch, Children = [buildingImage, CollectButton(), SetupButton()] }, holder],
            },
        };
        buildingImage.Grow = 1;
        Add(new UIScreenBar(EResource.Gold, EResource.Steel, EResource.Gem));
    }

    /// <summary>The view of the building's current state.</summary>
    public Widget? View { get; private set; }

    public void Show(BuildingBase subject)
    {
        building = subject;
        UpdateBuildingState();
        Show();
    }

    public override void OnUpdate()
    {
        if (shown == (building.State, building.Level))
            return;

        UpdateBuildingState();
        PanelManager.Instance?.NoteNewButtons();
        if (building.State == EBuildingState.Built)
            Celebration.Burst(buildingImage, TextStyle.Small.Color);
    }

    private void UpdateBuildingState()
    {
        shown = (building.State, building.Level);
        title = LocalizeText.GetLocalize($"TowerHall/Title_Tower_{building.Type}");
        if (building.State is EBuildingState.Built or EBuildingState.Upgrading)
            title = LocalizeText.GetLocalize("TowerHall/Title_NameLevel", title, building.Level);
        buildingImage.Show(building);

        View?.Destroy();
        View = holder.Add<Widget>(building.Save.IsWorking ? new UIBuildingTimerView(building, service)
            : service.GoalOf(building.Type) is { } goal ? new UIBaseBuildingUpgradeView(building, goal, service)
            : new UIBaseBuildingMaxLevelView(building));
    }

    private UIBaseButton CollectButton() => new()
    {
        Name = "ButtonCollect",
        Key = "TowerHall/Title_Collect",
        Icon = static () => "hall-parts/cart.icon",
        IconSize = 64,
        IsShown = () => service.HasIdleClaimable(building.Type),
        Clicked = () => PanelManager.Open<UITowerHallIdleResourceResultPanel>(panel => panel.Show(building)),
    };

    private UIBaseButton SetupButton() => new()
    {
        Name = "ButtonSetup",
        Key = "TowerHall/Title_SetupArmy",
        Icon = static () => "ui-kit-4/boss.mask",
        IconSize = 56,
        IsShown = () => building is DefenseTowerBuilding { State: EBuildingState.Built },
        Clicked = SetupArmyOnClicked,
    };

    /// <summary>The setup needs a free view of the scene, so this panel closes and is reopened afterwards.</summary>
    private void SetupArmyOnClicked()
    {
        TowerHallModeManager manager = TowerHallModeManager.Instance!;
        BuildingBase tower = building;
        manager.OpenSetup().OnClosed += () => manager.ReopenBuilding(tower);
        Close();
    }
}
