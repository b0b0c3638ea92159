/*
 * Sends the player from a daily quest to the screen where its kind is done, as the Go action of a
 * goal on UIDailyQuestPage.
 */
namespace Game.Meta;

/// <summary>Leads the player to where a daily quest is done.</summary>
public static class DailyQuestLocator
{
    public static void MissionLocator(EMissionDaily kind, UIQuestPanel panel)
    {
        switch (kind)
        {
            case EMissionDaily.PlayDungeonGold or EMissionDaily.PlayDungeonScroll or EMissionDaily.PlayDungeonStone:
                GoalLocator.ToResourceDungeons();
                break;
            case EMissionDaily.OpenChestSilver or EMissionDaily.OpenChestGolden or EMissionDaily.OpenChestHero:
                GoalLocator.ToShop();
                break;
            case EMissionDaily.UpgradeEquipment:
                GoalLocator.ToInventory();
                break;
            // Kinds without a screen here, such as Login or WatchAds, just close the quest panel.
            default:
                panel.Close();
                break;
        }
    }
}
