using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The progress of a running construction or upgrade, with two buttons that shorten it.</summary>
public sealed class UIBuildingTimerView : UIBuildingComponent
{
    public UIBuildingTimerView(BuildingBase building, TowerHallModeService service)
    {
        EBuilding type = building.Type;
        bool isNew = building.State == EBuildingState.Building;
        FilledText gain = new("TowerHall/Title_Reduce");
        Func<Phrase> cut = () => gain.With(service.ReductionOf(type));
        Children =
        [
            isNew ? LevelStep(0, building.Level) : LevelStep(building.Level, building.Level + 1),
            Spacer(),
            new Label { Key = isNew ? "TowerHall/Title_InConstruction" : "TowerHall/Title_InUpgrade", Style = TextStyle.Title },
            new Label { Name = "TimeLeft", Text = () => $"{building.Save.TimeLeft.AsCountdown(isLowerCase: true)}", Style = TextStyle.Huge with { Color = TextStyle.Small.Color } },
            new UIProgress { Height = 52, Amount = () => service.ProgressOf(type), Text = () => $"{service.ProgressOf(type):0%}" },
            new Label { Key = "TowerHall/Title_WorkGoesOn", Style = TextStyle.Body, Wraps = true },
            Spacer(),
            new Row
            {
                Spacing = Kit.Gap,
                Children =
                [
                    Cut(cut, new UIAdButton
                    {
                        Name = "ButtonReduceAd",
                        Key = LocalizeKey.CommonKey._Free,
                        Place = isNew ? "reduce_time_construction_ad" : "reduce_time_upgrade_ad",
                        Placement = "building_reducetime",
                        Spends = true,
                        MayShow = () => service.CanReduceTime(type),
                        Rewarded = () => service.ReduceTimeByAd(type),
                    }),
                    Cut(cut, new UIPriceButton { Name = "ButtonReduceGem", Look = ButtonLook.Primary, Price = () => service.PriceOfReduction(type), Clicked = () => service.ReduceTimeByGem(type) }),
                ],
            },
        ];
    }

    private static Column Cut(Func<Phrase> text, UIBaseButton button) =>
        new() { Width = 300, Grow = 1, Spacing = 8, Align = Align.Stretch, Children = [new Label { Text = text, Style = TextStyle.Label }, button] };
}
