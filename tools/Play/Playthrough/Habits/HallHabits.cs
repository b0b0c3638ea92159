/*
 * Runs the player's base: idle resources, missions, raids, defenders and buildings. Do enters the
 * base from home and takes the income first, so that Build can spend it. Inside the base, the
 * helpers return to the main panel given by Screen() between steps, and buildings are reached
 * through Enter, which uses the keyboard instead of taps. Levels, states and defenders are read
 * live from the map save, so each check sees the effect of the step before.
 */
using Game.Data;
using Game.Modes;

namespace Play;

/// <summary>Collects in the base, claims its missions, plays the free raids, places defenders and upgrades the buildings.</summary>
internal sealed class HallHabit() : Habit("hall")
{
    /// <summary>
    /// Seconds to wait after focusing a button, and again after pressing Enter on it.
    /// </summary>
    private const double CameraSeconds = 0.6;

    private static readonly EBuilding[] Buildings = [EBuilding.Hall, EBuilding.SteelQuarry, EBuilding.DefenseTower];

    /// <summary>
    /// Due on the first visit of a day, and later only if some building can be paid for.
    /// </summary>
    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.TowerHall)
        && (visit.CountToday(this) == 0 || Buildings.Any(type => CanBuild(visit, type)));

    public override void Do(Visit visit)
    {
        visit.Menus.GoHome();
        if (!visit.Game.Hands.Tap("ButtonTowerHall"))
            return;

        visit.Game.ArriveInBase();
        foreach (EBuilding type in Buildings.Where(visit.Host.Get<TowerHallModeService>().HasIdleClaimable))
            Collect(visit, type);
        ClaimMissions(visit);
        // The button is looked up again after each raid; the loop ends as soon as it is hidden or
        // disabled.
        while (Screen().FindNamed("ButtonRaid") is Button { IsUsable: true, IsSeen: true } && visit.Menus.Press(Screen(), "ButtonRaid"))
            Raid(visit);
        // Lowest level first, in an order fixed before anything is built. The sort is stable:
        // levels 3, 2 and 2 give quarry, tower, hall.
        foreach (EBuilding type in Buildings.OrderBy(static type => Map.GetBuilding(type).Level).ToArray())
            Build(visit, type);
    }

    private static TowerHallMapSave Map => DataManager.Save.Get<TowerHallMapSave>();

    /// <summary>
    /// Valid only inside the base; elsewhere the panel may be missing and the callers do not check
    /// for null.
    /// </summary>
    private static UITowerHallMainPanel Screen() => Game.UI.PanelManager.Instance!.GetPanel<UITowerHallMainPanel>()!;

    /// <summary>
    /// The "is var" parts always match and only name values. The state must be one of the two
    /// listed, a next goal must exist and its cost must be in the wallet.
    /// </summary>
    private static bool CanBuild(Visit visit, EBuilding type) => visit.Host.Get<TowerHallModeService>() is var hall && Map.GetBuilding(type) is var building
        && building.State is EBuildingState.NotBuild or EBuildingState.Built && hall.GoalOf(type) is { } goal && visit.Wallet.HasResource(goal.Cost);

    private static void Raid(Visit visit)
    {
        visit.Game.PickCards(visit.Bot);
        visit.Game.PlayRaid(visit.Bot);
        visit.Game.LeaveRaid();
    }

    private static void Collect(Visit visit, EBuilding type)
    {
        if (Enter(visit, type) is { } panel && visit.Menus.Enter<UITowerHallIdleResourceResultPanel>(panel, "ButtonCollect") is { } result)
            visit.Menus.Press(result, "ButtonClaim");
        visit.Menus.Return(Screen());
    }

    private static void Build(Visit visit, EBuilding type)
    {
        // Only a built tower with free places qualifies: 2 defenders of at most 3 is true, 3 of 3
        // is false. Without a spawn property the comparison with null is false.
        bool canPlace = type == EBuilding.DefenseTower && Map.Defense is { State: EBuildingState.Built } tower
            && tower.MinionPosition.Count < DataManager.Base.Get<BuildingTable>().LevelOf(tower).Find<MinionSpawnProperty>()?.MaxSpawnPerMap;
        if ((!canPlace && !CanBuild(visit, type)) || Enter(visit, type) is not { } panel)
            return;

        if (canPlace && visit.Menus.Enter<UIDefenseTowerSetupPanel>(panel, "ButtonSetup") is { } setup)
        {
            // Takes the first defender button anew each time, until it is missing or unusable, and
            // at most LargestSquad times.
            for (int i = 0; i < MinionSpawnProperty.LargestSquad && setup.FindBelow<UIButtonMinionPropertyDetail>() is { IsUsable: true } defender; i++)
            {
                Choose(visit, defender);
            }

            visit.Menus.Press(setup, "ButtonSave");
            visit.Menus.Return(Screen());
            // Return has closed the building panel, so it must be opened again before the build
            // buttons can be used.
            panel = Enter(visit, type)!;
        }

        // ButtonBuild is tried first; if it cannot be pressed, as on a building that already
        // stands, ButtonUpgrade is.
        if (CanBuild(visit, type) && !visit.Menus.Press(panel, "ButtonBuild"))
            visit.Menus.Press(panel, "ButtonUpgrade");
        visit.Menus.Return(Screen());
    }

    private static void ClaimMissions(Visit visit)
    {
        foreach (TowerHallMissionEntity mission in DataManager.Base.Get<TowerHallMissionTable>().Rows.Where(visit.Host.Get<TowerHallModeService>().CanClaimMission))
            visit.Menus.Press(Screen(), $"Mission{mission.Mission}");
    }

    /// <summary>Opens a building by keyboard, since its plate may lie outside the view.</summary>
    private static UITowerHallBuildingPanel? Enter(Visit visit, EBuilding type)
    {
        visit.Menus.Return(Screen());
        if (Screens.Current.Canvases.SelectMany(static canvas => canvas.FindAllBelow<Button>()).FirstOrDefault(button => button.Name == $"Plate{type}") is not { } plate)
            return null;

        Choose(visit, plate);
        // Gives the panel five seconds to open on top; null tells the caller to skip this
        // building.
        return visit.Host.RunUntil(static () => Game.UI.PanelManager.Instance!.Top is UITowerHallBuildingPanel { IsOpen: true }, atMost: 5)
            ? (UITowerHallBuildingPanel)Game.UI.PanelManager.Instance!.Top!
            : null;
    }

    private static void Choose(Visit visit, Button button)
    {
        Screens.Current.Focus(button);
        visit.Host.Run(CameraSeconds);
        visit.Game.Hands.Tap(Key.Enter);
        visit.Host.Run(CameraSeconds);
    }
}
