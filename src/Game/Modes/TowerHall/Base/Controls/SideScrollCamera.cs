using System.Numerics;

namespace Game.Modes;

/// <summary>Scrolls while the pointer carries something at an edge of the window.</summary>
public sealed class SideScrollCamera : ICameraMovement
{
    /// <summary>In units a second.</summary>
    private const float Speed = 9;

    /// <summary>As a share of the window's height, so that a mouse finds the edge without leaving the window.</summary>
    private const float EdgeShare = 0.06f;

    public ECameraMove Type => ECameraMove.Scroll;

    public Vector2 Move(Vector2 position, Bounds limits, float delta)
    {
        if (InteractiveMgr.Primary is { At: var at })
            position += new Vector2(Direction(at.X, Screen.Size.X), -Direction(at.Y, Screen.Size.Y)) * Speed * delta;
        return Vector2.Clamp(position, limits.Min, limits.Max);
    }

    public void Stop()
    {
    }

    private static int Direction(float pixel, float size)
    {
        float edge = Screen.Size.Y * EdgeShare;
        return pixel < edge ? -1 : pixel > size - edge ? 1 : 0;
    }
}
