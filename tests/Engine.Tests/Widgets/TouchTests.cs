using System.Numerics;

namespace Engine.Tests.Widgets;

public sealed class TouchTests : IDisposable
{
    private readonly ScreenFixture screen = new();
    private readonly List<string> calls = [];

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Tap_reaches_the_topmost_enabled_listener()
    {
        bool works = true;
        Button below = Button("below", 400);
        Button above = Button("above", 200, () => works);
        screen.Show(new Overlay { Children = [below, new Overlay { Children = [above, new Fill(Color.White)] }] });

        screen.Tap(Vector2.Zero);
        works = false;
        screen.Tap(Vector2.Zero);
        screen.Tap(new(190, 0));
        above.TouchMode = TouchMode.Blocked;
        screen.Tap(Vector2.Zero);
        above.TouchMode = TouchMode.Transparent;
        screen.Tap(Vector2.Zero);
        below.Outer!.Alpha = 0;
        screen.Tap(Vector2.Zero);

        Assert.Equal(["above", "above refused", "below", "below"], calls);
    }

    [Fact]
    public void Tab_visits_only_buttons_that_could_be_touched()
    {
        Button hidden = Button("hidden", 100);
        Overlay veil = new() { IsActive = false, TouchMode = TouchMode.Blocked };
        screen.Show(new Row { Children = [Button("one", 100), new Stack { Children = [hidden, Button("two", 200)] }, Button("three", 100)] });
        screen.Show(veil);

        Press(Key.Enter, Key.Tab, Key.Enter, Key.Tab, Key.Enter, Key.Tab, Key.Tab, Key.Enter);
        Assert.Equal(["one", "two", "one"], calls);

        screen.Host.Input.Press(Key.Shift);
        Press(Key.Tab, Key.Enter);
        Assert.Equal("three", calls[^1]);

        veil.SetActive(true);
        Press(Key.Enter, Key.Tab);
        Assert.Equal(4, calls.Count);
        Assert.Null(Screens.Current.Focused);

        void Press(params Key[] keys)
        {
            foreach (Key key in keys)
            {
                screen.Host.Input.Press(key);
                screen.Host.Frame();
                screen.Host.Input.Release(key);
                screen.Host.Frame();
            }
        }
    }

    [Fact]
    public void Only_a_mouse_lights_up_the_button_below_it()
    {
        Button[] buttons = [.. Enumerable.Range(0, 2).Select(i => screen.Show(new Button { Size = new Vector2(100), At = new Vector2(300 * i, 0) }))];
        screen.Touch(InputKind.PointerMove, Vector2.Zero);
        Assert.Equal([true, false], buttons.Select(static button => button.IsHovered));
        screen.Touch(InputKind.PointerMove, new Vector2(300, 0));
        Assert.Equal([false, true], buttons.Select(static button => button.IsHovered));

        screen.Tap(Vector2.Zero);
        Assert.DoesNotContain(buttons, static button => button.IsHovered);
    }

    [Fact]
    public void Press_that_leaves_the_button_is_no_click()
    {
        Button button = screen.Show(Button("click", 100));

        screen.Touch(InputKind.PointerDown, Vector2.Zero);
        Assert.True(button.IsPressed);
        screen.Touch(InputKind.PointerMove, new(100, 0));
        Assert.False(button.IsPressed);
        screen.Touch(InputKind.PointerMove, Vector2.Zero);
        screen.Touch(InputKind.PointerUp, Vector2.Zero);

        Assert.Empty(calls);
    }

    [Fact]
    public void List_receives_drags_and_continues_with_inertia()
    {
        Column rows = new() { Children = [.. Enumerable.Range(0, 20).Select(i => Button($"row {i}", 100))] };
        ScrollView view = screen.Show(new ScrollView { Width = 300, Height = 400, Content = rows });

        screen.Drag(new(0, -150), new(0, 50));
        float lifted = view.Offset.Y;
        Assert.InRange(lifted, 150, 200);
        Assert.Empty(calls);

        screen.Host.Run(3);
        Assert.True(view.Offset.Y > lifted + 50);
        Assert.False(view.IsMoving);

        view.NormalizedPosition = new(0, 0);
        Assert.Equal(1600, view.Offset.Y);
        screen.Drag(new(0, -150), new(0, 150));
        Assert.True(view.Offset.Y > 1600);
        screen.Host.Run(2);
        Assert.Equal(1600, view.Offset.Y);

        screen.Tap(new(0, -190));
        Assert.Equal(["row 19"], calls);
    }

    [Fact]
    public void Button_that_is_disabled_while_pressed_is_not_clicked()
    {
        Button button = screen.Show(Button("click", 100));

        screen.Touch(InputKind.PointerDown, Vector2.Zero);
        button.SetActive(false);
        Assert.False(button.IsPressed);
        screen.Touch(InputKind.PointerUp, Vector2.Zero);

        Assert.Empty(calls);
    }

    [Fact]
    public void Text_input_receives_the_keyboard_and_accepts_only_allowed_characters()
    {
        TextInput field = screen.Show(new TextInput { MaxLength = 5, Allows = letter => letter.Value != 'x' });
        screen.TapOn(field);

        foreach (char letter in "ax\nb€cdefg")
            screen.Host.Input.Report(new InputEvent(InputKind.Text, letter));
        screen.Host.Input.Press(Key.Left);
        screen.Host.Input.Press(Key.Backspace);
        screen.Host.Input.Press(Key.A);
        screen.Host.Frame();

        Assert.Equal("ab€d", field.Value);
        Assert.False(Input.IsHeld(Key.A));

        bool isHeard = false;
        screen.Host.Add(FramePhase.Tween, "listener", _ => isHeard |= Input.WasPressed(Key.Escape));
        screen.Host.Input.Press(Key.Escape);
        screen.Host.Frame();
        Assert.False(field.IsTyping);
        Assert.False(isHeard);
        Assert.True(Input.IsHeld(Key.A));
    }

    [Fact]
    public void Widget_in_the_world_is_touched_at_its_visible_position()
    {
        Button button = Button("chest", 100);
        Scenes.Current.Add(new SceneObject { LocalPosition = new(3, 1), FacesLeft = true, Components = [new WidgetGraphic { Content = button }] });
        screen.Host.Frame();

        screen.Tap(new Vector2(3 * 96 + 40, 96));
        screen.Tap(new Vector2(3 * 96 + 60, 96));

        Assert.Equal(["chest"], calls);
    }

    [Theory]
    [InlineData(-30, 150, false)]
    [InlineData(-150, 30, true)]
    public void Drag_in_a_row_within_a_list_scrolls_the_one_that_lies_along_it(float x, float y, bool movesRow)
    {
        ScrollView row = new() { Size = new Vector2(300, 100), IsHorizontal = true, IsVertical = false, Content = new Widget { Size = new Vector2(900, 100) } };
        ScrollView list = screen.Show(new ScrollView
        {
            Size = new Vector2(300, 400),
            Content = new Column { Children = [row, .. Enumerable.Range(0, 9).Select(_ => new Widget { Size = new Vector2(300, 100) })] },
        });
        Vector2 start = row.ToScreen(default);

        screen.Drag(start, start + new Vector2(x, y));

        Assert.Equal((movesRow, !movesRow), (row.Offset.X != 0, list.Offset.Y != 0));
    }

    private Button Button(string name, float size, Func<bool>? works = null) => new()
    {
        Name = name,
        Width = size,
        Height = size,
        IsEnabled = works,
        Clicked = () => calls.Add(name),
        Refused = () => calls.Add($"{name} refused"),
    };
}
