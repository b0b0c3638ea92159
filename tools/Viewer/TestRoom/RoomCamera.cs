using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>Keeps the camera on its object, a little behind, and at rest while it walks on the floor.</summary>
internal sealed class RoomCamera : Component
{
    private const float Rest = 3.2f;

    protected override void OnEnabled() => Camera.Main.Teleport(Target);

    protected override void OnFixedUpdate(float step)
    {
        Camera camera = Camera.Main;
        camera.Position = Vector2.Lerp(camera.Position, Target, 1 - MathF.Exp(-step * 6));
    }

    private Vector2 Target => new(Position.X, MathF.Max(Rest, Position.Y * 0.6f + 1));
}
