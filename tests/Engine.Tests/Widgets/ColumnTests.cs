/*
 * Applies random changes to a Column and checks after each one that its children are stacked
 * correctly. Do performs one change on the column or a child, and AssertPlaces recomputes size and
 * positions independently from margins, heights and spacing. Since a frame runs only when the
 * Frame act is drawn, the layout has to be right immediately after a change.
 */
using System.Numerics;
using CsCheck;

namespace Engine.Tests.Widgets;

public sealed class ColumnTests
{
    private const float Width = 300;
    private const float Room = 500;

    /// <summary>
    /// The last anchor has its pivot moved to the middle, so the column sticks out above its panel.
    /// </summary>
    private static readonly Anchor[] Anchors = [Anchor.TopLeft, Anchor.Center, Anchor.BottomRight, Anchor.Top.By(0.5f, 0.5f)];

    private enum Act
    {
        Add,
        Destroy,
        Show,
        Hide,
        Resize,
        Margin,
        Space,
        Anchor,
        Front,
        Frame,
    }

    [Fact]
    public void Children_stand_below_each_other_at_once_after_any_change() =>
        Gen.Select(Gen.Enum<Act>(), Gen.Int[0, 9], Gen.Int[0, 60]).Array[1, 30].Sample(acts =>
        {
            using ScreenFixture screen = new();
            Column column = new() { Anchor = Anchor.TopLeft, Align = Align.Start };
            Widget panel = screen.Show(new Widget { Size = new Vector2(Width, Room), Children = [column] });

            foreach ((Act act, int which, int number) in acts)
            {
                Do(act, which, number, column, screen.Host);
                AssertPlaces(column, panel);
            }
        }, iter: 1000);

    private static void Do(Act act, int which, int number, Column column, Host host)
    {
        // An index past the end or a destroyed child gives null, which turns the acts on a child
        // into no-ops.
        Widget? child = which < column.Children.Count && column.Children[which].IsAlive ? (Widget)column.Children[which] : null;
        switch (act)
        {
            case Act.Add:
                // The index may lie beyond the current number of children, and Add has to cope
                // with that.
                column.Add(new Widget { Size = new Vector2(number, 20) }, which);
                break;
            case Act.Destroy:
                child?.Destroy();
                break;
            case Act.Show or Act.Hide:
                child?.SetActive(act == Act.Show);
                break;
            case Act.Resize:
                child?.Height = number;
                break;
            case Act.Margin:
                // The order is left, top, right, bottom, so only the vertical margins vary.
                child?.Margin = new Edges(0, number, 0, which);
                break;
            case Act.Space:
                column.Spacing = number;
                break;
            case Act.Anchor:
                column.Anchor = Anchors[number % Anchors.Length];
                break;
            case Act.Front:
                child?.SiblingIndex = number;
                break;
            case Act.Frame:
                host.Frame();
                break;
        }
    }

    private static void AssertPlaces(Column column, Widget panel)
    {
        // Hidden and destroyed children take up neither height nor spacing.
        Widget[] shown = [.. column.Children.OfType<Widget>().Where(static child => child is { IsAlive: true, IsActive: true })];
        // Spacing lies only between children: heights of 20 and 30 with a spacing of 5 make 55.
        // Max keeps an empty column at 0 instead of minus one spacing.
        float height = shown.Sum(static child => child.Height!.Value + child.Margin.Height) + Math.Max(shown.Length - 1, 0) * column.Spacing;
        Assert.Equal(height, column.Size.Y, 0.01f);

        // The column's lower left corner, with y pointing up: the anchor point in the panel minus
        // the pivot's share of the column. At TopLeft a column 55 high starts 500 - 55 = 445 above
        // the panel's bottom.
        Vector2 corner = panel.ToScreen(panel.Area.Min) + column.Anchor.Min * new Vector2(Width, Room) - column.Anchor.Pivot * column.Size;
        float top = corner.Y + height;
        foreach (Widget child in shown)
        {
            // The top margin comes off before the comparison, the rest after it. With margins of 3
            // and 2, a height of 20 and a spacing of 5, the next child's slot begins 30 lower.
            top -= child.Margin.Top;
            Vector2 place = child.ToScreen(new Vector2(child.Area.Left, child.Area.Top));
            Assert.Equal(corner.X, place.X, 0.01f);
            Assert.Equal(top, place.Y, 0.01f);
            top -= child.Height!.Value + child.Margin.Bottom + column.Spacing;
        }
    }
}
