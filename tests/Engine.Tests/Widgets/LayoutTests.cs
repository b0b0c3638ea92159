/*
 * Checks where widgets end up on screen for anchors, window sizes, rows, columns, grids, labels
 * and effects. Each test shows widgets on a ScreenFixture and compares their sizes or the corners
 * given by ToScreen with numbers worked out by hand. Screen coordinates have their origin in the
 * centre with y pointing up, so the default design of 1920 by 1080 reaches from (-960, -540) to
 * (960, 540).
 */
using System.Numerics;

namespace Engine.Tests.Widgets;

public sealed class LayoutTests : IDisposable
{
    private readonly ScreenFixture screen = new();

    public void Dispose() => screen.Dispose();

    /// <summary>
    /// Expected corners follow from the design's edges: TopRight with a margin of 24 puts the upper
    /// corner at (960 - 24, 540 - 24). BottomEdge and Fill stretch the widget, so its own width, or
    /// both sizes, are ignored. By(1, 0) moves the pivot to the lower right, which hangs the widget
    /// outside the left edge.
    /// </summary>
    public static TheoryData<string, Anchor, Edges, Vector2, Vector2> Anchors => new()
    {
        { "corner", Anchor.TopRight, 24, new(836, 466), new(936, 516) },
        { "middle", Anchor.Center, default, new(-50, -25), new(50, 25) },
        { "edge", Anchor.BottomEdge, new Edges(100, 0, 200, 10), new(-860, -530), new(760, -480) },
        { "all", Anchor.Fill, 40, new(-920, -500), new(920, 500) },
        { "hung beside", Anchor.Left.By(1, 0), default, new(-1060, 0), new(-960, 50) },
    };

    [Theory]
    [MemberData(nameof(Anchors))]
    public void Anchors_position_a_widget_in_its_parent(string name, Anchor anchor, Edges margin, Vector2 min, Vector2 max)
    {
        Widget widget = screen.Show(new Widget { Name = name, Width = 100, Height = 50, Anchor = anchor, Margin = margin });

        Assert.Equal(min, widget.ToScreen(widget.Area.Min));
        Assert.Equal(max, widget.ToScreen(widget.Area.Max));
    }

    /// <summary>
    /// The smaller of width / 1920 and height / 1080 is the scale, and the other side of the design
    /// grows. At 1024 by 768 the scale is 0.533, so the height becomes 768 / 0.533 = 1440.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(1024, 768, 1920, 1440)]
    [InlineData(2560, 1080, 2560, 1080)]
    public void The_design_fits_into_every_window(int width, int height, float designWidth, float designHeight)
    {
        Widget corner = screen.Show(new Widget { Width = 10, Height = 10, Anchor = Anchor.TopLeft });

        screen.Host.Window.Resize(new(width, height));

        Assert.Equal(new Vector2(designWidth, designHeight), screen.Canvas.Size);
        // Window pixels count from the top left, so the widget's upper left corner must land on
        // (0, 0).
        Vector2 pixel = Screens.Current.ToWindow(corner.ToScreen(new(corner.Area.Left, corner.Area.Top)));
        Assert.Equal(0, pixel.Length(), 0.01f);
    }

    [Fact]
    public void Row_and_column_distribute_their_space()
    {
        Widget fix = Box(100, 40), wide = Box(0, 20), wider = Box(0, 60);
        (wide.Width, wide.Grow, wider.Width, wider.Grow) = (null, 1, null, 2);
        // Padding and two gaps leave 440 - 20 - 40 = 380. The fixed box takes 100, and the other
        // 280 are shared 1 to 2. The tallest box and the padding make the row 60 + 20 = 80 high.
        Row row = new() { Width = 440, Spacing = 20, Padding = 10, Align = Align.End, Children = [fix, wide, wider] };
        Widget below = Box(50, 50);
        Column column = screen.Show(new Column { Spacing = 5, Align = Align.Start, Children = [row, below] });

        Assert.Equal(new Vector2(440, 80 + 5 + 50), column.Size);
        Assert.Equal([100f, 280f / 3, 560f / 3], new[] { fix, wide, wider }.Select(one => one.Size.X));
        // Align.End puts the lower boxes on the row's bottom padding.
        Assert.Equal(row.ToScreen(row.Area.Min).Y + 10, fix.ToScreen(fix.Area.Min).Y, 0.01f);
        Assert.Equal(column.ToScreen(column.Area.Min), below.ToScreen(below.Area.Min));

        fix.SetActive(false);
        // A hidden child gives up its width and one gap: 440 - 20 - 20 = 400 is shared in thirds.
        Assert.Equal(400f / 3, wide.Size.X, 0.01f);
    }

    [Fact]
    public void Grid_wraps_its_rows_and_keeps_positions_when_layout_is_off()
    {
        Widget[] cells = [.. Enumerable.Range(0, 5).Select(_ => Box(100, 100))];
        Grid grid = screen.Show(new Grid { Width = 350, Spacing = new(20, 10), Cell = new(100, 100), Children = cells });

        // Three cells need 340 of the 350 wide, and a fourth would not fit. Five cells thus make
        // two rows, 2 * 100 + 10 high, with the last one in the second column.
        Assert.Equal(210, grid.Size.Y);
        Assert.Equal(new Vector2(120, -110), cells[4].ToScreen(default) - cells[0].ToScreen(default));

        // With placing on, hiding the first cell would move the others up by one position.
        grid.PlacesChildren = false;
        Vector2 before = cells[4].ToScreen(default);
        cells[0].SetActive(false);
        screen.Host.Frame();
        Assert.Equal(before, cells[4].ToScreen(default));
    }

    [Fact]
    public void Long_text_widens_its_parent_or_shrinks()
    {
        string text = "Go";
        Label label = new() { Text = () => text, Style = TextStyle.Button };
        Stack fitting = screen.Show(new Stack { Padding = 10, MinWidth = 80, Children = [label] });
        Assert.Equal(80, fitting.Size.X);

        text = "Herausforderung annehmen";
        // The label reads its text through the function, and the frame makes it notice the change.
        screen.Host.Frame();
        Assert.True(fitting.Size.X > 300);
        Assert.Equal(fitting.Size.X - 20, label.Size.X);

        // A fixed width stops the parent from growing, so the label must fit into 200 less the
        // padding.
        fitting.Width = 200;
        Assert.Equal(180, label.Size.X);
    }

    [Fact]
    public void Effects_do_not_change_the_layout()
    {
        Widget widget = screen.Show(Box(100, 100));
        WidgetEffect effect = widget.AddEffect();
        (effect.Shift, effect.Scale) = (new(10, 0), new(0.5f));

        // Scaling by half puts the left edge at -25 and the shift moves it to -15; adding 25 to
        // both sides compares 10 with 10.
        Assert.Equal(new Vector2(60 - 25 - 25, -25), widget.ToScreen(widget.Area.Min) with { X = widget.ToScreen(widget.Area.Min).X + 25 });
        Assert.Equal(Vector2.Zero, widget.LocalPosition);
        widget.Width = 200;
        screen.Host.Frame();
        // The new width still passes through the effect: -100 * 0.5 + 10 = -40.
        Assert.Equal(new Vector2(-40, -25), widget.ToScreen(widget.Area.Min));
    }

    private static Widget Box(float width, float height) => new() { Width = width, Height = height };
}
