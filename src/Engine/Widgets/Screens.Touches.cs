using System.Numerics;

namespace Engine;

/// <summary>Routes pointer and keyboard events to widgets.</summary>
public sealed partial class Screens
{
    private readonly List<Press> presses = [];
    private readonly List<Collider> colliders = [];
    private Vector2 pointerAt;

    /// <summary>Whether a pointer rests on a widget or on a part of it, so that its release clicks there.</summary>
    internal bool IsPressed(Widget widget)
    {
        for (int i = 0; i < presses.Count; i++)
        {
            if (presses[i].IsOn(widget))
                return true;
        }

        return false;
    }

    /// <summary>The topmost widget that receives a touch at a point.</summary>
    public Widget? FindTouched(Vector2 point)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (!canvases[i].IsActiveInScene)
                continue;

            // An earlier touch of the same frame may have opened a screen, which must cover what lies below it.
            canvases[i].EnsureLayout();
            if (canvases[i].FindTouched(point) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The widget or collider in the world that receives a touch which no screen has received.</summary>
    private SceneObject? FindTouchedInWorld(Vector2 point)
    {
        Vector2 place = ToWorld(point);
        return FindWidgetInWorld(place) ?? FindThing(place);
    }

    private SceneObject? FindThing(Vector2 place)
    {
        SceneObject? best = null;
        ulong foremost = 0;
        colliders.Clear();
        Physics.OverlapPoint(place, colliders, mask: ~0);
        foreach (Collider collider in colliders)
        {
            SceneObject thing = collider.Object;
            ulong order = thing.FindBelow<Graphic>()?.SortKey ?? 0;
            if (thing.Find<IPointerListener>() == null || best != null && order < foremost)
                continue;

            (best, foremost) = (thing, order);
        }

        return best;
    }

    private Widget? FindWidgetInWorld(Vector2 place)
    {
        IReadOnlyList<Graphic> graphics = host.Renderer.Graphics;
        for (int i = graphics.Count - 1; i >= 0; i--)
        {
            if (graphics[i] is WidgetGraphic { IsEnabled: true } shown
                && Matrix3x2.Invert(shown.ToWorld, out Matrix3x2 toWidget)
                && shown.Content.FindTouched(Vector2.Transform(place, toWidget)) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Sends keyboard input to a text input, or back to the game.</summary>
    internal void TypeInto(TextInput? field)
    {
        if (Typing == field)
            return;

        TextInput? old = Typing;
        Typing = field;
        // The key that ended the input must not have another effect in this frame.
        host.Input.IsTyping = true;
        old?.EndTyping();
        host.Input.Compose("", 0);
    }

    private void ReadInput()
    {
        IReadOnlyList<InputEvent> events = host.Input.Events;
        for (int i = 0; i < events.Count; i++)
        {
            InputEvent one = events[i];
            FollowMouse(one);
            UsesKeys = one.Kind == InputKind.KeyDown || (UsesKeys && one.Kind != InputKind.PointerDown);
            switch (one.Kind)
            {
                case InputKind.PointerDown:
                    Begin(one);
                    break;
                case InputKind.PointerMove:
                    pointerAt = FromWindow(one.At);
                    Find(one.Code)?.Move(pointerAt);
                    break;
                case InputKind.PointerUp:
                    End(one.Code, FromWindow(one.At));
                    break;
                case InputKind.Scroll:
                    Scroll(one.At.Y);
                    break;
                case InputKind.Text or InputKind.KeyDown or InputKind.KeyRepeat when Typing != null:
                    Typing.Type(one);
                    break;
                case InputKind.KeyDown or InputKind.KeyRepeat:
                    PressKey(one);
                    break;
                case InputKind.Cancel:
                    Cancel(one.Code);
                    break;
            }
        }
    }

    private void Begin(InputEvent one)
    {
        Vector2 at = FromWindow(one.At);
        End(one.Code, at);
        pointerAt = at;

        SceneObject? touched = FindTouched(at) ?? FindTouchedInWorld(at);
        if (touched != Typing)
            TypeInto(null);
        Focus(null);
        Entered = null;

        Press press = new(one.Code, at, touched) { Modifiers = one.Modifiers };
        presses.Add(press);
        press.Begin();
    }

    private void End(int finger, Vector2 at)
    {
        if (Find(finger) is not { } press)
            return;

        if (press.At != at)
            press.Move(at);
        presses.Remove(press);
        press.End();
    }

    private void Cancel(int finger)
    {
        for (int i = presses.Count - 1; i >= 0; i--)
        {
            Press press = presses[i];
            if (finger != press.Finger && finger != InputEvent.EVERYTHING)
                continue;

            presses.RemoveAt(i);
            press.Cancel();
        }
    }

    private Press? Find(int finger)
    {
        for (int i = 0; i < presses.Count; i++)
        {
            if (presses[i].Finger == finger)
                return presses[i];
        }

        return null;
    }

    private void Scroll(float steps)
    {
        for (SceneObject? at = FindTouched(pointerAt); at != null; at = at.Parent)
        {
            if (at.Find<IWheelListener>() is not { } listener)
                continue;

            listener.OnWheel(steps);
            return;
        }
    }
}
