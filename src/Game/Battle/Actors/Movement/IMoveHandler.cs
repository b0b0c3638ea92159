using System.Numerics;

namespace Game.Battle;

/// <summary>Turns orders such as run, jump or be pushed into the velocity of an actor's body.</summary>
public interface IMoveHandler
{
    Character? Character { get; }

    float JumpForce { get; }

    /// <summary>True while <see cref="ActorLocks.Movement"/> is held.</summary>
    bool Locked { get; }

    float MoveSpeed { get; }

    float SpeedMultiply { get; set; }

    void AddAddOn(MoveAddOn addOn);

    void AddForce(Vector2 force);

    void ClearBoostVelocity();

    /// <summary>Drops through the platform below.</summary>
    void Descend();

    void Jump();

    /// <summary>A leap in a direction.</summary>
    void Jump(Vector2 direction, float power);

    void Move(Vector2 moveDirection, float ratio = 1);

    void MoveToPosition(Vector2 position, float followSpeed);

    void ReleaseJump();

    void SetUp(Character character);

    void Stop();
}
