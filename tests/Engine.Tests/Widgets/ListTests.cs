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
    [InlineData("0 1 2", "1 2")]
    [InlineData("0 1 2", "3 0 1 2")]
    [InlineData("0 1 2", "")]
    [InlineData("0 1 2 3 4 5 6 7", "1 2 3 4 5 6 7 8")]
    public void A_click_acts_on_the_pressed_item_though_the_list_moves_before_the_release(string before, string after)
    {
        string[] names = before.Split(' ');
        List<string> clicked = [];
        screen.Show(new ScrollList<string>
        {
            Size = new Vector2(300, 500),
            Items = () => names,
            ReusedRow = slot => new Overlay { Height = 100, Children = [new Button { Size = new Vector2(100), Clicked = () => clicked.Add(slot.Item) }] },
        });
        Vector2 first = new(0, 200);

        screen.Touch(InputKind.PointerDown, first);
        names = after.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        screen.Host.Frame();
        screen.Touch(InputKind.PointerUp, first);
        screen.Tap(first);

        Assert.Equal(["0", .. names.Take(1)], clicked);
    }

    [Theory]
    [InlineData("set")]
    [InlineData("glide")]
    [InlineData("scroll")]
    public void The_end_of_a_list_is_behind_the_items_that_were_just_added(string way)
    {
        ScrollList<int> list = screen.Show(new ScrollList<int> { Size = new Vector2(300, 500), Items = () => items, Row = Row });
        items.AddRange(Enumerable.Range(1000, 20));

        if (way == "set")
            list.NormalizedPosition = Vector2.Zero;
        else if (way == "glide")
            list.GlideTo(new Vector2(0, float.MaxValue));
        else
            list.ScrollTo(items.Count - 1);
        screen.Host.Run(3);

        Assert.Equal(1020 * 100 - 500, list.Offset.Y);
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
