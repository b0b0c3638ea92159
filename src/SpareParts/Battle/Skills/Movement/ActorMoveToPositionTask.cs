using System.Numerics;

namespace Game.Battle;

/// <summary>Walks or flies to a place in the world. The caster is not stopped there.</summary>
public sealed class ActorMoveToPositionTask(Vector2 destination) : SkillTask
{
    private const float ArrivalDistance = 1.5f;

    protected override async Task Act()
    {
        while (destination - Caster.GetPosition() is var offset && offset.Length() > ArrivalDistance)
        {
            Mover.Move(offset.Unit());
            await NextStep();
        }
    }
}
