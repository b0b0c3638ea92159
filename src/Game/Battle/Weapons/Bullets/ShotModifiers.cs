using Game.Data;

namespace Game.Battle;

/// <summary>What <c>PreFire</c> listeners may change about a shot. The shot of a skill offers its speed only.</summary>
/// <param name="Speed">Units a second.</param>
/// <param name="Piercing">How many targets it flies through.</param>
/// <param name="Bounce">How many walls it bounces off.</param>
/// <param name="Tracking">How quickly it turns after its target.</param>
/// <param name="Ricochet">How often it jumps on to another target.</param>
public readonly record struct ShotModifiers(
    ModifierSource Speed,
    ModifierSource? Piercing = null,
    ModifierSource? Bounce = null,
    ModifierSource? Tracking = null,
    ModifierSource? Ricochet = null);
