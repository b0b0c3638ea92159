using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>
/// Turns a fresh save into that of a player who has just reached a world: a rarity and a star for every two worlds behind
/// it, the research of those days, and the levels, nodes and talents that their gold has bought.
/// </summary>
public static class PreparedSave
{
    private const int MaterialsPerWorld = 400;

    /// <summary>No stage pays parts for drone, boots and necklace, so they are scarce.</summary>
    private const int SideMaterialsPerWorld = 60;

    /// <summary>A stage pays 15 gold and 2 experience for each enemy level.</summary>
    private const double ExperiencePerGold = 2.0 / 15;

    /// <summary>The gold that the usual player has earned before each world, in about 200 stages a world.</summary>
    private static readonly int[] GoldBefore = [0, 39_000, 156_000, 336_000, 579_000, 885_000, 1_254_000, 1_686_000, 2_181_000, 2_739_000, 3_360_000];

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
        Equip(steps: dungeon / 2);
        Research(share: (double)dungeon / GoldBefore.Length);
        DataManager.Save.User.Experience = (long)(stageGold * ExperiencePerGold);
        DataManager.Save.User.Save();
        host.Get<PlayerContext>().Initialize();

        ResourcesSave wallet = DataManager.Save.Resources;
        wallet.SetResource(EResource.Gold, Math.Round(stageGold * (1 + Shopper.SideIncome)));
        Array.ForEach(Materials, material => wallet.SetResource(material, (int)(dungeon * MaterialsPerWorld * playTime)));
        Array.ForEach(SideMaterials, material => wallet.SetResource(material, (int)(dungeon * SideMaterialsPerWorld * playTime)));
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
        foreach ((string id, ERarity rarity) in GearAt(steps))
            DataManager.Save.Inventory.AddEquipment(id, rarity, level: 0);
        RaiseStars(steps);
    }

    private static IEnumerable<(string Id, ERarity Rarity)> GearAt(int steps)
    {
        // The first world's last milestone is an uncommon gun.
        yield return (EquipmentTable.StarterGun, (ERarity)Math.Max(steps, 1));
        yield return ("BoneArmor", (ERarity)steps);
        yield return ("BoneHelmet", (ERarity)steps);

        // No milestone pays for the other three slots, so they lag by one rarity.
        foreach (string id in new[] { "Gatling", "HunterBoot", "PirateNecklace" })
            yield return (id, (ERarity)Math.Max(steps - 1, 0));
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
