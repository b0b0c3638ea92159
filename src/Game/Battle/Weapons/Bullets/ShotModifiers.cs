using Game.Data;

namespace Game.Battle;

/// <summary>The values of a bullet that <c>PreFire</c> listeners may modify. Skill objects send their speed only.</summary>
/// <param name="Speed">Units per second.</param>
/// <param name="Piercing">The number of targets that it flies through.</param>
/// <param name="Bounce">The number of walls that it bounces off.</param>
/// <param name="Tracking">The homing rate.</param>
/// <param name="Ricochet">The number of times that it flies on to another target.</param>
public readonly record struct ShotModifiers(
    ModifierSource Speed,
    ModifierSource? Piercing = null,
    ModifierSource? Bounce = null,
    ModifierSource? Tracking = null,
    ModifierSource? Ricochet = null);
