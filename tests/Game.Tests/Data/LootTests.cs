using Game.Data;

namespace Game.Tests;

public sealed class LootTests : IDisposable
{
    private readonly SavedPlayer player = new(new MemoryStorage());

    [Theory]
    [InlineData("Resource;Gem;50", "Resource", "Resource;Gem;50")]
    [InlineData("Resource;Gold;2.5", "Resource", "Resource;Gold;2.5")]
    [InlineData("Resource;Gold;1e30", "Resource", "Resource;Gold;1000000000000000000000000000000")]
    [InlineData("Resource;MainWpFragment;12", "Fragment", "Resource;MainWpFragment;12")]
    [InlineData("Resource;PoisonHero;5", "HeroFragment", "Resource;PoisonHero;5")]
    [InlineData("Resource;HeroStoneRdFragment;3", "HeroStone", "Resource;HeroStoneRdFragment;3")]
    [InlineData("Equipment;Epic;25", "Equipment", "Equipment;Epic;25;0")]
    [InlineData("Equipment;Epic;25;4", "Equipment", "Equipment;Epic;25;0")]
    [InlineData("Equipment;Rare;Drone;2004", "Equipment", "Equipment;Rare;2004;0")]
    [InlineData("Equipment;Epic;-1", "Equipment", "Equipment;Epic;-1;0")]
    [InlineData("Hero;AngelHero", "Hero", "Hero;AngelHero")]
    [InlineData("Exp;12", "Exp", "Exp;12")]
    [InlineData("EquipmentBox;Epic;Random;2", "EquipmentBox", "EquipmentBox;Epic;Random;2")]
    [InlineData("BuffCard;whatever", "BuffCard", "")]
    public void Loot_texts_are_parsed(string text, string type, string stored)
    {
        LootParams loot = new(text);

        Assert.Equal((type, stored), (loot.Type.ToString(), loot.Data!.GetParams()));
        Assert.Equal(stored, loot.Clone().Data!.GetParams());
        Assert.Empty(player.Warnings);
    }

    [Theory]
    [InlineData("Resource;Gems;50", "Resource;Gold;50")]
    [InlineData("Resourse;Gem;50", "")]
    [InlineData("Fragment;MainWpFragment;1", null)]
    public void A_misspelt_name_reads_as_member_0_and_is_logged(string text, string? stored)
    {
        Assert.Equal(stored, new LootParams(text).Data?.GetParams());
        Assert.Single(player.Warnings);
    }

    [Theory]
    [InlineData("Resource;Gem")]
    [InlineData("Resource;Gem;many")]
    [InlineData("Resource;Gem;50;")]
    [InlineData("Exp")]
    [InlineData("Equipment;Epic")]
    [InlineData("Equipment;Epic;4711")]
    [InlineData("Require;Level")]
    public void An_invalid_loot_text_throws(string text) => Assert.Throws<FormatException>(() => new LootParams(text));

    [Fact]
    public void A_range_gives_each_whole_amount_and_nothing_else()
    {
        HashSet<double> drawn = [.. Enumerable.Range(0, 200).Select(_ => new LootParams("Resource;Gold;3;6").Data!.ValueLoot)];

        Assert.Equal([3, 4, 5, 6], drawn.Order());
    }

    [Theory]
    [InlineData("Resource;Gold;10|Resource;Gem;5|Resource;Gold;7", 1, "Gold 17, Gem 5")]
    [InlineData("Resource;Gold;10|Resource;Gold;5", 2, "Gold 30")]
    [InlineData("Resource;Gold;3", 1.5f, "Gold 5")]
    [InlineData("Resource;Exp;1000|Exp;5", 1, "Exp;1005")]
    [InlineData("Exp;3", 1.5f, "Exp;4")]
    [InlineData("Hero;NormalHero", 1, "NormalHero 20")]
    [InlineData("Hero;EvilHero", 1, "Hero;EvilHero")]
    [InlineData("BuffCard|Null", 1, "")]
    public void Rewards_are_scaled_expanded_and_summed(string texts, float factor, string expected)
    {
        List<LootParams> rewards = [.. texts.Split('|').Select(text => new LootParams(text))];
        string before = Describe(rewards);

        Assert.Equal(expected, Describe(LootHelper.Refactor(rewards, factor)));
        Assert.Equal(before, Describe(rewards));
    }

    [Fact]
    public void Random_rewards_are_drawn_and_equal_items_are_counted_together()
    {
        List<LootParams> fragments = LootHelper.Refactor([new LootParams("Resource;EquipmentRdFragment;5")]);
        Assert.Equal(5, fragments.Sum(loot => loot.Data!.ValueLoot));
        Assert.All(fragments, loot => Assert.Equal(ELootType.Fragment, loot.Type));

        List<LootParams> drones = LootHelper.Refactor([new LootParams("Equipment;Epic;Drone;-1;3")]);
        Assert.Equal(3, drones.Count);
        Assert.All(drones, loot => Assert.Equal((EEquipment.Drone, 1.0), (((EquipmentData)loot.Data!).Type, loot.Data.ValueLoot)));

        List<LootParams> items = [new("Equipment;Epic;25"), new("Equipment;Epic;25"), new("Equipment;Rare;25")];
        Assert.Equal(3, LootHelper.Merge(items).Count);
        Assert.Equal([2, 1], LootHelper.MergeWithEquipment(items).Select(loot => loot.Data!.ValueLoot));
    }

    [Fact]
    public void The_premium_pass_doubles_stones_and_item_fragments_only()
    {
        player.Host.Get<DataFeatures>().BattlePass = new PremiumPass();

        List<LootParams> loots = LootHelper.Refactor([new("Resource;PoisonStone;3"), new("Resource;PoisonHero;3"), new("Resource;BootFragment;2")]);

        Assert.Equal("PoisonStone 6, PoisonHero 3, BootFragment 4", Describe(loots));
        Assert.Equal("BootFragment 2", Describe(Rewards.Refund(new ResourceData(EResource.BootFragment, 2))));
    }

    [Fact]
    public void A_run_keeps_each_item_that_it_has_won()
    {
        DungeonSessionSave run = player.Saves.DungeonSession;
        run.AddLoot(new LootParams("Equipment;Epic;Boot;-1;3"));
        run.AddLoot(new LootParams("Resource;Gold;5"));
        run.LootData.Insert(1, "Equipment;Epic;4711");
        run.Save();

        List<LootParams> won = run.GetLoots();

        Assert.Equal(4, won.Count);
        Assert.Equal(3, won.Count(loot => loot.Data is EquipmentData { Type: EEquipment.Boot, Rarity: ERarity.Epic, Id: > 0 }));
        Assert.Contains("4711", Assert.Single(player.Warnings));
    }

    public void Dispose() => player.Dispose();

    private static string Describe(List<LootParams> loots) =>
        string.Join(", ", loots.Select(loot => loot.Data is ResourceData ? loot.ToString() : loot.Data!.GetParams()));

    private sealed class PremiumPass : IBattlePass
    {
        public bool IsPremium => true;

        public float GetExtraFragmentDrop => 1;
        public float GetExtraStoneDrop => 1;

        public void AddExp(long exp)
        {
        }
    }
}
