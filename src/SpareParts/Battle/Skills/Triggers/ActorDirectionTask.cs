using System.Numerics;

namespace Game.Battle;

/// <summary>Fires the caster's weapon once in a fixed direction, and turns the caster that way.</summary>
public sealed class ActorDirectionTask(Vector2 direction) : InstantSkillTask
{
    protected override void Apply()
    {
        Attacker.Trigger(direction, GetNearest());
        if (direction.X != 0)
            Caster.SetFacing(direction.X);
    }
}
