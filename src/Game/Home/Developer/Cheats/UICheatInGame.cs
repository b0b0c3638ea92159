/*
 * Extends the cheat list of the main menu with tools for the running battle: a switch for
 * immunity, the hero's stats, a circle of test objects and a second gun. The tools look up the
 * current battle at the click, and the circle and the gun do nothing when there is none.
 */
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>The cheat list in a battle, with the tools that need a hero.</summary>
public sealed class UICheatInGame(Cheats cheats, DebugOptions options) : MainMenuCheat(cheats)
{
    public override void Init()
    {
        // The base adds the grid of cheats first, so these lines follow it.
        base.Init();
        // The toggle keeps no state of its own: it reads and writes options.Immune directly.
        Add(CheatKit.Line("Immune", new UIToggle { Name = "CheatImmune", IsOn = () => options.Immune, Switched = isOn => options.Immune = isOn }));
        Add(CheatKit.Line("Hero", new UIDebugButtonShowStat(), new UIButtonCheat("Circle", ShowCircle), new UIButtonCheat("Second gun", SelectSupportWeapon)));
    }

    /// <summary>Gives the hero a random gun that floats along.</summary>
    private static void SelectSupportWeapon() =>
        GameController.Instance?.GetMainActor()?.WeaponHandler?.SetSupportWeapon(Guns.Get(Dice.Pick([.. Guns.Ids])).Floating());

    private void ShowCircle()
    {
        if (GameController.Instance is not { } battle || battle.GetLevelBuilder()?.CurrentMap is not { } map)
            return;

        // An existing circle on this map is used again, so repeated clicks move one object instead
        // of adding more.
        TestGenObjectCircle circle = map.Object.FindBelow<TestGenObjectCircle>() ?? map.Object.Add(new SceneObject("Circle")
        {
            Components = [new EllipseObject { SizeX = 3, SizeY = 3 }, new TestGenObjectCircle { Prefab = "Figure/Mossback", Amount = 8 }],
        }).Get<TestGenObjectCircle>();
        // The circle is moved to the hero before TestGen runs.
        circle.Object.Teleport(battle.GetMainActor()!.GetMidPos());
        circle.TestGen();
        ClosePanel();
    }
}
