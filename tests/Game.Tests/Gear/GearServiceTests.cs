using Game.Data;
using Game.Meta;
using static Game.Tests.Gear.GearFixture;

namespace Game.Tests.Gear;

public sealed class GearServiceTests : IDisposable
{
    private readonly GearFixture gear = new();

    public void Dispose() => gear.Dispose();

    [Theory]
    [InlineData(0, "Gold;100|MainWpFragment;5", true)]
    [InlineData(0, "Gold;99|MainWpFragment;5", false)]
    [InlineData(0, "Gold;100|MainWpFragment;4", false)]
    [InlineData(10, "Gold;9000|MainWpFragment;90", false)]
    public void Enhancing_takes_both_prices_or_nothing_and_the_red_dot_agrees(int level, string wallet, bool isRaised)
    {
        EquippableItem gun = gear.Add("Kunai", level: level);
        gear.Loadout.Equip(gun);
        Give(wallet);
        (double gold, double parts, float damage) = (Owned(EResource.Gold), Owned(EResource.MainWpFragment), gear.Damage);

        Assert.Equal(isRaised, new EnhanceableNotifyCondition().Validate());
        Assert.Equal(isRaised, gear.Blacksmith.Enhance(gun));

        Assert.Equal(isRaised ? (level + 1, 0, 0, damage + 4) : (level, gold, parts, damage), (gun.ItemLevel, Owned(EResource.Gold), Owned(EResource.MainWpFragment), gear.Damage));
    }

    [Fact]
    public void A_reverse_refunds_all_levels_once()
    {
        float damage = gear.Damage;
        Give("Gold;600|MainWpFragment;15|Gem;19");
        while (gear.Blacksmith.Enhance(gear.Gun))
        {
        }

        Assert.Null(gear.Blacksmith.Reverse(gear.Gun));
        Give("Gem;21");
        Assert.Equal("Gold 600, MainWpFragment 15", string.Join(", ", gear.Blacksmith.Reverse(gear.Gun)!));
        Assert.Null(gear.Blacksmith.Reverse(gear.Gun));

        Assert.Equal((0, damage, 600, 15, 20), (gear.Gun.ItemLevel, gear.Damage, Owned(EResource.Gold), Owned(EResource.MainWpFragment), Owned(EResource.Gem)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Resource;Gem")]
    [InlineData("Resource;Gem;-5")]
    [InlineData("Exp;5")]
    public void Without_a_valid_price_a_reverse_is_refused(string price)
    {
        gear.Blacksmith.CostDown = new ValueConfigSearch("NoSuchRow", price);
        Give("Gem;100");

        Assert.Null(gear.Blacksmith.Reverse(gear.Add("Kunai", level: 3)));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(2)]
    public void A_merge_gives_the_next_rarity_at_the_highest_level_and_stays_worn(int worn)
    {
        EquippableItem[] items = [.. new[] { 5, 3, 7 }.Select(level => gear.Add("Kunai", ERarity.Legendary, level))];
        if (worn >= 0)
            gear.Loadout.Equip(items[worn]);

        EquippableItem merged = gear.Merge.Merge(items)!;

        Assert.Equal(["RifleGun Common 0", "Kunai Ultimate 7"], DataManager.Save.Inventory.Saves.Select(item => $"{item.Id} {item.Rarity} {item.Level}"));
        Assert.Equal(worn >= 0, gear.Gun == merged);
        Assert.Single(DataManager.Save.Inventory.Saves, item => item.IsEquipped);
        Assert.Null(gear.Merge.Merge(items));
        Assert.False(gear.Loadout.Equip(items[1]));
    }

    [Theory]
    [InlineData("Kunai Rare, Kunai Rare", false)]
    [InlineData("Kunai Rare, Kunai Rare, Kunai Epic", false)]
    [InlineData("Kunai Rare, Kunai Rare, IcyGun Rare", false)]
    [InlineData("Kunai Ultimate, Kunai Ultimate, Kunai Ultimate", false)]
    [InlineData("Kunai Rare, Kunai Rare, Kunai Rare", true)]
    public void The_red_dot_of_merging_shows_only_when_a_merge_is_possible(string bag, bool canMerge)
    {
        MergeableNotiCondition dot = new();
        Assert.False(dot.Validate());
        EquippableItem[] items = [.. bag.Split(", ").Select(text => text.Split(' ')).Select(words => gear.Add(words[0], Enum.Parse<ERarity>(words[1])))];

        Assert.Equal(canMerge, dot.Validate());
        Assert.Null(gear.Merge.Merge([items[0], items[0], items[1]]));
        Assert.Equal(canMerge, gear.Merge.Merge(items) != null);
        Assert.False(dot.Validate());
    }

    [Fact]
    public void Quick_equip_takes_the_strongest_and_among_equals_the_worn_or_the_oldest()
    {
        EquippableItem rifle = gear.Gun;
        gear.Add("Kunai");
        Assert.False(gear.Loadout.HasStrongerItem());
        gear.Add("BoneBoot");
        EquippableItem boots = gear.Add("PirateBoot", level: 2);
        gear.Add("HunterBoot", level: 2);
        Assert.True(gear.Loadout.HasStrongerItem());

        gear.Loadout.QuickEquip();

        Assert.Equal([rifle, boots], gear.Loadout.Worn.Equipments);
        Assert.False(gear.Loadout.HasStrongerItem());
        Assert.Equal((false, true), (gear.Loadout.Unequip(rifle), gear.Loadout.Unequip(boots)));
    }
}
