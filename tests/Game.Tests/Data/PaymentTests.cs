using System.Text.RegularExpressions;
using CsCheck;
using Game.Data;

namespace Game.Tests;

public sealed partial class PaymentTests
{
    private static readonly string[] RewardTexts =
    [
        "Resource;Gold;10;90", "Resource;Gem;7", "Resource;EquipmentRdFragment;4", "Equipment;Rare;-1", "Equipment;Epic;Boot;-1;2",
        "EquipmentBox;Epic;Random;2", "Hero;NinjaHero", "Resource;Gold;-40",
    ];

    private enum Step
    {
        Pay,
        Grant,
        Confirm,
        Kill,
        Reload,
    }

    [Theory]
    [InlineData(10, 5, true)]
    [InlineData(0, 0, true)]
    [InlineData(500, 1, false)]
    [InlineData(1, 6, false)]
    [InlineData(-1, 1, false)]
    [InlineData(double.NaN, 1, false)]
    [InlineData(1, double.NegativeInfinity, false)]
    public void A_price_is_taken_whole_or_not_at_all(double gold, double gems, bool isPaid)
    {
        using SavedPlayer player = new(new MemoryStorage());
        ResourcesSave wallet = player.Saves.Resources;
        Rewards.Grant([LootParams.Of(EResource.Gold, 10), LootParams.Of(EResource.Gem, 5)]);

        Assert.Equal(isPaid, wallet.TryPay(new ResourceData(EResource.Gold, gold / 2), new ResourceData(EResource.Gem, gems), new ResourceData(EResource.Gold, gold / 2)));

        Assert.Equal(isPaid ? (10 - gold, 5 - gems) : (10, 5), (wallet.GetResource(EResource.Gold), wallet.GetResource(EResource.Gem)));
    }

    [Theory]
    [InlineData("EquipmentBox;Epic;Random|Resource;Gold;5||Resource;Gold;2", "Resource;Gold;7|EquipmentBox;Epic;Random;1")]
    [InlineData("Hero;NinjaHero|Hero;NinjaHero", "Hero;NinjaHero|Resource;NinjaHero;20")]
    [InlineData("Resource;Gold;-5|Resource;Gem;1|Resource;Energy;0", "Resource;Gem;1")]
    [InlineData("Resource;Steel;80", "Resource;Steel;50")]
    [InlineData("Resource;Gold;20000001", "Resource;Gold;20000001")]
    public void Grant_returns_what_it_credited(string rewards, string credited)
    {
        using SavedPlayer player = new(new MemoryStorage());
        DataManager.Features.SteelCapacity = () => 50;

        List<LootParams> granted = Rewards.Grant(rewards.Split('|').Select(text => new LootParams(text)));

        Assert.Equal(credited, string.Join('|', granted.Select(loot => loot.Data!.GetParams())));
        Assert.All(granted.Select(loot => loot.Data).OfType<ResourceData>(), data => Assert.Equal(data.Value, player.Saves.Resources.GetResource(data.Resource)));
    }

    [Fact]
    public void Wallet_and_bag_equal_what_was_confirmed_after_any_order_of_payments_grants_kills_and_reloads() =>
        Gen.Select(Gen.Enum<Step>(), Gen.Int[-20, 120]).Array[1, 40].Sample(steps =>
        {
            MemoryStorage files = new();
            FailingStorage disk = new(files, int.MaxValue);
            SavedPlayer player = new(disk);
            Dictionary<string, double> expected = Belongings(player.Saves), confirmed = new(expected);

            foreach ((Step step, int number) in steps)
            {
                if (step == Step.Pay && player.Saves.Resources.TryPay(new ResourceData(EResource.Gold, number), new ResourceData(EResource.Gem, number % 3)))
                {
                    Count(expected, nameof(EResource.Gold), -number);
                    Count(expected, nameof(EResource.Gem), -number % 3);
                }

                if (step == Step.Grant)
                    foreach (LootParams loot in Rewards.Grant(new LootParams(RewardTexts[Math.Abs(number) % RewardTexts.Length])))
                        Count(expected, NameOf(loot.Data!), loot.Data!.ValueLoot);

                if (step is Step.Confirm or Step.Reload && player.Saves.Flush())
                    confirmed = new(expected);

                if (step is Step.Kill or Step.Reload)
                {
                    disk.Changes = 0;
                    player.Dispose();
                    player = new SavedPlayer(disk = new FailingStorage(files, int.MaxValue));
                    expected = new(confirmed);
                }

                Assert.Equal(expected, Belongings(player.Saves));
                Assert.All(expected.Values, amount => Assert.True(amount > 0));
            }

            player.Dispose();
        }, iter: 60, threads: 1);

    [Fact]
    public void A_change_without_a_save_fails_the_host_at_its_end()
    {
        SavedPlayer player = new(new MemoryStorage());
        player.Saves.User.Experience = 5;
        player.Saves.General.TimeOnline = 5;

        Assert.Equal("UserSave.Experience was changed without a call to Save().", Assert.Throws<InvalidOperationException>(player.Dispose).Message);
    }

    [Fact]
    public void Only_the_wallet_and_the_loot_classes_change_amounts_directly()
    {
        string game = Path.Combine(ContentFolder.Path, "..", "..", "src", "Game");
        IEnumerable<string?> callers = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Where(file => DirectChange().IsMatch(File.ReadAllText(file)))
            .Select(Path.GetFileName);

        Assert.Equal(["ResourceData.cs", "Rewards.cs"], callers.Order());
    }

    [GeneratedRegex(@"\.((In|De)creaseResources?|Loot)\((?!text\.)")]
    private static partial Regex DirectChange();

    private static string NameOf(ILootData data) => data switch
    {
        ResourceData resource => resource.Resource.ToString(),
        EquipmentData item => $"{item.Rarity} {item.IdString}",
        HeroData hero => $"hero {hero.HeroType}",
        _ => "box",
    };

    private static Dictionary<string, double> Belongings(DatasaveManager saves)
    {
        Dictionary<string, double> all = [];
        foreach ((EResource resource, double amount) in saves.Resources.Resources)
            Count(all, resource.ToString(), amount);
        foreach (EquipmentSave item in saves.Inventory.Saves)
            Count(all, $"{item.Rarity} {item.Id}", 1);
        foreach (HeroSave hero in saves.User.GetHeroesUnlocked())
            Count(all, $"hero {hero.Type}", 1);
        Count(all, "box", saves.Get<WaitingBoxesSave>().Boxes.Count);
        return all;
    }

    private static void Count(Dictionary<string, double> counts, string name, double amount)
    {
        if ((counts[name] = counts.GetValueOrDefault(name) + amount) == 0)
            counts.Remove(name);
    }
}
