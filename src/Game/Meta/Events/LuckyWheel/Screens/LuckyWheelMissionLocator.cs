/*
 * Picks one action for a mission. Login can only show a notice, since it takes a new day, WatchAds
 * closes the mission panel, and the other cases hand over to GoalLocator, which is told the button
 * or screen to lead to.
 */
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Leads the player to where a mission of the wheel is done.</summary>
public static class LuckyWheelMissionLocator
{
    public static void Locator(ELuckyWheelMission mission, UILuckyWheelMissionPanel panel)
    {
        // There is no default case: a mission added to the enum without a case here would give the
        // player no answer at all.
        switch (mission)
        {
            case ELuckyWheelMission.Login:
                PanelManager.ShowNotice("Notice/Notice.PleaseComebackInNextDay", translate: true, ENotice.OnlyYes);
                break;
            case ELuckyWheelMission.PlayDungeon or ELuckyWheelMission.ClaimBuff or ELuckyWheelMission.Revive:
                GoalLocator.ShowHandToPlayButton();
                break;
            case ELuckyWheelMission.PlayDungeonGold or ELuckyWheelMission.PlayDungeonStone or ELuckyWheelMission.PlayDungeonScroll:
                GoalLocator.ShowHandToEventButton();
                break;
            case ELuckyWheelMission.OpenSilverChest:
                GoalLocator.ToShop();
                break;
            case ELuckyWheelMission.UpgradeTalent:
                GoalLocator.ToTalents();
                break;
            // Only this case uses the panel that was passed in.
            case ELuckyWheelMission.WatchAds:
                panel.Close();
                break;
        }
    }
}
