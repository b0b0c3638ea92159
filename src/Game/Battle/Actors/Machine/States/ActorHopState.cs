using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Hops after the target, or to and fro without one. The beat is the battle's, so all hoppers leave the ground together.</summary>
public sealed class ActorHopState : BaseState
{
    private const float WallDistance = 1.2f;

    /// <summary>With equal strides, all hoppers that chase one target would soon land on the same spot.</summary>
    private const float StrideSpread = 0.35f;

    private long lastBeat = long.MaxValue;

    /// <summary>Seconds from one hop to the next.</summary>
    public ValueConfigSearch Beat { get; init; } = new("[{0}]HopBeat");

    public ValueConfigSearch Height { get; init; } = new("[{0}]HopHeight");

    public override void Execute()
    {
        long beat = (long)(GameTime.Now / Beat.For(Character));
        bool isDue = beat > lastBeat;
        lastBeat = beat;
        if (Mover is not GroundMoveHandler { IsGrounded: true, Locked: false, MoveSpeed: not 0 } mover)
            return;

        if (!isDue)
        {
            mover.Stop(isUseAnimIdle: false);
            return;
        }

        mover.JumpHeight = Height.For(Character);
        mover.SpeedMultiply = Dice.Range(1 - StrideSpread, 1 + StrideSpread);
        mover.Move(ChooseWay());
        mover.Jump();
    }

    private Vector2 ChooseWay()
    {
        if (Character.FindClosestTarget() is { } target)
            return target.GetPosition().X > Character.Position.X ? Vector2.UnitX : -Vector2.UnitX;

        Vector2 direction = Steering.LastMoveOrRandom(Mover).Unit();
        return Physics.Ray(Character.GetMidPos(), direction * WallDistance, Layers.Ground) == null ? direction : -direction;
    }
}
