using System.Numerics;
using Game.Battle;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The keys of the current lesson, floating above the hero. A player with a mouse sees the mouse button that jumps.</summary>
public sealed class TutorialKeyCaps(ActorBase hero, TutorialHint hint) : Component
{
    private const float FadeSeconds = 0.2f;

    /// <summary>In world units: clear of the hero's health bar, of the room's sides, and of the ribbon at the top of the picture.</summary>
    private const float Height = 3.35f;
    private const float SideRoom = 2.6f;
    private const float TopRoom = 2;

    private WidgetEffect pop = null!;
    private EHandTut? called;
    private float shown;

    public static SceneObject Above(ActorBase hero, TutorialHint hint)
    {
        TutorialKeyCaps caps = new(hero, hint);
        // Behind the hero, who may jump past them at the top of the picture.
        return new SceneObject("KeyCaps") { Components = [caps, new WidgetGraphic { Content = caps.Build(), DrawLayer = DrawLayers.Hero - 1 }] };
    }

    protected override void OnEnabled()
    {
        Listen(EventKey.ShowHandTut, hand => (called, shown) = (hand, 0));
        Listen(EventKey.HideHandTut, hand => called = called == hand ? null : called);
    }

    protected override void OnUpdate(float delta)
    {
        shown = Math.Clamp(shown + (called == null ? -delta : delta) / FadeSeconds, 0, 1);
        (pop.Alpha, pop.Scale) = (shown, new Vector2(0.7f + 0.3f * Ease.OutBack.At(shown)));
        pop.Shift = new Vector2(0, 5 * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 3));
    }

    protected override void OnLateUpdate(float delta)
    {
        Vector2 feet = hero.GetTransform().DrawPosition;
        Bounds view = Camera.Main.DrawnArea;
        Object.Teleport(new Vector2(Math.Clamp(feet.X, view.Left + SideRoom, view.Right - SideRoom), Math.Min(feet.Y + Height, view.Top - TopRoom)));
    }

    private Widget Build()
    {
        Row caps = new()
        {
            TouchMode = TouchMode.Transparent,
            Children =
            [
                Keys(() => hint.Gesture == EGesture.Sideways, Cap(Key.A, -1), Cap(Key.D, 1), Word("Tutorial/Or"), Cap(Key.Left, -1), Cap(Key.Right, 1)),
                Keys(() => hint.Gesture == EGesture.Down, Cap(Key.S), Word("Tutorial/Or"), Cap(Key.Down)),
                Keys(() => IsJump, Cap(Key.Space)),
                new Image
                {
                    Height = 112,
                    Sprite = () => hint.IsDown || Input.IsHeld(Key.RightMouse) ? "prompts/mouse.down" : "prompts/mouse.up",
                    IsShown = () => hint.IsByPointer && IsJump,
                },
                Tag("Tutorial/Hold", EGesture.Hold),
                Tag("Tutorial/Twice", EGesture.Twice),
            ],
        };
        pop = caps.AddEffect();
        return caps;
    }

    private bool IsJump => hint.Gesture is EGesture.Tap or EGesture.Hold or EGesture.Twice;

    private static Label Word(string key) => new() { Key = key, Style = TextStyle.Button, Margin = new Edges(8, 0, 8, 0) };

    private Row Keys(Func<bool> isWanted, params Widget[] caps) => new() { Spacing = 6, Children = caps, IsShown = () => !hint.IsByPointer && isWanted() };

    /// <param name="side">The half of a sideways gesture in which it goes down; 0 for other gestures.</param>
    private UIPromptKey Cap(Key key, int side = 0) => new(key) { IsPressed = () => hint.IsDown && (side == 0 || side == hint.Side) };

    private Label Tag(string key, EGesture gesture) => new()
    {
        Key = key,
        Style = TextStyle.Title with { Color = TextStyle.Critical.Color },
        Margin = new Edges(14, 0, 0, 0),
        IsShown = () => hint.Gesture == gesture,
    };
}
