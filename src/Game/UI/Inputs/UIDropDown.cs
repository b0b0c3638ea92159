/*
 * Gives a drop-down its looks and its texts, and leaves opening and selecting to the base class.
 * The constructor hands over delegates that count the choices, build one row and wrap the rows in
 * a list. Choices and Chosen are read on each call, so the caller's current state is what shows.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>Shows the selected one of several texts. A click opens the full list.</summary>
public sealed class UIDropDown : DropDown
{
    /// <summary>The maximum number of rows. Longer lists scroll.</summary>
    private const int MaxRows = 7;
    private const float RowHeight = 64;

    /// <summary>
    /// Callers may leave out required members in the initialiser; the defaults then select index 0
    /// and ignore a choice.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.SetsRequiredMembers]
    public UIDropDown()
    {
        Height = 76;
        MinWidth = 200;
        Chosen = static () => 0;
        Choose = static _ => { };
        // Must stay a delegate: an initialiser sets Choices only after this constructor has run.
        Count = () => Choices().Count;
        Row = BuildRow;
        List = BuildList;

        Add(new UIButtonSound());
        Add(new UIButtonScalable { ScaleFactorIn = 0.97f, ScaleFactorOut = 1.02f });
        // An index outside the list, such as -1 or 0 with no choices, gives an empty text instead
        // of an exception.
        Add(new Label
        {
            Text = () => Choices() is { } choices && Chosen() is var chosen && chosen >= 0 && chosen < choices.Count ? choices[chosen] : "",
            Style = TextStyle.Label,
            Anchor = Anchor.Fill,
            Margin = new Edges(24, 0, 84, 4),
            TextAlign = new Vector2(0, 0.5f),
        });
    }

    public Func<IReadOnlyList<string>> Choices { get; init; } = static () => [];

    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !IsUsable;
    }

    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(IsOpen ? "ui-kit-2/drop.open" : "ui-kit-2/drop"), Matrix3x2.Identity, DrawnArea, Color.White);

    private static Plate BuildList(IReadOnlyList<Widget> rows)
    {
        Column column = new() { Spacing = 4, Align = Align.Stretch, Children = [.. rows] };
        Widget list = rows.Count > MaxRows ? new ScrollView { Content = column } : column;
        (list.Anchor, list.Margin) = (Anchor.Fill, 14);
        // From eight rows on, the height is fixed at 7 * 64 + 28 = 476, where 28 is the margin of
        // 14 above and below. Shorter lists get no explicit height.
        return new Plate("ui-kit-2/drop.list") { Height = rows.Count > MaxRows ? MaxRows * RowHeight + 28 : null, Children = [list] };
    }

    /// <summary>
    /// Captures the index, not the text, so the mark and the label follow later changes.
    /// </summary>
    private ChoiceRow BuildRow(int choice) => new()
    {
        Height = RowHeight,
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
