using Engine;
using Game.App;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class EquipmentTests : IDisposable
{
    private readonly Host host = Startup.Start(new HostOptions());
    private readonly PlayerStat stats = PlayerStat.Default;
    private readonly EquipmentFactory factory = EquipmentFactory.Instance;

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("RifleGun", 0, ERarity.Common, 40)]
    [InlineData("RifleGun", 3, ERarity.Common, 52)]
    [InlineData("RifleGun", 3, ERarity.Rare, 78)]
    [InlineData("BoneArmor", 2, ERarity.UnCommon, 90)]
    public void Main_stat_follows_level_and_rarity(string id, int level, ERarity rarity, float expected) =>
        Assert.Equal(expected, factory.CreateEquipment(id, level, rarity).BaseStatValue);

    [Fact]
    public void Affixes_unlock_with_the_rarity_even_while_the_item_is_worn()
    {
        EquippableItem worn = factory.CreateEquipment("Kunai", 0, ERarity.UnCommon);
        EquippableItem twin = factory.CreateEquipment("Kunai", 0, ERarity.UnCommon);
        EquipmentHandler handler = new(stats);
        handler.Equip(worn);
        Assert.Equal((0.05f, 0, 3), (stats.GetValue(StatKey.CritRate), stats.GetValue(StatKey.CritDmg), stats.GetValue(StatKey.FireRate)));

        factory.UpRarityItem(twin);
        Assert.Equal(0, stats.GetValue(StatKey.CritDmg));
        factory.UpRarityItem(worn);
        Assert.Equal((0.25f, 60), (stats.GetValue(StatKey.CritDmg), stats.GetValue(StatKey.Dmg)));
        Assert.True(worn.TryGetLineAffix(ERarity.Rare, out string line) && line != "");

        worn.ClearBaseAffix();
        worn.ClearBaseAffix(ERarity.Rare);
        Assert.Equal((0.1f, 0), (stats.GetValue(StatKey.FireRate), stats.GetValue(StatKey.CritDmg)));

        handler.Unequip(EEquipment.MainWeapon);
        Assert.All(stats.GetAllStat().Values, stat => Assert.Empty(stat.AttributeModifiers));
    }

    [Fact]
    public void Equipping_replaces_the_item_in_the_slot_and_raises_events_for_both()
    {
        List<string> heard = [];
        Messenger.AddListener(EventKey.UnEquipItem, slot => heard.Add($"-{slot}"));
        Messenger.AddListener(EventKey.EquipItem, (_, item) => heard.Add($"+{item.Id}"));
        EquipmentHandler handler = new(stats);

        handler.Equip(factory.CreateEquipment("BoneHelmet", 0, ERarity.Common));
        handler.Equip(factory.CreateEquipment("PirateHelmet", 0, ERarity.Common));
        handler.Unequip(EEquipment.Boot);

        Assert.Equal(["+BoneHelmet", "-Helmet", "+PirateHelmet"], heard);
        Assert.Equal(60, stats.GetValue(StatKey.Hp));
    }

    [Fact]
    public void Only_changes_to_owned_items_save_the_inventory()
    {
        EquipmentSave gun = DataManager.Save.Inventory.Saves[0];
        PlayerData player = ((PlayerContext)DataManager.Features.Player!).PlayerData;
        IEquipmentHandler own = player.EquipmentHandler!;

        factory.UpRarityItem(factory.CreateEquipment("RifleGun", 3, ERarity.Common));
        own.Clone(PlayerStat.Default).Unequip(EEquipment.MainWeapon);
        own.EquipClone(factory.CreateEquipment("Kunai", 0, ERarity.Epic));
        Assert.Equal((false, true, "Kunai"), (IsWritten(), gun.IsEquipped, own.GetEquipment(EEquipment.MainWeapon)!.Id));

        factory.UpRarityItem(EquipmentInventory.Instance.Find(gun.IdSave)!);
        Assert.Equal(ERarity.UnCommon, gun.Rarity);
        Assert.True(IsWritten());

        bool IsWritten()
        {
            DataManager.Save.Flush();
            return host.Storage.Read("Save/Inventory") != null;
        }
    }

    [Fact]
    public void Worn_items_follow_the_save_also_after_a_reload()
    {
        var player = (PlayerContext)DataManager.Features.Player!;
        EquipmentSave helmet = DataManager.Save.Inventory.AddEquipment("BoneHelmet", ERarity.Common, 2);
        player.PlayerData.EquipmentHandler!.Equip(EquipmentInventory.Instance.Find(helmet.IdSave));
        Assert.Equal((true, 72), (helmet.IsEquipped, player.PlayerData.EquipmentHandler.GetEquipment(EEquipment.Helmet)!.BaseStatValue));

        DataManager.Save.ClearData();
        Assert.Equal("RifleGun", Assert.Single(player.PlayerData.EquipmentHandler!.Equipments).Id);
    }

    [Fact]
    public void An_item_is_enhanced_up_to_the_limit_of_its_rarity_if_both_prices_can_be_paid()
    {
        EquippableItem item = factory.CreateEquipment("RifleGun", 0, ERarity.Common);
        Assert.Equal([EEnhanceResult.NotEnoughCurrency, EEnhanceResult.NotEnoughFragment], factory.CheckEnhanceList(item));

        DataManager.Save.Resources.IncreaseResource(EResource.Gold, 1e9);
        Assert.Equal(EEnhanceResult.NotEnoughFragment, factory.CheckEnhance(item));
        DataManager.Save.Resources.IncreaseResource(EResource.MainWpFragment, 1e9);

        int levels = 0;
        while (factory.EnhanceItem(item, out _))
            levels++;
        Assert.Equal((10, 80), (levels, item.BaseStatValue));
        Assert.False(factory.EnhanceItem(item, out EEnhanceResult result));
        Assert.Equal(EEnhanceResult.MaxLevel, result);
    }

    [Fact]
    public void Items_sort_by_rarity_and_where_asked_by_level()
    {
        EquippableItem[] items = [factory.CreateEquipment("Kunai", 0, ERarity.Epic), factory.CreateEquipment("RifleGun", 5, ERarity.Common)];

        Assert.Equal([items[1], items[0]], items.Order(new EquippableItemSort()));
        Assert.Equal(0, new EquippableItemSort().Compare(new EquipmentSave { Level = 3 }, new EquipmentSave()));
        Assert.True(EquippableItemSort.SortRarity(ERarity.Common, 3, ERarity.Rare, 2) < 0);
        Assert.True(EquippableItemSort.SortRarity(ERarity.Rare, 3, ERarity.Rare, 2) > 0);
    }

    [Fact]
    public void A_borrowed_hero_is_used_for_one_battle_only()
    {
        HeroGameplayDataModel lent = new HeroGameplayDataModel().SetHero(EHero.NinjaHero).Build();
        host.Get<ShortTermMemoryService>().Remember(new HeroGameplayDataMemory(lent));
        Assert.Equal([EHero.NinjaHero, EHero.NormalHero], [HeroGameplayDataMemory.TakeForBattle().Hero, HeroGameplayDataMemory.TakeForBattle().Hero]);
    }

    [Fact]
    public void An_invalid_loadout_from_outside_is_repaired()
    {
        HeroGameplayDataModel model = new HeroGameplayDataModel().SetHero((EHero)77).SetHeroLevel(-4).SetHeroStar(9999).SetEquipments(
        [
            new EquipmentModel("Cheat", 1, ERarity.Common, EEquipment.MainWeapon),
            new EquipmentModel("BoneArmor", 9999, (ERarity)50, EEquipment.Boot),
            new EquipmentModel("PirateArmor", 1, ERarity.Common, EEquipment.Armor),
        ]).Build();

        Assert.Equal((EHero.NormalHero, 0), (model.Hero, model.HeroLevel));
        Assert.Equal(DataManager.Base.Hero.GetHero(EHero.NormalHero).StarUpgrades.Count, model.HeroStar);
        Assert.Equal(
            [new EquipmentModel("BoneArmor", 60, ERarity.Ultimate, EEquipment.Armor), new EquipmentModel("RifleGun", 0, ERarity.Common, EEquipment.MainWeapon)],
            model.Equipments);
    }
}
