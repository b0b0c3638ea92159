using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The steps of the home lessons that happen in the loadout and on an item's panel.</summary>
internal static class EquipmentLessons
{
    private const int EnhanceClicks = 3;

    private static TutorialsSave Tutorials => DataManager.Save.Tutorial;

    public static void InProgressTutorial(UIInventoryPanel screen)
    {
        UIInventoryBag bag = screen.InventoryView;
        int item = bag.Items.ToList().FindIndex(Host.Current.Get<LoadoutService>().LosesNothingBy);
        if (item >= 0)
            new HandStep(ETutorial.Learn_Equip, step: 2) { Button = () => bag.FindSlot(item), Finish = Tutorials.NextStep }.Begin(screen);
    }

    public static void PointAtEquip(Panel screen, Button equip) =>
        new HandStep(ETutorial.Learn_Equip, step: 3) { Button = () => equip, TrackAs = "equip_equipment", Finish = Tutorials.NextTutorial }.Begin(screen);

    /// <summary>The starting gift does not pay for every level, so the lesson also ends when the player cannot afford the next one.</summary>
    public static void PointAtEnhance(Panel screen, Button enhance, Func<bool> canEnhance) => new HandStep(ETutorial.Learn_Upgrade, step: 1)
    {
        Button = () => enhance,
        Clicks = EnhanceClicks,
        IsExhausted = () => !canEnhance(),
        TrackAs = "enhance_equipment",
        Finish = FinishAll,
    }.Begin(screen);

    private static void FinishAll()
    {
        Tutorials.NextTutorial();

        UIRewardPanel reward = PanelManager.ShowRewards(LootParams.Of(EResource.GoldenKey, 1));
        reward.SetTitle(LocalizeText.GetLocalize("Notice/Tutorial_YouFinishedAll"));
        reward.PlayParticle();
    }
}
