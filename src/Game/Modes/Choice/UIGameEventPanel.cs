/*
 * Builds one column for each entry of GameEventDoors, with the door as a button above its hint. A
 * click runs Enter, which opens the door's screen and hides this panel behind it. The panel is
 * deactivated only when that screen is left.
 */
using System.Numerics;
using Game.UI;

namespace Game.Modes;

/// <summary>Selects one of the side modes, each shown as a large door.</summary>
public sealed class UIGameEventPanel : Panel
{
    private static readonly Vector2 DoorSize = new(620, 720);

    public UIGameEventPanel(GameEventDoors doors)
    {
        // Index 0 puts the backdrop behind the panel's other children.
        Add(new UIWorldBackdrop(), index: 0);
        // The first door is the default button. It is read inside the projection, so an empty list
        // gives an empty row and no exception.
        Content = new Overlay
        {
            Children =
            [
                new Row { Spacing = 120, At = new Vector2(0, -30), Children = [.. doors.Select(door => Door(door, isDefault: door == doors[0]))] },
                new UIScreenBar(),
            ],
        };
    }

    private Column Door(GameEventDoor door, bool isDefault)
    {
        Button button = new()
        {
            Name = $"ButtonDoor{door.Name}",
            Size = DoorSize,
            IsDefault = isDefault,
            Components = [new UIButtonSound(), new UIButtonScalable { ScaleFactorIn = 0.98f, ScaleFactorOut = 1.02f }],
            Clicked = () => Run(Enter(door)),
            Children = [new Image(door.Picture) { Size = DoorSize }],
        };
        UIHeader name = new() { Title = $"Event/Door_{door.Name}", Width = 560, Anchor = Anchor.Bottom, At = new Vector2(0, -56) };
        button.Add(name);
        if (door.News != null)
        {
            // News is a factory, so each panel built gets a condition of its own, placed on the
            // same header as the badge.
            name.Add(door.News());
            name.Add(new UIBadge());
        }

        return new Column
        {
            Spacing = 70,
            Components = [new UITweenScale { FromScale = new Vector2(0.85f), IsFading = true }],
            Children = [button, new Label { Key = $"Event/Door_{door.Name}_Hint", Style = TextStyle.Body with { Size = 30 }, Wraps = true, Width = DoorSize.X }],
        };
    }

    /// <summary>This panel counts as open until the selected screen closes, so that the home screen stays hidden.</summary>
    private async Task Enter(GameEventDoor door)
    {
        // The callback is attached and touches are blocked before the first await, so both are in
        // place when the transition begins and a second click cannot open another screen.
        door.Open().WhenLeft(Deactivate);
        TouchMode = TouchMode.Blocked;
        await HideByTransitions();
    }
}
