using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Walks on the ground, jumps and leaps.</summary>
public class GroundMoveHandler : MoveHandler
{
    private const float JumpPause = 0.25f;
    private const float HighAfter = 1;
    private const float FastFall = -2;

    /// <summary>The share of a leap's speed that each fixed step takes away.</summary>
    private const float BoostLoss = 0.1f;

    private Vector2 boostVelocity;

    public string VFX_Jump { get; init; } = "VFX_SmokeJump";

    public string VFX_DoubleJump { get; init; } = "VFX_DoubleJump";

    public string VFX_OnLand { get; init; } = "VFX_SmokeJumpTouchGround";

    /// <summary>How high it jumps; a walker's own, no stat.</summary>
    public float JumpHeight { get; set; } = 3;

    /// <summary>Goes only to one side or stands; what points up or down does not lift a walker.</summary>
    public override void Move(Vector2 moveDirection, float ratio = 1)
    {
        if (Locked || MoveSpeed == 0 || Character is not { IsDead: false } character)
            return;

        Vector2 direction = new(MathF.Abs(moveDirection.X) > Epsilon ? MathF.Sign(moveDirection.X) : 0, 0);
        if (!IsMoving)
            character.AnimationHandler?.SetRun();
        FaceWay(direction);
        IsMoving = true;
        Remember(direction * MoveSpeed);
    }

    public override void Stop() => Stop(isUseAnimIdle: true);

    public override void Stop(bool isUseAnimIdle)
    {
        if (!IsMoving)
            return;

        IsMoving = false;
        LastMove = CurrentMove;
        CurrentMove = Vector2.Zero;
        Body.Velocity = new Vector2(0, Body.Velocity.Y);
        if (isUseAnimIdle && IsGrounded && Character is { IsDead: false } character)
            character.AnimationHandler?.SetIdle();
    }

    public override void Jump()
    {
        if (Character is not { IsDead: false, IsStun: false } character || (!IsGrounded && JumpIndex >= MaxJump))
            return;
        if (IsBodyLocked || Clock.Now - LastJump < JumpPause)
            return;

        Show(IsGrounded ? VFX_Jump : VFX_DoubleJump);
        RaiseStartFallJump();
        IsGrounded = false;
        LastJump = Clock.Now;
        character.AnimationHandler?.SetJump(JumpIndex);
        PlayOneOf(static sounds => sounds.JumpSFXs);
        Body.Velocity = new Vector2(Body.Velocity.X, 0);
        Body.AddImpulse(new Vector2(0, MathF.Sqrt(JumpHeight * -2 * Physics.Gravity.Y * Body.GravityFactor * Body.Mass)));
        JumpIndex++;
    }

    public override void Jump(Vector2 direction, float power)
    {
        LastJump = Clock.Now;
        boostVelocity = direction * power;
    }

    public override void AddForce(Vector2 force)
    {
        if (Locked || IsBodyLocked)
            return;

        LastJump = Clock.Now;
        Body.AddImpulse(force);
    }

    public override void ReleaseJump() => Body.Velocity *= new Vector2(1, 0.5f);

    public override void ClearBoostVelocity() => boostVelocity = Vector2.Zero;

    protected override void OnFixedUpdate(float step)
    {
        if (Locked || IsBodyLocked || Character is not { IsDead: false, IsKnockBack: false })
            return;

        bool wasGrounded = IsGrounded;
        IsGrounded = IsCarried;
        if (IsGrounded && !wasGrounded)
            Land();

        if (!IsGrounded)
            RaiseFlightEvents();

        Vector2 velocity = new Vector2(PossibleMove.X * SpeedMultiply, Body.Velocity.Y) + boostVelocity;
        velocity.X *= UnscaledTime ? 1 : GameTime.TIME_SCALE;
        Body.Velocity = velocity;
        boostVelocity *= 1 - BoostLoss;
    }

    private void Land()
    {
        JumpIndex = 0;
        PlayOneOf(static sounds => sounds.LandSFXs);
        if (!IsMoving)
            Body.Velocity = new Vector2(0, Body.Velocity.Y);

        Show(VFX_OnLand);
        RaiseLanded();
        Character?.AnimationHandler?.SetLand();
        RaiseFallGroundJump();
    }

    private void RaiseFlightEvents()
    {
        if (Clock.Now - LastJump > HighAfter)
            RaiseLoopJump();
        if (Body.Velocity.Y < 0)
            RaiseStartFallJump();
        if (Body.Velocity.Y < FastFall)
            RaiseFallLoopJump();
    }

    private void Show(string effect) => GameObjectSpawner.Get<EffectAbstract>(effect).Active(Position);
}

/// <summary>A leap without a direction goes straight up, as high as its power says.</summary>
public sealed class BossMoveHandler : GroundMoveHandler
{
    public override void Jump(Vector2 direction, float power)
    {
        if (direction != Vector2.Zero)
        {
            base.Jump(direction, power);
            return;
        }

        JumpHeight = power;
        Jump();
    }
}
