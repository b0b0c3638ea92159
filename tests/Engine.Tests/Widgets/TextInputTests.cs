using System.Numerics;
using CsCheck;

namespace Engine.Tests.Widgets;

public sealed class TextInputTests
{
    private const int MostLetters = 60;
    private const int Width = 200;

    private static readonly Gen<(InputKind Kind, int Code, Modifiers With)> Act = Gen.OneOf(
        Gen.Int['a', 'f'].Select(static letter => (InputKind.Text, letter, Modifiers.None)),
        Gen.Select(Gen.OneOf(Key.Left, Key.Right, Key.Home, Key.End, Key.Backspace, Key.Delete), Gen.OneOf(Modifiers.None, Modifiers.Shift), static (key, with) => (InputKind.KeyDown, (int)key, with)),
        Gen.OneOf(Key.A, Key.C, Key.X, Key.V).Select(static key => (InputKind.KeyDown, (int)key, Modifiers.Control)),
        Gen.Int[0, Width].Select(static x => (InputKind.PointerDown, x, Modifiers.None)),
        Gen.Int[0, 2].Select(static way => (InputKind.Cancel, way, Modifiers.None)));

    [Fact]
    public void Tab_leads_from_a_field_to_the_next_and_enter_submits()
    {
        using ScreenFixture screen = new();
        int submitted = 0;
        TextInput[] fields = [new() { Size = new Vector2(Width) }, new() { Size = new Vector2(Width) }];
        Column form = new()
        {
            Children =
            [
                .. fields.Select(static field => new Button { Children = [field], Clicked = field.BeginTyping }),
                new Button { Size = new Vector2(Width), IsDefault = true, Clicked = () => submitted++ },
            ],
        };
        screen.Show(form);
        fields[0].BeginTyping();
        screen.Host.Frame();

        Press(Key.Tab);
        Press(Key.Enter);
        Assert.Equal((true, 0), (fields[1].IsTyping, submitted));

        Press(Key.Enter);
        Assert.Equal((false, 1), (fields[1].IsTyping, submitted));

        void Press(Key key)
        {
            screen.Host.Input.Press(key);
            screen.Host.Input.Release(key);
            screen.Host.Frame();
        }
    }

    [Fact]
    public void Text_that_an_input_method_composes_stays_in_the_field_that_is_left()
    {
        using ScreenFixture screen = new();
        TextInput[] fields = [new(), new()];
        screen.Show(new Column { Children = [.. fields] });
        fields[0].BeginTyping();
        screen.Host.Input.Report(new InputEvent(InputKind.Text, 'L'));
        screen.Host.Input.Compose("ê", 1);
        screen.Host.Frame();

        fields[1].BeginTyping();
        screen.Host.Input.Press(Key.Backspace);
        screen.Host.Frame();

        Assert.Equal(("Lê", "", ""), (fields[0].Value, fields[1].Value, screen.Host.Input.Composition));
    }

    [Fact]
    public void Text_cursor_and_selection_follow_keys_and_mouse() =>
        Gen.Select(Gen.Int[0, MostLetters], Gen.Bool, Act.Array[1, 40]).Sample((length, corrects, acts) =>
        {
            using ScreenFixture screen = new();
            int calls = 0;
            bool isLocked = false;
            TextInput field = new() { Width = Width, MaxLength = MostLetters, Value = new string('n', length), IsEnabled = () => !isLocked };
            Overlay panel = screen.Show(new Overlay { Children = [field] });
            field.Changed = text =>
            {
                Assert.True(++calls < 1000, "A correction is reported as a change.");
                if (corrects)
                    field.Value = text.Replace('a', 'b');
            };
            field.BeginTyping();
            screen.Host.Frame();
            Model model = new(new string('n', length), length, length, "");

            foreach ((InputKind kind, int code, Modifiers with) in acts)
            {
                if (kind == InputKind.Cancel)
                {
                    Close(isClosed: true);
                    Type(screen.Host.Input, InputKind.Text, 'x', Modifiers.None);
                    screen.Host.Frame();
                    Assert.False(field.IsTyping);
                    Close(isClosed: false);
                    field.BeginTyping();
                    model = model with { Anchor = model.Cursor };
                }
                else if (kind == InputKind.PointerDown)
                {
                    screen.Tap(new Vector2(code - Width / 2, 0));
                    AssertCaretIsAt(code - Width / 2, field);
                    model = model with { Cursor = field.Cursor, Anchor = field.Cursor };
                }
                else
                {
                    Type(screen.Host.Input, kind, code, with);
                    screen.Host.Frame();
                    model = kind == InputKind.Text ? model.Replaced($"{(char)code}") : model.After((Key)code, with);
                    if (corrects)
                        model = model with { Text = model.Text.Replace('a', 'b') };
                }

                Assert.Equal((model.Text, model.Cursor), (field.Value, field.Cursor));

                void Close(bool isClosed)
                {
                    Widget hidden = code == 1 ? panel : field;
                    if (code == 0)
                        isLocked = isClosed;
                    else
                        hidden.IsVisible = !isClosed;
                    screen.Host.Frame();
                }
            }
        }, iter: 1000);

    private static void Type(InputState input, InputKind kind, int code, Modifiers with)
    {
        Key? modifier = with == Modifiers.Shift ? Key.Shift : with == Modifiers.Control ? Key.Control : null;
        if (modifier is { } held)
            input.Press(held);
        input.Report(new InputEvent(kind, code));
        input.Report(new InputEvent(InputKind.KeyUp, code));
        if (modifier is { } released)
            input.Release(released);
    }

    /// <summary>The cursor stands between two letters, at most half a letter beside the pointer, unless the text ends before.</summary>
    private static void AssertCaretIsAt(float x, TextInput field)
    {
        float caret = field.CaretArea.Centre.X;
        bool isAtEnd = field.Cursor == field.Value.Length && caret < x;
        Assert.True(isAtEnd || MathF.Abs(caret - x) < field.Style.Size / 2, $"The cursor is at {caret:0} after a click at {x:0}.");
    }

    private sealed record Model(string Text, int Cursor, int Anchor, string Clipboard)
    {
        private int Start => Math.Min(Cursor, Anchor);

        private int End => Math.Max(Cursor, Anchor);

        public Model Replaced(string added)
        {
            added = added[..Math.Min(added.Length, MostLetters - Text.Length + End - Start)];
            return added == "" ? this : Removed(Start, End, added);
        }

        public Model After(Key key, Modifiers with)
        {
            bool isMarked = Start < End;
            bool selects = with == Modifiers.Shift;
            return key switch
            {
                Key.Left => MovedTo(isMarked && !selects ? Start : Cursor - 1, selects),
                Key.Right => MovedTo(isMarked && !selects ? End : Cursor + 1, selects),
                Key.Home => MovedTo(0, selects),
                Key.End => MovedTo(Text.Length, selects),
                Key.Backspace => isMarked ? Removed(Start, End) : Removed(Math.Max(Cursor - 1, 0), Cursor),
                Key.Delete => isMarked ? Removed(Start, End) : Removed(Cursor, Math.Min(Cursor + 1, Text.Length)),
                Key.A => this with { Anchor = 0, Cursor = Text.Length },
                Key.C when isMarked => this with { Clipboard = Text[Start..End] },
                Key.X when isMarked => After(Key.C, with).Removed(Start, End),
                Key.V => Replaced(Clipboard),
                _ => this,
            };
        }

        private Model MovedTo(int cursor, bool selects)
        {
            cursor = Math.Clamp(cursor, 0, Text.Length);
            return this with { Cursor = cursor, Anchor = selects ? Anchor : cursor };
        }

        private Model Removed(int start, int end, string added = "") =>
            this with { Text = Text[..start] + added + Text[end..], Cursor = start + added.Length, Anchor = start + added.Length };
    }
}
