using System.Numerics;

namespace Engine.Tests.Widgets;

public sealed class ListTests : IDisposable
{
    private readonly ScreenFixture screen = new();
    private readonly List<int> items = [.. Enumerable.Range(0, 1000)];
    private int built;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void List_creates_only_visible_rows_and_follows_removed_items()
    {
        ScrollList<int> list = screen.Show(new ScrollList<int> { Width = 300, Height = 500, Items = () => items, Row = Row });
        Assert.Equal(6, built);
        Assert.Equal(100_000, list.ContentSize.Y);

        Widget third = list.FindRow(2)!;
        items.Remove(0);
        screen.Host.Frame();
        Assert.Same(third, list.FindRow(1));

        list.ScrollTo(500);
        Assert.Equal("501", list.FindRow(500)!.Name);
        Assert.Null(list.FindRow(1));

        items.Clear();
        screen.Host.Frame();
        Assert.DoesNotContain(list.Children, row => row.IsActive);
        screen.Host.Run(2);
        Assert.Equal(0, list.Offset.Y);
    }

    [Fact]
    public void Reused_rows_show_the_items_that_become_visible()
    {
        ScrollList<int> list = screen.Show(new ScrollList<int>
        {
            Width = 300,
            Height = 500,
            Lanes = 3,
            Items = () => items,
            ReusedRow = slot =>
            {
                built++;
                return new Label { Height = 100, Text = () => $"{slot.Item}" };
            },
        });

        for (int i = 0; i < 900; i += 7)
            list.ScrollTo(i);
        screen.Host.Frame();

        Assert.InRange(built, 18, 21);
        Assert.Equal("896", ((Label)list.FindRow(896)!).ShownText);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 997)]
    public void Snapping_list_stops_at_an_item_and_endless_list_wraps_around(bool isEndless, int expected)
    {
        ScrollList<int> strip = screen.Show(new ScrollList<int>
        {
            Width = 300,
            Height = 100,
            IsHorizontal = true,
            IsVertical = false,
            Snaps = true,
            IsEndless = isEndless,
            Items = () => items,
            Row = Row,
        });
        strip.ScrollTo(0);
        Assert.Equal(0, strip.Middle);

        float distance = isEndless ? 130 : -130;
        screen.Drag(Vector2.Zero, new(distance, 0), frames: 20);
        screen.Host.Run(3);
        Assert.False(strip.IsMoving);
        Assert.Equal(expected, strip.Middle, 2.0);
        Assert.Equal(0, strip.FindRow(strip.Middle)!.ToScreen(default).X, 0.01f);
    }

    [Fact]
    public void Lifted_widget_keeps_its_position_and_returns_when_its_holder_is_destroyed()
    {
        Button button = new() { Width = 100, Height = 100 };
        Widget neighbour = new() { Width = 100, Height = 100 };
        Row home = screen.Show(new Row { Children = [button, neighbour] });
        Overlay front = screen.Show(new Overlay());
        Vector2 place = button.ToScreen(default);

        _ = new Lift(button, front);
        home.Spacing = 50;
        screen.Host.Frame();
        Assert.Same(front, button.Outer);
        Assert.Equal(place - new Vector2(25, 0), button.ToScreen(default));

        front.Destroy();
        screen.Host.Frame();
        Assert.True(button.IsAlive);
        Assert.Same(button, home.Children[0]);
        Assert.Equal(2, home.Children.Count);
        Assert.Equal(place - new Vector2(25, 0), button.ToScreen(default));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Widget_that_was_lifted_twice_returns_home_in_any_order(bool isLastFirst)
    {
        Button button = new() { Width = 100, Height = 100, At = new Vector2(5, 0) };
        Row home = screen.Show(new Row { Children = [button, new Widget { Size = new Vector2(100) }] });
        Overlay front = screen.Show(new Overlay());
        Overlay top = screen.Show(new Overlay());
        Vector2 place = button.ToScreen(default);
        Lift first = new(button, front);
        Lift second = new(button, top);

        (isLastFirst ? second : first).Dispose();
        screen.Host.Frame();
        Assert.Same(isLastFirst ? front : top, button.Outer);
        Assert.Equal(place, button.ToScreen(default));

        (isLastFirst ? first : second).Dispose();
        screen.Host.Frame();
        Assert.Same(button, home.Children[0]);
        Assert.Equal((2, 0, 0), (home.Children.Count, front.Children.Count, top.Children.Count));
        Assert.Equal((place, new Vector2(5, 0)), (button.ToScreen(default), button.At));
    }

    private Widget Row(int item)
    {
        built++;
        return new Widget { Name = $"{item}", Width = 100, Height = 100 };
    }
}
