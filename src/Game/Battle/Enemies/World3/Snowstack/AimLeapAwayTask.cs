using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Sends a leap to the floor of a boss room, away from the target and towards the middle.</summary>
/// <param name="distance">From the target; at most half the room's width.</param>
public sealed class AimLeapAwayTask(ActorJumpToTargetTask leap, ValueConfigSearch distance) : InstantSkillTask
{
    protected override void Apply()
    {
        float target = GetPosTarget().X;
        leap.SetPos(new Vector2(target - MathF.CopySign(distance.For(Caster), target), 0));
    }
}
