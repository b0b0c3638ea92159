using System.Numerics;

namespace Engine;

/// <summary>Static access to keys and pointers. Inside a fixed step it reports the changes since the previous step.</summary>
public static class Input
{
    public static IReadOnlyList<Pointer> Pointers => State.Pointers;

    public static Vector2 Scroll => State.Scroll;

    private static InputState State => Host.Current.Input;

    public static bool IsHeld(Key key) => State.IsHeld(key);

    public static bool WasPressed(Key key) => State.WasPressed(key);

    public static bool WasReleased(Key key) => State.WasReleased(key);
}
