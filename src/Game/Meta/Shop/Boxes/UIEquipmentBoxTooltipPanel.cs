/*
 * Lists the contents of a box without opening it: the box and its description above, a grid of
 * pieces below. It only reads the table row, so nothing is drawn or saved.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Tells what a box lets the player choose from.</summary>
public sealed class UIEquipmentBoxTooltipPanel : Panel, IEquipmentBoxPanel
{
    private readonly EquipmentBoxService boxes;
    private readonly UIWindow window;
    private readonly Row head = new() { Spacing = 28 };
    private readonly Grid slots = new() { Columns = 6, Cell = new Vector2(120, 126), Spacing = new Vector2(12), Align = Align.Center };

    public UIEquipmentBoxTooltipPanel(EquipmentBoxService boxes)
    {
        this.boxes = boxes;
        Content = window = new UIWindow { HasClose = true, Width = 860, Body = new Column { Spacing = 28, Align = Align.Stretch, Children = [head, slots] } };
    }

    /// <summary>
    /// Call it once for each panel, since it adds to the head and the grid without emptying them.
    /// </summary>
    public void Show(EquipmentBoxData box)
    {
        // Without a row the title falls back to a general name and the grid stays empty.
        EquipmentBoxEntity? row = boxes.RowOf(box);
        window.Title = row?.NameKey ?? "Resource/EquipmentBox";
        head.Add(UILootSlot.Create(box, 140, hasTooltip: false));
        head.Add(new Label { Key = row?.DescriptionKey, Style = TextStyle.Body with { Size = 30 }, Wraps = true, Grow = 1, TextAlign = new Vector2(0, 0.5f) });
        foreach (int id in row?.EquipmentIds ?? [])
            slots.Add(UILootSlot.Create(new EquipmentData(id, box.Rarity, level: 0), 120, hasTooltip: true));
        Show();
    }
}
