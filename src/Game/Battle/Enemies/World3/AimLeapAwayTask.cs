using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Sends a leap to the floor of a boss room, in the half where the target is not.</summary>
/// <param name="distance">From the middle of the room.</param>
public sealed class AimLeapAwayTask(ActorJumpToTargetTask leap, ValueConfigSearch distance) : InstantSkillTask
{
    protected override void Apply() => leap.SetPos(new Vector2(GetPosTarget().X > 0 ? -distance.For(Caster) : distance.For(Caster), 0));
}
