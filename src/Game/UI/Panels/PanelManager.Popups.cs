using Game.Core;
using Game.Data;

namespace Game.UI;

public sealed partial class PanelManager
{
    /// <summary>Says something and asks for an answer. Title and callbacks are set on what it returns.</summary>
    public static UINoticePanel ShowNotice(string message, bool translate = false, ENotice noticeType = ENotice.YesNo)
    {
        UINoticePanel notice = OpenWhenPossible<UINoticePanel>(static panel => panel.Show());
        notice.SetText(translate ? LocalizeText.GetLocalize(message) : message, noticeType: noticeType);
        return notice;
    }

    /// <summary>
    /// Gives rewards to the player and shows them. They are credited inside this call, before anything is seen; only the
    /// boxes in which he chooses himself are opened once the pop-up is closed.
    /// </summary>
    /// <param name="lootParams">Left as they are; what is drawn, merged and scaled are copies.</param>
    /// <param name="isLoot">False only shows them, as they are: for what <see cref="Rewards"/> has credited already.</param>
    /// <param name="multiply">Scales all amounts.</param>
    /// <param name="onRewardSpawnEvt">Called for each slot in which a reward is shown.</param>
    public static UIRewardPanel ShowRewards(
        IEnumerable<LootParams> lootParams, bool isLoot = true, float multiply = 1, OnSpawnInventorySlotReward? onRewardSpawnEvt = null)
    {
        List<LootParams> loot = isLoot ? Rewards.Grant(lootParams, multiply) : Scaled(lootParams, multiply);

        return OpenWhenPossible<UIRewardPanel>(panel =>
        {
            panel.OnSlotReward += onRewardSpawnEvt;
            panel.Show(loot);
            panel.WhenLeft(static () => Instance?.Run(EquipmentBoxes.OpenAll()));
        });
    }

    public static UIRewardPanel ShowRewards(LootParams lootParams, bool isLoot = true, OnSpawnInventorySlotReward? onRewardSpawnEvt = null) =>
        ShowRewards([lootParams], isLoot, 1, onRewardSpawnEvt);

    public static UIRewardPanel ShowRewards(IEnumerable<IEnumerable<LootParams>> lootParams, bool isLoot = true, OnSpawnInventorySlotReward? onRewardSpawnEvt = null) =>
        ShowRewards(lootParams.SelectMany(static list => list), isLoot, 1, onRewardSpawnEvt);

    /// <summary>Shows a line that goes by itself and blocks nothing, so it also suits a running battle.</summary>
    public static void ShowToast(string message, float seconds = 1) => OpenWhenPossible<UIToastPanel>(panel =>
    {
        panel.SetText(message);
        panel.Seconds = seconds;
        panel.Show();
    });

    /// <summary>Opens a pop-up now or, between two scenes, as soon as the next scene can be seen.</summary>
    private static T OpenWhenPossible<T>(Action<T> show) where T : Panel
    {
        if (Instance != null)
            return Open(show);

        T panel = Host.Current.Create<T>();
        Door.Postponed.Enqueue(() => show(Create(panel)));
        return panel;
    }

    /// <summary>Nothing is drawn or expanded: a hero who was just credited would turn into fragments.</summary>
    private static List<LootParams> Scaled(IEnumerable<LootParams> loots, float multiply)
    {
        List<LootParams> scaled = LootHelper.Merge(loots.Where(static loot => loot.Data != null));
        scaled.ForEach(loot => loot.Multiply(multiply));
        return [.. scaled.OrderBy(static loot => loot.Data!.PriorityLoot)];
    }
}
