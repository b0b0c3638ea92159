using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The scene of the player's base.</summary>
public static class TowerHallScene
{
    /// <summary>The view follows the pointer at a rate of 12 in place of 2, since a mouse expects the map to stay under it.</summary>
    private const float MouseFollowBonus = 10;

    public static void Build(SceneObject root)
    {
        DragCamera drag = new();
        drag.AddModifier(new StatModifier(EStatMod.Flat, MouseFollowBonus));

        root.Add(Hillside.Create());
        root.Add(PanelManager.CreateCanvas());
        root.Add(new SceneObject("Base") { Components = [Hillside.CreateMap(), new TowerHallModeManager(), Host.Current.Create<TowerHallInternetListener>()] });

        // The pointer picks up a defender before the camera can take the same press for a drag.
        root.Add(new SceneObject("Controls")
        {
            Components = [Host.Current.Create<InteractiveMgr>(), new MultiCameraController(Hillside.Boundary, drag, new SideScrollCamera())],
        });
    }

    public static void LeaveTowerHall() => LevelStarter.Instance.LoadMenuScene();
}
