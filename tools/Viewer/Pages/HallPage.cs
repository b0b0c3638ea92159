/*
 * Shows the tower hall's buildings, or a base that can be played. A number in the address leads to
 * BuildBase, which writes the buildings, the defending army and some resources into the save
 * before it has the scene built from them. Anything else leads to BuildLooks, a grid with a row
 * for each building and a column for each level.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Viewer;

/// <summary>The tower hall: all looks of its buildings side by side, or the playable base at a level.</summary>
internal sealed class HallPage : Page
{
    private const int Levels = 10;

    public override string Address => "Hall/Looks";

    public override string Shows => "the thirty looks of the buildings; Hall/Looks/Foe; Hall/5 is the base at that level";

    public override void Build(SceneObject root, string address)
    {
        string[] words = RestOf(address).Split('/');
        if (int.TryParse(words[0], out int level))
            BuildBase(root, level);
        else
            BuildLooks(root, isFoe: words is [_, "Foe"]);
    }

    private static void BuildLooks(SceneObject root, bool isFoe)
    {
        const float pitch = 6.9f;
        // Ten columns of 6.9 need a half width of 34.5, so the whole grid fits across the view.
        Camera.Main.ViewHalfWidth = Levels * pitch / 2;
        AddGround(root);
        foreach (EBuilding type in Enum.GetValues<EBuilding>())
        {
            for (int level = 1; level <= Levels; level++)
                root.Add(new BuildingView { LocalPosition = new Vector2(level - 0.5f - Levels / 2f, 0.55f - (int)type) * pitch }).Show(type, level, EBuildingState.Built, isFoe);
        }
    }

    private static void BuildBase(SceneObject root, int level)
    {
        Host host = Host.Current;
        host.Get<Architecture>().StartServices();

        TowerHallMapSave map = host.Get<TowerHallMapSave>();
        // At level 0 the filter lets nothing through, and the buildings stay as the save has them.
        // The finishing time lies 13 hours back, so the buildings have been standing for a while.
        foreach (BuildingSave building in map.Buildings.Where(_ => level > 0))
            (building.State, building.Level, building.TimeBuiltDone) = (EBuildingState.Built, level, UtcClock.Now.AddHours(-13));

        // Asked for after the levels are set, since the enemies on offer depend on the building's
        // level.
        IReadOnlyList<string> kinds = level > 0 ? host.Get<BuildingTable>().LevelOf(map.Defense).Find<MinionSpawnProperty>()!.Enemies : [];
        // Takes every second place near the middle and pairs it with a kind until either runs out.
        // Level 5 asks for the last 2 + 5 / 2 = 4 kinds; level 0 has none, so the army is empty.
        map.Defense.SetArmy(Hillside.Places().Where(static place => MathF.Abs(place.X) < 14).Where(static (_, index) => index % 2 == 1)
            .Zip(kinds.TakeLast(2 + level / 2), static (place, kind) => new DefenseBuildingMinionArmy { Enemy = kind, Position = place }));
        map.Save();
        Rewards.Grant([LootParams.Of(EResource.Gold, 48_200), LootParams.Of(EResource.Gem, 1_350), LootParams.Of(EResource.Steel, 550 * level)]);
        TowerHallScene.Build(root);
    }
}
