using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Sets the shared destination to a free point near the shared target, or near the actor.</summary>
public sealed class FindAvailableDestinationAction : InstantAction
{
    private const int Tries = 10;
    private const float HighestPoint = 11;

    public required Vector2 LegitZoneSize { get; init; }

    public int GroundMask { get; init; } = Layers.Ground;

    public bool FollowTarget { get; init; } = true;

    protected override void Act()
    {
        Vector2 centre = !FollowTarget ? Actor.Position : Target.Value is { IsAlive: true } target ? target.Position : Vector2.Zero;
        Destination.Value = Steering.FindFreePoint(centre, LegitZoneSize, GroundMask, Tries, static point => point.Y <= HighestPoint);
    }
}
