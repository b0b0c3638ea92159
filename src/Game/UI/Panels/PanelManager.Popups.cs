using Game.Core;
using Game.Data;

namespace Game.UI;

public sealed partial class PanelManager
{
    /// <summary>Shows a message with buttons. Set the title and callbacks on the returned panel.</summary>
    public static UINoticePanel ShowNotice(string message, bool translate = false, ENotice noticeType = ENotice.YesNo)
    {
        UINoticePanel notice = OpenWhenPossible<UINoticePanel>(static panel => panel.Show());
        notice.SetText(translate ? LocalizeText.GetLocalize(message) : message, noticeType: noticeType);
        return notice;
    }

    /// <summary>
    /// Credits rewards to the player and shows them. They are credited before the method returns. Only boxes with a
    /// choice are opened after the pop-up is closed.
    /// </summary>
    /// <param name="lootParams">Not modified: drawing, merging and scaling use copies.</param>
    /// <param name="isLoot">
    /// False only shows the rewards as they are, for those that <see cref="Rewards"/> has already credited.
    /// </param>
    /// <param name="multiply">Multiplies all amounts.</param>
    /// <param name="onRewardSpawnEvt">Called for each slot that shows a reward.</param>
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

    /// <summary>
    /// Shows a short message that closes by itself and does not block anything, so it can also be used in a battle.
    /// </summary>
    public static void ShowToast(string message, float seconds = 1) => OpenWhenPossible<UIToastPanel>(panel =>
    {
        panel.SetText(message);
        panel.Seconds = seconds;
        panel.Show();
    });

    /// <summary>Opens a pop-up now or, during a scene change, as soon as the next scene is visible.</summary>
    private static T OpenWhenPossible<T>(Action<T> show) where T : Panel
    {
        if (Instance != null)
            return Open(show);

        T panel = Host.Current.Create<T>();
        Shared.Postponed.Enqueue(() => show(Create(panel)));
        return panel;
    }

    /// <summary>Does not draw or convert anything: a hero who was just credited would turn into fragments.</summary>
    private static List<LootParams> Scaled(IEnumerable<LootParams> loots, float multiply)
    {
        List<LootParams> scaled = LootHelper.Merge(loots.Where(static loot => loot.Data != null));
        scaled.ForEach(loot => loot.Multiply(multiply));
        return [.. scaled.OrderBy(static loot => loot.Data!.PriorityLoot)];
    }
}
