using Game.Data;
using Game.Meta;
using Play;
using static Game.Tests.Gear.GearFixture;

namespace Game.Tests.Progression;

public sealed class TechnologyTests : IDisposable
{
    private readonly ProgressionFixture game = new();

    private TechSkillTalentService Research => game.Get<TechSkillTalentService>();

    [Fact]
    public void One_research_runs_at_a_time_ends_while_the_game_is_closed_and_opens_the_next_column()
    {
        Give("Quagmire;200");

        Assert.Equal([false, true, false], [Research.UpgradeNode(1), Research.UpgradeNode(0), Research.UpgradeNode(0)]);
        game.Pass(179);
        Assert.False(Research.HasNotify());
        game.Pass(1);
        Assert.Equal((true, false), (Research.HasNotify(), Research.HasNotify(1)));

        Research.UpgradeNode(0);
        game.Restart(secondsLater: 360);
        Assert.Equal([0, 1, 2, 3], Enumerable.Range(0, 15).Where(Research.HasNotify));
        Assert.Equal((140, 1.1f), (Owned(EResource.Quagmire), game.Player.Stats.GetValue(StatKey.QuagmireMul)));
        Assert.Equal([1, 3, 3, 1, 3, 3, 1], Enumerable.Range(0, Research.GetHeight()).Select(layer => Research.GetLayers(layer).Count));
    }

    [Fact]
    public void A_node_opens_when_its_requirement_reaches_the_level_and_is_unknown_once_removed()
    {
        HierarchicalSkillTree tree = new();
        SkillNode root = new(0, level: 0, maxLevel: 2, isAllocated: true);
        SkillNode leaf = new(1, level: 0, maxLevel: 1, isAllocated: false);
        leaf.RequiredNode(root, levelRequire: 2);
        Array.ForEach([root, leaf], tree.AddNode);

        Assert.Equal([(true, false), (true, true), (false, true)], Enumerable.Range(0, 3).Select(_ => (tree.UpgradeNode(root), leaf.IsAllocated)));

        tree.RemoveNode(leaf);
        Assert.Equal(SkillNode.NullValue.Id, tree.GetNode(leaf.Id).Id);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(5, true)]
    public void A_node_without_an_entry_opens_when_the_tree_is_built_if_all_its_requirements_are_met(int levelOfLast, bool isOpen)
    {
        game.Get<TechnologySave>().Tree.Skills = [.. Enumerable.Range(0, 7).Select(id => new TechSkillSave { Id = id, CurrentLevel = id == 6 ? levelOfLast : 5 })];
        game.Restart();

        Assert.Equal(isOpen, Research.GetNode(7).IsAllocated);
    }

    [Fact]
    public void Shortening_takes_only_the_gems_that_are_needed_and_nothing_after_the_end()
    {
        Give("Quagmire;20|Gem;100");
        Research.UpgradeNode(0);

        Assert.True(Research.ReduceTimeByResource(1));
        Assert.Equal(150, Research.TimeLeftUpgrade.TotalSeconds);
        Assert.Equal([true, false, false], [Research.ReduceTimeByResource(50), Research.ReduceTimeByResource(50), Research.ReduceTimeByAd()]);
        game.Host.Frame();
        Assert.Equal((94, 2, 1), (Owned(EResource.Gem), Research.AdsLeft, Research.GetNode(0).CurrentLevel));
    }

    [Fact]
    public void After_each_restart_the_progression_bonuses_are_the_same_for_every_hero_and_in_battle()
    {
        game.Dispose();
        ProgressionMonth month = new(seed: 1);

        Assert.Null(month.Run(days: 3));
        Assert.True(month.FinishedWhileClosed > 0);
    }

    public void Dispose() => game.Dispose();
}
