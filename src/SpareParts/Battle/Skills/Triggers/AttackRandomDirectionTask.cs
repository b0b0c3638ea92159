using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Fires the caster's weapon once at the target, off by a random angle.</summary>
public sealed class AttackRandomDirectionTask : InstantSkillTask
{
    /// <summary>The full width of the spread, in degrees.</summary>
    public required ValueConfigSearch AngleRange { get; init; }

    protected override void Apply()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        float half = AngleRange.For(Caster) / 2;
        Vector2 aim = (target.GetMidPos() - Weapons.GetCurrentAttackPoint().Position).Unit();
        Attacker.Trigger(aim.Rotated(Dice.Range(-half, half)), target);
    }
}
