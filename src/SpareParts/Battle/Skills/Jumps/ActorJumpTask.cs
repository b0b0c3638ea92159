using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Turns away from a wall right ahead and jumps. It completes without waiting for the landing.</summary>
public sealed class ActorJumpTask : InstantSkillTask
{
    private const float WallProbe = 2;

    /// <summary>Direction and power of the launch; zero for the caster's ordinary jump.</summary>
    public Vector2 JumpForce { get; init; }

    protected override void Apply()
    {
        Vector2 direction = Mover.LastMove;
        bool isBlocked = Physics.Ray(Caster.GetMidPos(), direction.Unit() * WallProbe, Layers.Ground) != null;
        Caster.SetFacing(isBlocked ? -direction.X : direction.X);

        if (JumpForce == Vector2.Zero)
            Mover.Jump();
        else
            Mover.Jump(JumpForce.Unit(), JumpForce.Length());
    }
}
