using Game.UI;

namespace Game.Modes;

/// <summary>What a building does at its last level.</summary>
public sealed class UIBaseBuildingMaxLevelView : UIBuildingComponent
{
    public UIBaseBuildingMaxLevelView(BuildingBase building) => Children =
    [
        new Row
        {
            Spacing = Kit.Gap,
            Spread = Align.Center,
            Children = [new UILevelShield(() => building.Level, size: 110), new Label { Key = "TowerHall/Title_MaxLevel", Style = TextStyle.Title with { Color = TextStyle.Critical.Color } }],
        },
        new UIBuildingPropertyPlaceHolder(building.CurrentLevel),
        Spacer(),
        Description(building),
    ];
}
