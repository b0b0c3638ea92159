/*
 * Lays the milestones out at equal distances along a bar, beside a live count of the season's
 * turns. Each milestone gets its own piece of the bar, which leads up to it and fills by itself.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The rewards for the turns of this season, on a string that fills from one to the next.</summary>
internal sealed class UILuckyWheelCumulativeView : Plate
{
    private const float StringStart = -560;
    private const float StringEnd = 770;

    public UILuckyWheelCumulativeView(LuckyWheelService wheel, LuckyWheelCumulativeTable table) : base(Kit.Panel)
    {
        Size = new Vector2(1780, 188);
        Add(new UITweenFadeMove { Offset = new Vector2(0, -220) });
        Add(new Column
        {
            At = new Vector2(-710, 2),
            Children =
            [
                new Label { Text = () => $"{wheel.TurnsOfSeason}", Style = TextStyle.Huge with { Color = TextStyle.Critical.Color } },
                new Label { Key = "LuckyWheel/Turns", Style = TextStyle.Label, MaxWidth = 270 },
            ],
        });

        // Math.Max avoids a division by zero for an empty table. Seven rows would give steps of
        // 1330 / 7 = 190.
        float step = (StringEnd - StringStart) / Math.Max(table.Size, 1);
        foreach ((int index, LuckyWheelCumulativeEntity row) in table.Rows.Index())
        {
            int from = index == 0 ? 0 : table.Rows[index - 1].Target;
            float x = StringStart + step * (index + 1);
            // Each piece covers the turns from the previous target to its own: with targets 10 and
            // 30, 20 turns fill the second piece by (20 - 10) / 20 = 0.5. Index 0 puts it behind
            // the items.
            Add(new UIProgress { At = new Vector2(x - step / 2, 18), Width = step, Amount = () => (float)(wheel.TurnsOfSeason - from) / Math.Max(row.Target - from, 1) }, index: 0);
            Add(new UILuckyWheelCumulativeItem(wheel, row) { At = new Vector2(x, 18) });
        }
    }
}
