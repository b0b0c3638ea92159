using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Flies to a place in the world and faces the target there. A caster that is held up gives up after a while.</summary>
/// <param name="perch">"x;y" while the target is in the right half of the room; mirrored while it is in the left one.</param>
public sealed class SoarToPerchTask(ValueConfigSearch perch) : SkillTask
{
    private const float ArrivalDistance = 0.2f;
    private const float LongestSeconds = 3;

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        Vector2 destination = perch.PairFor(Caster) * new Vector2(GetPosTarget().X < 0 ? -1 : 1, 1);

        AtStepEnd(mover.Stop);
        for (float time = 0; time < LongestSeconds && Vector2.Distance(Caster.Position, destination) > ArrivalDistance; time += GameTime.Delta)
        {
            mover.Move(destination - Caster.Position);
            await NextStep();
        }

        mover.Stop();
        if (GetNearest() is { } target)
            Face(SideOf(target));
    }
}
