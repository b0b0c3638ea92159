using System.Numerics;

namespace Game.Battle;

/// <summary>Contact damage for an actor that can also leap back from its target.</summary>
public sealed class AttackWhenCollideTurnBack : AttackWhenCollide
{
    private const float LeapPower = 10;
    private static readonly Vector2 Leap = new(1.2f, 0.15f);

    public static void TurnBack(ActorBase caster)
    {
        if (caster.FindClosestTarget() is { } target)
            caster.MoveHandler?.Jump(Leap with { X = target.GetPosition().X > caster.Position.X ? -Leap.X : Leap.X }, LeapPower);
    }
}
