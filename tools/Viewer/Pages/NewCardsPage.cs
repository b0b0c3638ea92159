/*
 * Shows one of two panels for a world: with "List" anywhere in the address the cards alone,
 * otherwise the whole presentation of the world.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Home;
using Game.UI;

namespace Viewer;

/// <summary>The screens that present the cards of a world.</summary>
internal sealed class NewCardsPage : Page
{
    public override string Address => "NewCards/1";

    public override string Shows => "the presentation of a new world with its cards; \"/List\" for the cards alone";

    public override void Build(SceneObject root, string address)
    {
        string[] wishes = RestOf(address).Split('/');
        // A first word that is no number falls back to 1, so "NewCards/List" lists the cards of
        // world 1 and "NewCards/3/List" those of world 3.
        int dungeon = int.TryParse(wishes[0], out int number) ? number : 1;
        root.Add(PanelManager.CreateCanvas());

        if (wishes.Contains("List"))
            PanelManager.Create<UINewBuffPanel>().Show(dungeon);
        else
            PanelManager.Create<UINewDungeonPanel>().Show(dungeon);
    }
}
