namespace Engine;

/// <summary>
/// Shows the selected value. A click opens a list of all values above everything else. The caller provides the
/// widgets of the list and its rows.
/// </summary>
public class DropDown : Button
{
    private Widget? list;

    public required Func<int> Chosen { get; init; }

    public required Action<int> Choose { get; init; }

    /// <summary>Creates the open list from its rows.</summary>
    public required Func<IReadOnlyList<Widget>, Widget> List { get; init; }

    /// <summary>Creates the row of one value.</summary>
    public required Func<int, Button> Row { get; init; }

    public required Func<int> Count { get; init; }

    public bool IsOpen => list != null;

    public void Close()
    {
        list?.Destroy();
        list = null;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        if (IsOpen)
            Close();
        else
            Open();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private void Open()
    {
        if (Canvas is not { } canvas)
            return;

        List<Widget> rows = [];
        for (int i = 0; i < Count(); i++)
        {
            int choice = i;
            Button row = Row(i);
            row.Clicked += () =>
            {
                Close();
                Choose(choice);
            };
            rows.Add(row);
        }

        Widget open = List(rows);
        Bounds area = Area;
        System.Numerics.Vector2 corner = ToScreen(new(area.Left, area.Bottom));
        float below = corner.Y + canvas.Size.Y / 2;
        bool hangs = open.WantedSize().Y <= below;
        open.Anchor = Anchor.Center.By(0, hangs ? 1 : 0);
        open.At = hangs ? corner : ToScreen(new(area.Left, area.Top));
        open.MinWidth = Size.X;

        // An overlay behind the list receives the touch that closes it.
        list = canvas.Add(new Overlay { Children = [new Button { Anchor = Anchor.Fill, IsFocusable = false, Clicked = Close }, open] });
    }
}
