using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The warning line of shots that come from a fixed place in the room instead of from their caster.</summary>
internal static class LaneMark
{
    /// <summary>The line ends at the first wall or floor, and stays until the caller returns it.</summary>
    public static AimLine Show(Vector2 start, Vector2 direction)
    {
        const float longest = 30;
        AimLine line = SkillBullet.Place<AimLine>(AimLine.Address, start);
        line.SetUp(line.Object, direction, Physics.Ray(start, direction * longest, Layers.Ground)?.Distance ?? longest);
        return line;
    }
}
