using Game.Core;

namespace Game.Battle;

/// <summary>A thorn that an enemy's skill raises from the ground. It damages and pushes on behalf of that enemy.</summary>
public sealed class ThornAttackCollider : CollideAttackTrigger
{
    public new const string Address = "Room/Thorn";

    public static new SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components = [new ThornAttackCollider(), RoomObject.Zone(1.4f, 0.7f), RoomObject.Picture("room-objects/thorns")],
    };

    /// <summary>Shows the thorn at its current position.</summary>
    /// <param name="delay">Seconds between two hits on a target that stays inside.</param>
    public void SetUp(ActorBase caster, float pushForce, float delay) => Arm(caster, pushForce, delay);
}
