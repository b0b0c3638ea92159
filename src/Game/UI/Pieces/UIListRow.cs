/*
 * A plate whose background follows an optional state function, while its children go into an inner
 * row.
 */
namespace Game.UI;

/// <summary>A row of a list, with its children side by side.</summary>
public class UIListRow : Plate
{
    private readonly Row parts = new() { Anchor = Anchor.Fill, Margin = new Edges(30, 14, 24, 18), Spacing = 20 };

    public UIListRow()
    {
        // Reads State on use, because an initialiser sets it only after this constructor; without
        // one, Kit.Row applies.
        Picture = () => State?.Invoke() switch { RowState.On => Kit.RowOn, RowState.Off => Kit.RowOff, _ => Kit.Row };
        MinHeight = 112;
        Add(parts);
    }

    public Func<RowState>? State { get; init; }

    public IReadOnlyList<Widget> Parts
    {
        init
        {
            foreach (Widget part in value)
                parts.Add(part);
        }
    }
}
