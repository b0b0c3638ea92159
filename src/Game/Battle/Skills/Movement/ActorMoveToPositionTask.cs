using System.Numerics;

namespace Game.Battle;

/// <summary>Walks or flies to a place in the world. The caster is not stopped there.</summary>
public sealed class ActorMoveToPositionTask(Vector2 destination) : SkillTask
{
    private const float ArrivalDistance = 1.5f;

    protected override async Task Act()
    {
        while (destination - Caster.GetPosition() is var way && way.Length() > ArrivalDistance)
        {
            Mover.Move(way.Unit());
            await NextStep();
        }
    }
}
