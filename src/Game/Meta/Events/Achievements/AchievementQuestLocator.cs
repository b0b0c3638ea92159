using Game.Data;

namespace Game.Meta;

/// <summary>Leads the player to where an achievement is advanced.</summary>
public static class AchievementQuestLocator
{
    public static void AchievementLocator(EAchievement kind, UIQuestPanel panel)
    {
        EHero hero = AchievementService.HeroOf(kind);
        if (hero != EHero.None || kind == EAchievement.HeroLevel)
            GoalLocator.ToHero(hero);
        else if (kind is EAchievement.OpenChestSilver or EAchievement.OpenChestGolden or EAchievement.OpenChestHero)
            GoalLocator.ToShop();
        else if (kind == EAchievement.UpgradeEquipmentLevel)
            GoalLocator.ToInventory();
        else
            panel.Close();
    }
}
