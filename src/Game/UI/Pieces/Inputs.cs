/*
 * Skins input widgets with the ui-kit-2 pictures, while state such as IsOn, Share, IsTyping and
 * IsOpen comes from their base classes. Draw reads that state on each call and picks the picture
 * to match, so nothing has to be notified of a change. The slider and drop-down fill their
 * required delegates with harmless defaults, which an object initialiser then replaces.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>A switch with a knob that slides over.</summary>
public sealed class UIToggle : Toggle
{
    /// <summary>
    /// The knob's travel is the width less the knob, 116 - 64 = 52, so its centre moves from 32 to
    /// 84. Change it together with those sizes.
    /// </summary>
    private const float Way = 52;

    /// <summary>
    /// Runs from 0 (off) to 1 (on). NaN means not updated yet, so the first update jumps to the
    /// current state instead of sliding there.
    /// </summary>
    private float shown = float.NaN;

    public UIToggle()
    {
        Size = new Vector2(116, 64);
        Add(new UIButtonSound());
    }

    protected override void OnUpdate(float delta)
    {
        float place = IsOn() ? 1 : 0;
        // The exponential makes the slide independent of the frame rate: after 0.1 seconds about
        // 14% of the way is left, however many updates that took.
        shown = float.IsNaN(shown) ? place : place + (shown - place) * MathF.Exp(-20 * delta);
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Image(Sprites.Get(IsOn() ? "ui-kit-2/toggle.on" : "ui-kit-2/toggle.off"), Matrix3x2.Identity, area, Color.White);
        Vector2 knob = new(area.Left + 32 + Way * (float.IsNaN(shown) ? 0 : shown), area.Centre.Y);
        batch.Image(Sprites.Get("ui-kit-2/toggle.knob"), Matrix3x2.Identity, Bounds.Around(knob, new Vector2(64)), Color.White);
    }
}

/// <summary>A line with a knob, filled up to it.</summary>
public sealed class UISlider : Slider
{
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public UISlider()
    {
        Height = 28;
        MinWidth = 160;
        Value = static () => 0;
        Changed = static _ => { };
        Knob = new Image { Size = new Vector2(60), Sprite = () => IsHeld ? "ui-kit-2/slider.knob.pressed" : "ui-kit-2/slider.knob" };
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.NineSlice(Sprites.Get("ui-kit-2/slider.trough"), Matrix3x2.Identity, area, Color.White);
        // Inset by 5 on each side, so the trough's rim stays visible around the fill.
        batch.Filled(Sprites.Get("ui-kit-2/slider.fill"), Matrix3x2.Identity, area.GrownBy(-5), Share, FillWay.Right, Color.White);
    }
}

/// <summary>A line that players write.</summary>
public sealed class UITextInput : TextInput
{
    public UITextInput()
    {
        Height = 72;
        Padding = new Edges(24, 8);
    }

    /// <summary>What is written cannot be used.</summary>
    public Func<bool>? IsWrong { get; init; }

    protected override void Draw(Batch batch)
    {
        // An error wins over focus, so a wrong text keeps its error picture while the player is
        // typing.
        string picture = IsWrong?.Invoke() == true ? "ui-kit-2/input.error" : IsTyping ? "ui-kit-2/input.focus" : "ui-kit-2/input";
        batch.NineSlice(Sprites.Get(picture), Matrix3x2.Identity, DrawnArea, Color.White);
        base.Draw(batch);
    }
}

/// <summary>Shows the chosen one of several texts; a click lists them all.</summary>
public sealed class UIDropDown : DropDown
{
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public UIDropDown()
    {
        Height = 76;
        MinWidth = 200;
        Chosen = static () => 0;
        Choose = static _ => { };
        // Read through a lambda because the constructor runs before an initialiser sets Choices;
        // reading the list here would keep the empty default.
        Count = () => Choices().Count;
        Row = BuildRow;
        List = static rows => new Plate("ui-kit-2/drop.list")
        {
            Children = [new Column { Anchor = Anchor.Fill, Margin = 14, Spacing = 4, Align = Align.Stretch, Children = [.. rows] }],
        };

        Add(new UIButtonSound());
        // An index outside the list, such as -1 or 3 with three choices, gives an empty text.
        Add(new Label
        {
            Text = () => Choices() is { } choices && Chosen() is var chosen && chosen >= 0 && chosen < choices.Count ? choices[chosen] : "",
            Style = TextStyle.Label, Anchor = Anchor.Fill, Margin = new Edges(24, 0, 84, 4), TextAlign = new Vector2(0, 0.5f),
        });
    }

    public Func<IReadOnlyList<string>> Choices { get; init; } = static () => [];

    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(IsOpen ? "ui-kit-2/drop.open" : "ui-kit-2/drop"), Matrix3x2.Identity, DrawnArea, Color.White);

    /// <summary>
    /// The row keeps only its index, which must be valid in Choices; text and highlight are looked
    /// up through the delegates.
    /// </summary>
    private ChoiceRow BuildRow(int choice) => new()
    {
        Height = 64,
        Children =
        [
            new Plate("ui-kit-2/drop.item") { Anchor = Anchor.Fill, IsShown = () => Chosen() == choice },
            new Label { Text = () => Choices()[choice], Style = TextStyle.Label, Anchor = Anchor.Fill, Margin = new Edges(16, 0), TextAlign = new Vector2(0, 0.5f) },
        ],
    };

    private sealed class ChoiceRow : Button
    {
        public ChoiceRow() => Add(new UIButtonSound());
    }
}
