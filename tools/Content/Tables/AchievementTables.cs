using Game.Data;
using Game.Meta;

namespace Content.Tables;

/// <summary>The stages of all achievements.</summary>
internal static class AchievementTables
{
    private const int GemsPerStage = 25;

    /// <summary>Shards of the first hero for each world but the last.</summary>
    private static readonly int[] WorldShards = [10, 10, 20, 20, 30, 30, 40, 40, 50, 50];

    private static readonly long[] Repeats = [5, 25, 100, 500];

    private static readonly (EAchievement Kind, long[] Targets)[] PaidInGems =
    [
        (EAchievement.AccountLevel, [5, 10, 20, 40, 60, 80]),
        (EAchievement.HeroLevel, [10, 25, 50, 100, 150, 200]),
        (EAchievement.UpgradeEquipmentLevel, [10, 20, 30, 40, 50, 60]),
        (EAchievement.OpenChestSilver, Repeats),
        (EAchievement.OpenChestGolden, Repeats),
        (EAchievement.OpenChestHero, Repeats),
        (EAchievement.PlayDungeonEventGold, Repeats),
        (EAchievement.PlayDungeonEventScroll, Repeats),
        (EAchievement.PlayDungeonEventStone, Repeats),
        (EAchievement.WatchAds, Repeats),
        (EAchievement.IdleGold, [10_000, 100_000, 1_000_000]),
    ];

    public static TableFile Make(HeroTable heroes)
    {
        TableFile table = new("Achievement", "Type", "Index", "Target", "Reward", "Claim");
        foreach ((int world, string reward) in WorldShards.Select(static shards => $"Resource;NormalHero;{shards}").Append("Resource;Gem;500").Index())
            table.Add(EAchievement.ClearDungeon, world, world + 1, reward, EMissionClaim.None);

        foreach ((EAchievement kind, long[] targets) in PaidInGems)
        {
            foreach ((int stage, long target) in targets.Index())
                table.Add(kind, stage, target, $"Resource;Gem;{GemsPerStage * (stage + 1)}", kind == EAchievement.WatchAds ? EMissionClaim.Ads : EMissionClaim.None);
        }

        for (EAchievement kind = EAchievement.OwnHeroPoison; kind <= EAchievement.OwnHeroEvil; kind++)
            table.Add(kind, 0, 1, $"Resource;{heroes.Require(AchievementService.HeroOf(kind)).StoneResource};100", EMissionClaim.None);
        return table;
    }
}
