using Game.Core;

namespace Game.Battle;

/// <summary>A thorn that an enemy's skill raises from the ground. It hurts and pushes in the name of that enemy, like its body.</summary>
public sealed class ThornAttackCollider : CollideAttackTrigger
{
    public new const string Address = "Room/Thorn";

    public static new SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components = [new ThornAttackCollider(), RoomObject.Zone(1.4f, 0.7f), RoomObject.Picture("room-objects/thorns")],
    };

    /// <summary>Shows the thorn where it stands.</summary>
    /// <param name="delay">Seconds between two hits on a target that stays inside.</param>
    public void SetUp(ActorBase caster, float pushForce, float delay) => Arm(caster, pushForce, delay);
}
