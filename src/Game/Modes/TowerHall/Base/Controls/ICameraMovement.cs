using System.Numerics;

namespace Game.Modes;

public enum ECameraMove
{
    Drag = 0,
    Scroll = 1,
}

/// <summary>One way of moving the base's view.</summary>
public interface ICameraMovement
{
    ECameraMove Type { get; }

    /// <summary>Reads the input and returns the view's position for this frame, within the limits.</summary>
    /// <param name="limits">Where the middle of the view may lie.</param>
    Vector2 Move(Vector2 position, Bounds limits, float delta);

    /// <summary>Ends a drag or glide where it is.</summary>
    void Stop();
}
