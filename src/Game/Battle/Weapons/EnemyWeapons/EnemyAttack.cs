using System.Numerics;

namespace Game.Battle;

/// <summary>The arguments of one trigger of an enemy's weapon.</summary>
/// <param name="TriggerPos">The shoot point.</param>
/// <param name="Target">The target that is aimed at.</param>
/// <param name="TrackingTarget">The target that homing projectiles follow.</param>
public sealed record EnemyAttack(SceneObject TriggerPos, SceneObject? Target, Vector2 Facing, ITarget? TrackingTarget);
