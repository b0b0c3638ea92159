using Game.App;
using Game.Data;

namespace Content.Tables;

/// <summary>The formulas of levels, stars, rarities and their prices. After a change, run the command <c>tables</c>.</summary>
internal static class FormulaTables
{
    /// <summary>More levels than the gold of a campaign can buy, so that a player who often loses can always improve.</summary>
    private const int HeroLevels = 400;
    private const int AccountLevels = 100;
    private const int Stars = 5;
    private const int LevelsPerRarity = 10;

    /// <summary>
    /// How hard each world's enemies hit, by which its hours are set (<c>tools/Play --balance</c> measures them), and how long they
    /// live, which keeps the rooms from shrinking as players grow faster than enemies.
    /// </summary>
    private static readonly (double Danger, double Toughness)[] Worlds =
        [(1, 1), (1.66, 1.15), (1.78, 1.18), (2.16, 1.28), (1.93, 1.34), (1.79, 1.22), (1.38, 1.2), (3, 1.28), (2.19, 1.15), (1.64, 1.2), (1.64, 1.08)];

    public static void Run(Workspace workspace, string[] arguments)
    {
        string folder = Path.Combine(workspace.Source, "tables");
        DatabaseManager tables = new();
        Startup.AddTables(tables);
        tables.LoadDatabase(TableSource.Folder(folder));

        foreach (TableFile table in Make(tables))
            File.WriteAllText(Path.Combine(folder, table.Name + ".tsv"), table.Text);
    }

    public static TableFile[] Make(DatabaseManager tables) =>
    [
        HeroLevelsOf(tables.Hero), HeroStarsOf(tables.Hero), Account(), Rarities(), BlackSmith(), Worldwide(),
        .. CampaignTables.Make(tables.DungeonStage),
        .. TowerTables.Make(tables.Room),
        EventTables.Levels(), EventTables.Growth(),
        ShopTables.Chests(tables.Equipment), ShopTables.Boxes(tables.Equipment),
        AchievementTables.Make(tables.Hero),
        OfferTables.PlayGifts(),
        HallTables.Buildings(),
        .. SeasonTables.Make(),
        .. ProgressionTables.Make(tables),
    ];

    private static TableFile HeroLevelsOf(HeroTable heroes)
    {
        TableFile table = new("HeroLevelUpgrade", "Hero", "Level", "StoneValue", "CostType", "CostValue", "Reward", "IsUseForAllHero");
        foreach (HeroEntity hero in heroes.Rows)
            for (int level = 1; level <= HeroLevels; level++)
            {
                (string reward, bool isForAll) = Milestone(hero.TypeHero, level);
                table.Add(hero.TypeHero, level, 5, EResource.Gold, 100 * level, reward, isForAll ? 1 : 0);
            }

        return table;
    }

    /// <summary>Every tenth level gives the hero a bonus of his own; every fiftieth gives all heroes a small one.</summary>
    private static (string Reward, bool IsForAll) Milestone(EHero hero, int level) => (level % 50, level % 10) switch
    {
        (0, _) => ("Hp;PercentAdd;0.01", true),
        (_, 0) => (Talent(hero), false),
        _ => ("", false),
    };

    private static string Talent(EHero hero) => hero switch
    {
        EHero.PoisonHero => "Hp;PercentAdd;0.02",
        EHero.FrozenHero => "ReduceDmg;0.01",
        EHero.NinjaHero => "CritRate;0.01",
        EHero.JumpHero => "SpeedMove;PercentAdd;0.01",
        EHero.RocketHero => "DmgIncreaseBoss;0.02",
        EHero.ShinigamiHero => "DmgIncreaseRangeEnemy;0.02",
        EHero.CowboyHero => "FireRate;PercentAdd;0.01",
        EHero.AngelHero => "HealMul;0.002",
        EHero.EvilHero => "DmgIncreaseMeleeEnemy;0.02",
        _ => "Dmg;PercentAdd;0.01",
    };

    /// <summary>Each star adds a tenth to the hero's stats and to their growth.</summary>
    private static TableFile HeroStarsOf(HeroTable heroes)
    {
        TableFile table = new("HeroStarUpgrade", "Hero", "Star", "Fragment", "HpBase", "DmgBase", "HpGrown", "DmgGrown");
        foreach (HeroEntity hero in heroes.Rows)
            for (int star = 1; star <= Stars; star++)
            {
                double share = 0.1 * star;
                table.Add(hero.TypeHero, star, 20 * star, hero.BaseHp * share, hero.BaseDmg * share, hero.HpGrown * share, hero.DmgGrown * share);
            }

        return table;
    }

    private static TableFile Account()
    {
        TableFile table = new("Exp", "Level", "ExpRequire");
        for (long level = 1; level <= AccountLevels; level++)
            table.Add(level, 80 * (level - 1) * (level - 1));
        return table;
    }

    /// <summary>A rarity adds a quarter to an item's base and growth. Guns begin at 40 and gain 4, all else at 60 and 6.</summary>
    private static TableFile Rarities()
    {
        TableFile table = new("EquipmentRarity", "Rarity", "MaxLevel", "BonusStatMul", "DmgBase", "DmgGrown", "HpBase", "HpGrown");
        foreach (ERarity rarity in Enum.GetValues<ERarity>())
        {
            double share = 0.25 * (int)rarity;
            table.Add(rarity, LevelsPerRarity * ((int)rarity + 1), 1 + share, 40 * share, 4 * share, 60 * share, 6 * share);
        }

        return table;
    }

    private static TableFile BlackSmith()
    {
        TableFile table = new("BlackSmithUpgrade", "EquipmentType", "EnhanceLevel", "EnhanceGold", "ResourceType", "ResourceCost");
        foreach (EEquipment slot in Enum.GetValues<EEquipment>())
            for (int level = 1; level <= LevelsPerRarity * Enum.GetValues<ERarity>().Length; level++)
                table.Add(slot, level, 100 * level, FragmentOf(slot), 5);
        return table;
    }

    private static EResource FragmentOf(EEquipment slot) => slot switch
    {
        EEquipment.Drone => EResource.DroneFragment,
        EEquipment.Armor => EResource.ArmorFragment,
        EEquipment.Helmet => EResource.HelmetFragment,
        EEquipment.Boot => EResource.BootFragment,
        EEquipment.Necklace => EResource.NecklaceFragment,
        _ => EResource.MainWpFragment,
    };

    /// <summary>
    /// Each world lets its enemies grow a tenth faster. Ordinary enemies grow more slowly than bosses: health carries over
    /// through a dozen rooms, and the bosses are meant to be what ends a run.
    /// </summary>
    private static TableFile Worldwide()
    {
        TableFile table = new("DungeonStatMul", "Mode", "Dungeon", "NormalHp", "NormalDmg", "BossHp", "BossDmg");
        foreach ((int world, (double danger, double toughness)) in Worlds.Index())
        {
            double factor = 1 + 0.1 * world;
            double health = factor * toughness;
            double damage = factor * danger;
            table.Add(GameMode.Normal, world, Math.Round(0.75 * health, 2), Math.Round(0.5 * damage, 2), Math.Round(health, 2), Math.Round(damage, 2));
        }

        return table;
    }
}
