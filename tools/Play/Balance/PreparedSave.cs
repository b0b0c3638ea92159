using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>
/// Turns a fresh save into that of a player who has just reached a world: the items and stars of that time, the research
/// of those days, and the levels, nodes and talents that their gold has bought.
/// </summary>
public static class PreparedSave
{
    private const int MaterialsPerWorld = 400;

    /// <summary>No stage pays parts for drone, boots and necklace, so they are scarce.</summary>
    private const int SideMaterialsPerWorld = 60;

    /// <summary>A stage pays 15 gold and 2 experience for each enemy level.</summary>
    private const double ExperiencePerGold = 2.0 / 15;

    /// <summary>The gold that the usual player has earned before each world, in about 200 stages a world.</summary>
    private static readonly int[] GoldBefore = [0, 39_000, 180_000, 370_000, 590_000, 885_000, 1_254_000, 1_686_000, 2_181_000, 2_739_000, 3_360_000];

    /// <summary>
    /// The rarity of each worn item at the start of worlds 2 to 11, as whole playthroughs reach it. It rises slot by slot:
    /// milestones pay the first three items, gifts and chests the others.
    /// </summary>
    private static readonly (string Id, int[] Rarities)[] Gear =
    [
        (EquipmentTable.StarterGun, [1, 2, 2, 3, 3, 3, 4, 4, 4, 5]),
        ("BoneArmor", [1, 1, 2, 2, 3, 3, 3, 4, 4, 5]),
        ("BoneHelmet", [0, 1, 1, 2, 2, 3, 3, 4, 4, 5]),
        ("Gatling", [0, 1, 2, 2, 3, 3, 3, 3, 3, 3]),
        ("HunterBoot", [1, 2, 2, 2, 2, 2, 2, 3, 3, 3]),
        ("PirateNecklace", [1, 1, 2, 2, 2, 2, 3, 3, 3, 3]),
    ];

    private static readonly EResource[] Materials = [EResource.BaseStone, EResource.MainWpFragment, EResource.ArmorFragment, EResource.HelmetFragment];

    private static readonly EResource[] SideMaterials = [EResource.DroneFragment, EResource.BootFragment, EResource.NecklaceFragment];

    /// <param name="dungeon">Counted from 0; the first leaves the save as it is.</param>
    /// <param name="playTime">Relative to the usual player's. A player who needed longer for the earlier worlds has earned more.</param>
    public static void Apply(Host host, int dungeon, double playTime = 1)
    {
        if (dungeon == 0)
            return;

        double stageGold = GoldBefore[dungeon] * playTime;
        OpenWorld(dungeon);
        RaiseStars(dungeon / 2);
        DataManager.Save.User.Experience = (long)(stageGold * ExperiencePerGold);
        DataManager.Save.User.Save();
        Advance(host, dungeon, share: 0);

        ResourcesSave wallet = DataManager.Save.Resources;
        wallet.SetResource(EResource.Gold, Math.Round(stageGold * (1 + Shopper.SideIncome)));
        Array.ForEach(Materials, material => wallet.SetResource(material, (int)(dungeon * MaterialsPerWorld * playTime)));
        Array.ForEach(SideMaterials, material => wallet.SetResource(material, (int)(dungeon * SideMaterialsPerWorld * playTime)));
        Shopper.Spend(host, dungeon);
    }

    /// <summary>Lets all worlds be won. The frontier is then behind the last row of every table of worlds.</summary>
    public static void WinCampaign() => OpenWorld(DataManager.Base.Dungeon.Worlds.Last().Dungeon + 1);

    /// <summary>Gives the player what chests, merges and the mine bring him during a world.</summary>
    /// <param name="share">Of the time until the next world.</param>
    internal static void Advance(Host host, int dungeon, double share)
    {
        Equip(dungeon, Math.Min(share, 1));
        Research((dungeon + Math.Min(share, 1)) / GoldBefore.Length);
        host.Get<PlayerContext>().InitializePlayerData();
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

    /// <summary>The items that are rarer in the next world become so one after the other.</summary>
    private static void Equip(int dungeon, double share)
    {
        InventorySave inventory = DataManager.Save.Inventory;
        int next = Math.Min(dungeon, Gear[0].Rarities.Length - 1);
        int rising = Gear.Count(item => item.Rarities[next] > item.Rarities[dungeon - 1]);
        int risen = (int)(share * rising);
        foreach ((string id, int[] rarities) in Gear)
        {
            bool hasRisen = rarities[next] > rarities[dungeon - 1] && risen-- > 0;
            ERarity rarity = (ERarity)rarities[hasRisen ? next : dungeon - 1];
            EquipmentSave? worn = inventory.Saves.Where(item => item.Id == id).MaxBy(static item => item.Rarity);
            if (worn == null || worn.Rarity < rarity)
                inventory.AddEquipment(id, rarity, worn?.Level ?? 0);
        }
    }

    private static void RaiseStars(int stars)
    {
        UserSave user = DataManager.Save.User;
        for (int star = user.GetHeroCurrent().Star; star < stars; star++)
            user.UpgradeStarHero(user.Hero);
    }

    /// <summary>Completes that share of all levels, column by column.</summary>
    private static void Research(double share)
    {
        IReadOnlyList<TechSkillEntity> nodes = DataManager.Base.Get<TechSkillTable>().Rows;
        TechnologySave save = DataManager.Save.Get<TechnologySave>();
        int levels = (int)(share * nodes.Sum(static node => node.MaxLevel));
        save.Tree.Skills.Clear();
        foreach (TechSkillEntity node in nodes.OrderBy(static node => node.Layer).TakeWhile(_ => levels > 0))
        {
            save.Tree.Skills.Add(new TechSkillSave { Id = node.Id, CurrentLevel = Math.Min(levels, node.MaxLevel) });
            levels -= node.MaxLevel;
        }

        save.Save();
    }
}
