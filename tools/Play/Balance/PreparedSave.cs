using Game.Data;

namespace Play;

/// <summary>
/// Turns a fresh save into that of a player who has just reached a world: a rarity and a star for every two worlds behind
/// it, the levels that their gold has bought, and a bonus in place of talents and trees.
/// </summary>
public static class PreparedSave
{
    private const int MaterialsPerWorld = 400;
    private const float BonusPerWorld = 0.05f;

    /// <summary>The gold that the usual player has earned before each world, in about 200 stages a world.</summary>
    private static readonly int[] GoldBefore = [0, 39_000, 156_000, 336_000, 579_000, 885_000, 1_254_000, 1_686_000, 2_181_000, 2_739_000, 3_360_000];

    private static readonly EResource[] Materials = [EResource.BaseStone, EResource.MainWpFragment, EResource.ArmorFragment, EResource.HelmetFragment];

    /// <param name="dungeon">Counted from 0; the first leaves the save as it is.</param>
    public static void Apply(Host host, int dungeon)
    {
        if (dungeon == 0)
            return;

        OpenWorld(dungeon);
        Equip(steps: dungeon / 2);
        DataManager.Features.HeroLayers.Add(new Bonus(dungeon * BonusPerWorld));
        host.Get<PlayerContext>().Initialize();

        ResourcesSave wallet = DataManager.Save.Resources;
        wallet.SetResource(EResource.Gold, GoldBefore[dungeon]);
        Array.ForEach(Materials, material => wallet.SetResource(material, dungeon * MaterialsPerWorld));
        Shopper.Spend(host, dungeon);
    }

    private static void OpenWorld(int dungeon)
    {
        DungeonSave progress = DataManager.Save.Dungeon;
        for (int earlier = 0; earlier < dungeon; earlier++)
        {
            progress.ClearDungeon(earlier);
            progress.ShowAnimDungeon(earlier);
        }

        progress.CurrentDungeon = dungeon;
        progress.Save();
    }

    private static void Equip(int steps)
    {
        // The first world's last milestone is an uncommon gun.
        InventorySave bag = DataManager.Save.Inventory;
        bag.AddEquipment(EquipmentTable.StarterGun, (ERarity)Math.Max(steps, 1), level: 0);
        bag.AddEquipment("BoneArmor", (ERarity)steps, level: 0);
        bag.AddEquipment("BoneHelmet", (ERarity)steps, level: 0);

        UserSave user = DataManager.Save.User;
        for (int star = 0; star < steps; star++)
            user.UpgradeStarHero(user.Hero);
    }

    private sealed class Bonus(float share) : IHeroLayer
    {
        public string Source => nameof(PreparedSave);

        public void Apply(IStatGroup stats)
        {
            stats.RemoveModifiersFromSource(Source);
            stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.PercentMul, share), Source);
            stats.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.PercentMul, share), Source);
        }
    }
}
