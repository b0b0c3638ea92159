/*
 * Draws one expanding, fading ring at the latest pointer press. OnUpdate ages the ring and scans
 * the input events, Mark stores the place and resets the age, and Draw works out size, opacity and
 * thickness from that age. Only one place and one age are kept, so a new press replaces a ring
 * that is still spreading.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>A ring that spreads where a finger meets the screen. In a battle fingers steer, and leave no mark.</summary>
public sealed class TouchPointer : Widget
{
    private const float Seconds = 0.3f;
    private const float Diameter = 150;
    private const float Volume = 0.3f;

    private Vector2 place;
    /// <summary>
    /// Starts at the full duration, so Draw shows nothing before the first press.
    /// </summary>
    private float age = Seconds;

    public TouchPointer()
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Transparent;
    }

    /// <summary>A sheet in front of all others.</summary>
    public static Canvas CreateCanvas() => new(order: 900) { Name = "Touch", Children = [new TouchPointer()] };

    protected override void OnUpdate(float delta)
    {
        age += delta;
        IReadOnlyList<InputEvent> events = Host.Current.Input.Events;
        for (int i = 0; i < events.Count; i++)
            if (events[i].Kind == InputKind.PointerDown)
                Mark(events[i].At);
    }

    protected override void Draw(Batch batch)
    {
        float share = age / Seconds;
        if (share >= 1)
            return;

        // Fast at first, then slower: at half the time the spread is already 0.75, which makes the
        // ring 150 * (0.3 + 0.7 * 0.75) = 123.75 wide.
        float spread = 1 - (1 - share) * (1 - share);
        Bounds area = Bounds.Around(place, new Vector2(Diameter * (0.3f + 0.7f * spread)));
        batch.Ring(Matrix3x2.Identity, area, Color.White.WithAlpha(0), Color.White.WithAlpha(0.7f * (1 - share)), 0.16f * (1 - share));
    }

    private void Mark(Vector2 pixel)
    {
        if (GameUIPanel.Instance is { IsActiveInScene: true })
            return;

        place = FromScreen(Screens.Current.FromWindow(pixel));
        age = 0;
        Sounds.Play("SFX/UI/sfx_tick", Volume);
    }
}
