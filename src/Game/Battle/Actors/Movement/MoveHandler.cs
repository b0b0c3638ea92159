using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The common base of walkers, flyers and the hero: speed from the stats, facing and sounds.</summary>
public abstract class MoveHandler : Component, IMoveHandler
{
    protected const float Epsilon = 0.00001f;

    private readonly List<MoveAddOn> addOnInstances = [];
    private readonly List<(Stat Stat, Action<float> Listener)> followed = [];

    /// <summary>Raised in each step in the air, from shortly after the jump on.</summary>
    public event Action? OnLoopJump;

    public event Action? OnStartFallJump;
    public event Action? OnFallLoopJump;
    public event Action? OnFallGroundJump;
    public event Action<MoveHandler>? OnCharacterMoved;
    public event Action<MoveHandler>? OnCharacterStopped;
    public event Action<MoveHandler>? OnCharacterLanded;
    public event Action<MoveHandler>? OnCharacterJumpReleased;
    public event Action<MoveHandler>? OnCharacterDescend;

    public Character? Character { get; private set; }

    public bool Locked => Character is { Locks.Movement.IsHeld: true };

    public bool IsMoving { get; protected set; }

    public bool IsGrounded { get; protected set; }

    public bool IsClimbing { get; protected set; }

    /// <summary>Keeps its speed in slow motion.</summary>
    public bool UnscaledTime { get; init; }

    public bool IsFallingDown { get; set; }

    /// <summary>The jetpack has ignited since the last press of jump.</summary>
    public bool IsFallingFromLastJump { get; set; }

    public bool IsHoldingJump { get; protected set; }

    /// <summary>Jumps since the last landing.</summary>
    public int JumpIndex { get; protected set; }

    public int MaxJump { get; set; } = 1;

    /// <summary>When the last jump began, on the battle's clock.</summary>
    public double LastJump { get; protected set; } = double.NegativeInfinity;

    /// <summary>The desired velocity, and its last value other than zero.</summary>
    public Vector2 CurrentMove { get; protected set; }

    /// <inheritdoc cref="CurrentMove"/>
    public Vector2 LastMove { get; set; }

    /// <summary>The desired velocity of an actor that can move at all. Without speed, no order can change <see cref="CurrentMove"/>.</summary>
    protected Vector2 PossibleMove => MoveSpeed == 0 ? Vector2.Zero : CurrentMove;

    public float SpeedMultiply { get; set; } = 1;

    /// <summary>The usual drag of the body.</summary>
    public float Drag { get; init; } = 1;

    /// <summary>Additional drag, such as that of a wall.</summary>
    public float BonusDrag
    {
        get;
        set
        {
            field = value;
            Body.Drag = Drag + value;
        }
    }

    public float MoveSpeed { get; private set; }

    public float JumpForce { get; private set; }

    public IReadOnlyList<MoveAddOn> AddOns => addOnInstances;

    public Body Body => field ??= Get<Body>();

    /// <summary>A locked body passes through walls, so it must not be given a velocity.</summary>
    protected bool IsBodyLocked => Character is { Locks.Body.IsHeld: true };

    /// <summary>Whether the body stands on ground. Passing upwards through a platform is no landing.</summary>
    protected bool IsCarried => Body.IsGrounded && Body.Velocity.Y <= Epsilon;

    public virtual void SetUp(Character character)
    {
        Character = character;
        CurrentMove = LastMove = Vector2.Zero;
        BonusDrag = 0;
        ReadStats();
    }

    /// <summary>Reads speed and jump strength from the actor's stats and follows their changes. Needed again for new stats.</summary>
    public void ReadStats()
    {
        LeaveStats();
        FollowStats();
    }

    public void AddAddOn(MoveAddOn addOn)
    {
        addOnInstances.Add(addOn);
        addOn.Init(this);
    }

    public void RemoveAddOn(MoveAddOn addOn)
    {
        if (addOnInstances.Remove(addOn))
            addOn.Remove(this);
    }

    public abstract void Move(Vector2 moveDirection, float ratio = 1);

    /// <summary>
    /// Repeats the last order at full speed. A changed speed counts only from the next order on, so minds that steer now and then call
    /// this in between.
    /// </summary>
    public void GoOn()
    {
        if (CurrentMove != Vector2.Zero)
            Move(CurrentMove);
    }

    public abstract void Stop();

    /// <summary>Stops; with false, subclasses may leave out the idle animation.</summary>
    public virtual void Stop(bool isUseAnimIdle)
    {
        if (isUseAnimIdle)
            Stop();
    }

    public virtual void MoveToPosition(Vector2 position, float followSpeed)
    {
    }

    public virtual void AddForce(Vector2 force)
    {
    }

    public virtual void Jump()
    {
    }

    public virtual void Jump(Vector2 direction, float power)
    {
    }

    public virtual void ReleaseJump()
    {
    }

    public virtual void ResetJump()
    {
    }

    public virtual void ClearBoostVelocity()
    {
    }

    public virtual void Descend()
    {
    }

    protected virtual void FollowStats()
    {
        Follow(StatKey.SpeedMove, value => MoveSpeed = value);
        Follow(StatKey.JumpForce, value => JumpForce = value);
    }

    /// <summary>Calls the listener with the present value and after each change.</summary>
    protected void Follow(StatKey key, Action<float> listener)
    {
        if (Character?.Stats.GetStat(key) is not { } stat)
        {
            listener(0);
            return;
        }

        stat.AddListener(listener);
        followed.Add((stat, listener));
    }

    /// <summary>
    /// Faces the moving direction. A purely vertical one turns a moving actor round, and an actor at rest to the left.
    /// </summary>
    protected void FaceWay(Vector2 direction)
    {
        if (!IsMoving)
            Character?.SetFacing(direction.X > 0 ? 1 : -1);
        else if (direction.X * CurrentMove.X <= 0)
            Character?.SetFacing(direction.X != 0 ? direction.X : CurrentMove.X < 0 ? 1 : -1);
    }

    protected void Remember(Vector2 move)
    {
        CurrentMove = move;
        if (move != Vector2.Zero)
            LastMove = move;
    }

    protected void PlayOneOf(Func<CharacterSoundData, IReadOnlyList<string>> list)
    {
        if (Character is { SoundData: { } sounds } character)
            character.PlayOneOf(list(sounds));
    }

    protected void RaiseLoopJump() => Listeners.Call(OnLoopJump);

    protected void RaiseStartFallJump() => Listeners.Call(OnStartFallJump);

    protected void RaiseFallLoopJump() => Listeners.Call(OnFallLoopJump);

    protected void RaiseFallGroundJump() => Listeners.Call(OnFallGroundJump);

    protected void RaiseMoved() => Listeners.Call(OnCharacterMoved, this);

    protected void RaiseStopped() => Listeners.Call(OnCharacterStopped, this);

    protected void RaiseLanded() => Listeners.Call(OnCharacterLanded, this);

    protected void RaiseJumpReleased() => Listeners.Call(OnCharacterJumpReleased, this);

    protected void RaiseDescend() => Listeners.Call(OnCharacterDescend, this);

    protected override void OnDestroyed() => LeaveStats();

    private void LeaveStats()
    {
        foreach ((Stat stat, Action<float> listener) in followed)
            stat.RemoveListener(listener);
        followed.Clear();
    }
}
