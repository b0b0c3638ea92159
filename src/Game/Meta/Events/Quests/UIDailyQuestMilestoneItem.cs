/*
 * Shows one chest of the milestone bar and handles a press on it. Its look is read from
 * QuestService through delegates, so a claim changes the picture, badge and rays without a
 * rebuild. A press tries to claim first; if that is refused, it toggles a preview of the reward.
 * OnUpdate moves the hop and the preview from the state that the press left in previewEnd.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A chest on the rope. It hops while it can be claimed; otherwise a press shows what it holds.</summary>
internal sealed class UIDailyQuestMilestoneItem : UIBaseButton
{
    /// <summary>
    /// Counted from the press, so it includes the time in which the preview grows; shrinking comes
    /// after it.
    /// </summary>
    private const float PreviewSeconds = 1.25f;
    private const float PopSeconds = 0.25f;

    private readonly QuestService quests;
    private readonly DailyQuestProgressEntity chest;
    private readonly WidgetEffect hop;
    private readonly WidgetEffect previewSize;
    /// <summary>
    /// The moment in RealTime at which the preview starts to shrink; 0 closes it at once.
    /// </summary>
    private double previewEnd;
    private float previewShare;

    public UIDailyQuestMilestoneItem(QuestService quests, DailyQuestProgressEntity chest)
    {
        (this.quests, this.chest) = (quests, chest);
        (Name, Look, MinWidth, Padding, Size) = ($"ButtonChest{chest.Id}", ButtonLook.None, 0, 0, new Vector2(150, 180));
        string kind = $"{AtlasName.DailyQuest}/Chest_{(chest.IsSpecial ? "Special" : "Mini")}";
        (string open, string shut) = ($"{kind}_Open", $"{kind}_Close");
        Image picture = new()
        {
            Sprite = () => quests.IsReceiveMilestone(chest.Id) ? open : shut,
            Size = new Vector2(chest.IsSpecial ? 160 : 128),
            At = new Vector2(0, chest.IsSpecial ? 38 : 24),
            Children = [new Image(Kit.Badge) { Size = new Vector2(34), Anchor = Anchor.TopRight, At = new Vector2(0, -22), IsShown = () => IsClaimable }],
        };
        Plate preview = new(Kit.Tooltip)
        {
            Name = "Preview",
            At = new Vector2(0, 124),
            TouchMode = TouchMode.Transparent,
            IsShown = () => previewShare > 0,
            Children = [new Row { Margin = new Edges(22, 14), Spacing = 14, Children = [.. chest.Reward.Select(Amount)] }],
        };
        (hop, previewSize) = (picture.AddEffect(), preview.AddEffect());
        Children =
        [
            new Image(Kit.Rays)
            {
                Size = new Vector2(230),
                At = new Vector2(0, 14),
                TouchMode = TouchMode.Transparent,
                IsShown = () => IsClaimable,
                Components = [new Spinner { DegreesPerSecond = 18 }],
            },
            picture,
            new Plate(Kit.Pill) { Size = new Vector2(84, 44), At = new Vector2(0, -58), Children = [new Label { Text = () => $"{chest.Milestone}", Style = TextStyle.Label }] },
            preview,
        ];
        Clicked = ReceiveOnClicked;
    }

    private bool IsClaimable => quests.CanReceiveMilestone(chest.Id);

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        IsDefault = IsClaimable;
        // The absolute sine gives hops of up to 14 units, one about every 0.63 seconds (pi / 5).
        hop.Shift = new Vector2(0, IsDefault ? 14 * (float)Math.Abs(Math.Sin(RealTime.Now * 5)) : 0);
        // Runs between 0 and 1 in 0.25 seconds either way. A press in the middle turns it round
        // from where it stands, without a jump.
        previewShare = Math.Clamp(previewShare + (RealTime.Now < previewEnd ? delta : -delta) / PopSeconds, 0, 1);
        // Eases out: a share of 0.5 already gives a scale of 0.75, and 1 gives 1.
        previewSize.Scale = new Vector2(previewShare * (2 - previewShare));
    }

    private static UIIconText Amount(LootParams loot)
    {
        UIIconText amount = new();
        amount.Set(loot.Data);
        return amount;
    }

    private void ReceiveOnClicked()
    {
        List<LootParams>? loot = quests.ReceiveMilestone(chest.Id);
        // A successful claim or a press on an open preview closes it; any other press opens it for
        // 1.25 seconds.
        previewEnd = loot != null || RealTime.Now < previewEnd ? 0 : RealTime.Now + PreviewSeconds;
        if (loot != null)
            PanelManager.ShowRewards(loot, isLoot: false);
    }
}
