/*
 * Gives a player some progress in technology, skill tree and talents, then opens the screen that
 * the address names. The technology levels are written into the save before the services start,
 * and the other progress is made through the running services. The chosen screen runs from a
 * delayed call once the canvas is in the scene, and an unknown word shows the skill tree.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Viewer;

/// <summary>The skill tree, the talents, the workshop and the mine of a player who is about a week into the game.</summary>
internal sealed class ProgressionPage : Page
{
    /// <summary>
    /// Each action receives the host because some of them change the player's state before they
    /// open their panel.
    /// </summary>
    private static readonly Dictionary<string, Action<Host>> Screens = new()
    {
        ["Tree"] = static _ => PanelManager.Open<UISkillTreePanel>(),
        ["Talents"] = static _ => PanelManager.Open<UITalentPanel>(),
        ["Shrine"] = static host =>
        {
            host.Get<TalentService>().OpenBoard();
            PanelManager.Open<UITalentPanel>();
        },
        ["Camp"] = static _ => PanelManager.Open<UIMiningAndTechPanel>(),
        ["Workshop"] = static _ => PanelManager.Open<UITechnologyPanel>(),
        ["Research"] = static host =>
        {
            // The upgrade is made first, so the panel opens on a technology that has already been
            // started.
            host.Get<TechSkillTalentService>().UpgradeNode(4);
            PanelManager.Open<UITechnologyPanel>();
        },
        ["Shaft"] = static _ => PanelManager.Open<UIMiningPanel>(),
        ["Deep"] = static host =>
        {
            host.Get<QuagmireGameSave>().CurrentHeight = Dice.Range(151, 900);
            PanelManager.Open<UIMiningPanel>();
        },
    };

    public override string Address => "Progression/Tree";

    public override string Shows => $"a progression screen: {string.Join(", ", Screens.Keys)}";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        // The position in the list becomes the id: skill 0 gets level 5, skill 1 level 3, and
        // skills 3 and 4 level 1.
        host.Get<TechnologySave>().Tree.Skills = [.. ((int[])[5, 3, 2, 1, 1]).Select(static (level, id) => new TechSkillSave { Id = id, CurrentLevel = level })];
        host.Get<Architecture>().StartServices();
        FillSave(host);
        root.Add(PanelManager.CreateCanvas());
        root.Delay(0, () => Screens.GetValueOrDefault(words[0], Screens["Tree"])(host));
    }

    /// <summary>
    /// Resources and experience are granted first, since the loop below goes on to buy and claim
    /// with them.
    /// </summary>
    private static void FillSave(Host host)
    {
        Rewards.Grant([LootParams.Of(EResource.Gold, 48_200), LootParams.Of(EResource.Gem, 1_350), LootParams.Of(EResource.Quagmire, 340), LootParams.Of(EResource.Hoek, 30)]);
        host.Get<PlayerContext>().AddExp(3000);
        SkillTreeService tree = host.Get<SkillTreeService>();
        TalentService talents = host.Get<TalentService>();
        for (int i = 0; i < 10; i++)
        {
            // Next is read anew in each round, so ten rounds buy ten successive nodes. The tree
            // must still have a next node each time, as nothing here checks for null.
            tree.Buy(tree.Next!);
            talents.OpenBoard();
            // Opens a board per round and claims the last talent on it, so the board must not be
            // empty.
            talents.ClaimTalent(talents.Board[^1].Id);
        }
    }
}
