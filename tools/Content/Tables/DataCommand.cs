using System.Globalization;
using Game.App;
using Game.Data;

namespace Content.Tables;

/// <summary>Prints computed values: the stats of a hero by level, of an enemy by world, and the rewards of a loot text.</summary>
internal static class DataCommand
{
    private static readonly int[] levels = [0, 1, 5, 10, 20, 50, 100, 200];

    public static void Run(Workspace workspace, string[] arguments)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false });
        string name = string.Join(' ', arguments.Skip(1));
        switch (arguments.FirstOrDefault())
        {
            case "hero" when EnumText.TryParse(name, out EHero hero) && DataManager.Base.Hero.Get(hero) is { } row:
                ShowHero(row);
                break;
            case "enemy" when DataManager.Base.Enemy.Get(name) is { } enemy:
                ShowEnemy(enemy);
                break;
            case "loot" when name != "":
                ShowLoot(name);
                break;
            default:
                Console.WriteLine($"data hero   {string.Join(' ', DataManager.Base.Hero.Rows.Select(row => row.TypeHero))}");
                Console.WriteLine($"data enemy  {string.Join(' ', DataManager.Base.Enemy.Rows.Select(row => row.Id))}");
                Console.WriteLine("data loot   \"Resource;Gold;100;200\"");
                break;
        }
    }

    private static void ShowHero(HeroEntity hero)
    {
        Print("level", "health", "damage", "gold so far", "milestones");
        foreach (int level in levels.Where(level => level <= hero.LevelUpgrades.Count))
        {
            IEnumerable<HeroLevelUpgradeEntity> steps = hero.LevelUpgrades.Take(level);
            Print(
                level,
                hero.BaseHp + hero.HpGrown * level,
                hero.BaseDmg + hero.DmgGrown * level,
                steps.Sum(step => step.Cost.Value),
                steps.Count(step => step.Milestone));
        }
    }

    private static void ShowEnemy(EnemyEntity enemy)
    {
        Print("dungeon", "level", "health", "damage");
        foreach (DungeonEntity dungeon in DataManager.Base.Dungeon.Worlds)
        {
            DungeonStatMulEntity factors = DataManager.Base.DungeonStatMul.Get(GameMode.Normal)?.Get(dungeon.Dungeon) ?? new();
            (float hp, float dmg) = enemy.IsBoss
                ? (factors.BossEnemyHp, factors.BossEnemyDmg)
                : (factors.NormalEnemyHp, factors.NormalEnemyDmg);
            foreach (int level in dungeon.Stages.Select(stage => stage.Stage.LevelEnemyStage).Distinct())
                Print(dungeon.Dungeon, level, enemy.BaseHp + enemy.HpGrown * level * hp, enemy.BaseDmg + enemy.DmgGrown * level * dmg);
        }
    }

    private static void ShowLoot(string text)
    {
        try
        {
            foreach (LootParams loot in LootHelper.Refactor([new LootParams(text)]))
                Print(loot.Type, loot);
        }
        catch (FormatException error)
        {
            Console.WriteLine(error.Message);
        }
    }

    private static void Print(params object[] cells) =>
        Console.WriteLine(string.Concat(cells.Select(cell => Convert.ToString(cell, CultureInfo.InvariantCulture)!.PadRight(14))).TrimEnd());
}
