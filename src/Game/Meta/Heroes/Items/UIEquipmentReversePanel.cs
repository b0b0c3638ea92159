/*
 * Previews a reset by showing the item at its current level beside the same item at level 0, with
 * the refund it would give. Show fills the two tiles and the refund row, and only then opens the
 * panel, so callers use this overload rather than the inherited Show. The confirm button hands the
 * remembered item to BlacksmithService, whose Reverse returns the refund that the reward panel
 * then displays.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows an item before and after a reset, with the refund and the price, and asks for confirmation.</summary>
public sealed class UIEquipmentReversePanel : Panel
{
    private readonly BlacksmithService blacksmith;
    private readonly UIInventorySlot equipmentSlot = Tile();
    private readonly UIInventorySlot equipmentSlotResult = Tile();
    private readonly Row holderResult = new() { Spacing = Kit.Gap, Margin = new Edges(20, 18, 20, 12) };
    private EquippableItem? currentItem;
    /// <summary>
    /// Copied from the item in Show, so the label keeps the level from the moment of opening even
    /// if the item's own level changes afterwards.
    /// </summary>
    private int level;

    public UIEquipmentReversePanel(BlacksmithService blacksmith)
    {
        this.blacksmith = blacksmith;
        Content = new UIWindow
        {
            Title = "Item/Reverse",
            HasClose = true,
            Width = 760,
            Body = new Column
            {
                Spacing = 20,
                Children =
                [
                    new Row
                    {
                        Spacing = 44,
                        Margin = new Edges(0, 12, 0, 0),
                        Children = [WithLevel(equipmentSlot, () => level), new Image(Kit.Arrow) { Size = new Vector2(64), At = new Vector2(0, 24) }, WithLevel(equipmentSlotResult, static () => 0)],
                    },
                    new Label { Key = "Item/Refund", Style = TextStyle.Body, Wraps = true },
                    new Plate(Kit.RowOff) { MinWidth = 560, Children = [holderResult] },
                    Confirmation(blacksmith.CostResourceDown),
                ],
            },
        };
    }

    public void Show(EquippableItem item)
    {
        (currentItem, level) = (item, item.ItemLevel);
        equipmentSlot.ShowItem(EquipmentFactory.Instance.CloneShallow(item));
        // Id and rarity carry over and only the level drops to 0. An item at level 12 therefore
        // reads 12 on the left and 0 on the right.
        equipmentSlotResult.ShowItem(EquipmentFactory.Instance.CreateEquipment(item.Id, 0, item.EquipmentRarity));
        foreach (ResourceData amount in blacksmith.RefundOf(item))
            UIHelper.GetUILootItem(amount, holderResult).SetActive(true);
        Show();
    }

    private static UIInventorySlot Tile() => new() { TileWidth = 170, IsFocusable = false, TouchMode = TouchMode.Transparent };

    private Column WithLevel(UIInventorySlot slot, Func<int> level) => new()
    {
        Spacing = 8,
        Children = [slot, new Label { Text = () => $"Lv. {level()}/{slot.Rarity.GetMaxLevel()}", Style = TextStyle.Button with { Size = 32 } }],
    };

    /// <summary>
    /// The choice is made once, when the panel is built: a null price puts an explanation where the
    /// button would be, so no reset can be started.
    /// </summary>
    private Widget Confirmation(ResourceData? price) => price == null
        ? new Label { Key = "Item/ReverseUnavailable", Style = TextStyle.Body with { Color = Kit.Bad }, Wraps = true }
        : new UIPriceButton { Name = "ButtonConfirmReverse", Look = ButtonLook.Primary, MinWidth = 300, Price = () => price, Clicked = ReverseOnClicked };

    private void ReverseOnClicked()
    {
        // A null refund means that nothing was reset; the panel then stays open without sound or
        // reward.
        if (currentItem == null || blacksmith.Reverse(currentItem) is not { } refund)
            return;

        Sounds.Play("Gear/Reverse");
        Close();
        PanelManager.ShowRewards(refund, isLoot: false);
    }
}
