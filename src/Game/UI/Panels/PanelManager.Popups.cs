using Game.Core;
using Game.Data;

namespace Game.UI;

public sealed partial class PanelManager
{
    /// <summary>Says something and asks for an answer. Title and callbacks are set on what it returns.</summary>
    public static UINoticePanel ShowNotice(string message, bool translate = false, ENotice noticeType = ENotice.YesNo)
    {
        UINoticePanel notice = Open<UINoticePanel>();
        notice.SetText(translate ? LocalizeText.GetLocalize(message) : message, noticeType: noticeType);
        return notice;
    }

    /// <summary>
    /// Gives rewards to the player and shows them. They are credited inside this call, before anything is seen; only the
    /// boxes in which he chooses himself are opened once the pop-up is closed.
    /// </summary>
    /// <param name="lootParams">Left as they are; what is drawn, merged and scaled are copies.</param>
    /// <param name="isLoot">False only shows them.</param>
    /// <param name="multiply">Scales all amounts.</param>
    /// <param name="onRewardSpawnEvt">Told for each slot in which a reward is shown.</param>
    public static UIRewardPanel ShowRewards(
        IEnumerable<LootParams> lootParams, bool isLoot = true, float multiply = 1, OnSpawnInventorySlotReward? onRewardSpawnEvt = null)
    {
        List<LootParams> loot = [.. Refactor([.. lootParams], multiply).OrderBy(static one => one.Data?.PriorityLoot ?? 0)];
        if (isLoot)
            Credit(loot);

        UIRewardPanel panel = Create<UIRewardPanel>();
        panel.OnSlotReward += onRewardSpawnEvt;
        panel.Show(loot);
        if (isLoot)
            panel.WhenLeft(static () => Instance?.Run(EquipmentBoxes.OpenAll()));
        return panel;
    }

    public static UIRewardPanel ShowRewards(LootParams lootParams, bool isLoot = true, OnSpawnInventorySlotReward? onRewardSpawnEvt = null) =>
        ShowRewards([lootParams], isLoot, 1, onRewardSpawnEvt);

    public static UIRewardPanel ShowRewards(IEnumerable<IEnumerable<LootParams>> lootParams, bool isLoot = true, OnSpawnInventorySlotReward? onRewardSpawnEvt = null) =>
        ShowRewards(lootParams.SelectMany(static list => list), isLoot, 1, onRewardSpawnEvt);

    private static void Credit(List<LootParams> loot)
    {
        foreach (LootParams box in loot.Where(static one => one.Data is EquipmentBoxData))
            EquipmentBoxes.Add((EquipmentBoxData)box.Data!);

        // Nothing but boxes waits for the player, so all of it is credited when this returns.
        Door.Run(LootHelper.Credit(loot.Where(static one => one.Data is not EquipmentBoxData)));
    }

    /// <summary>The concrete rewards. One that cannot be read does not cost the others.</summary>
    private static List<LootParams> Refactor(List<LootParams> loot, float multiply)
    {
        try
        {
            return LootHelper.Refactor(loot, multiply);
        }
        catch (Exception error) when (loot.Count > 1)
        {
            Logger.Warn($"One of {loot.Count} rewards cannot be given: {error.Message}");
            return LootHelper.Merge(loot.SelectMany(one => Refactor([one], multiply)));
        }
        catch (Exception error)
        {
            Logger.Error($"A reward was not given: {loot[0]} ({error.Message})");
            return [];
        }
    }
}
