/*
 * Builds the home screen from a save prepared for the wished point in the game. The progress has
 * to be written first, because the scene is built from it. Unless announcements are asked for, a
 * step of the host's frame keeps emptying their queues.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.UI;
using Play;

namespace Viewer;

/// <summary>The home screen, of a new player or before a later world.</summary>
internal sealed class HomePage : Page
{
    public override string Address => "Home";
    public override string Shows => "the home screen of a new player; Home/Unlock announces new features; Home/World7 as it is before that world";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        DatasaveManager saves = DataManager.Save;
        // "World7" gives 7 - 1 = 6, the worlds already behind the player; other words give 0.
        // "World" without a number after it throws.
        int dungeon = RestOf(address).StartsWith("World") ? int.Parse(RestOf(address)["World".Length..]) - 1 : 0;
        PreparedSave.Apply(host, dungeon);
        saves.Dungeon.ShowAnimDungeon(dungeon);
        saves.Dungeon.BestStage = 12;
        saves.Get<TutorialsSave>().CompleteTutorial();

        MenuGameScene.Build(root);
        // Only who asks for it sees the announcements.
        if (RestOf(address) != "Unlock")
            host.Add(FramePhase.Tick, "queues", _ => host.Get<HomeQueues>().Clear());
    }
}
