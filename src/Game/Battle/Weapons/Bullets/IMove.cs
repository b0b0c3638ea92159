using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves a bullet or a skill object.</summary>
public interface IMove
{
    Stat? Speed { get; set; }

    bool IsActive { get; set; }

    /// <summary>Starts with the current speed and direction.</summary>
    void Move();

    /// <summary>Sets the direction without starting.</summary>
    void SetMove(Vector2 move);

    void Move(Stat speed, Vector2 direction);

    /// <summary>Homes in on a target; a rate of 0 or a null target flies straight.</summary>
    void TrackTarget(float levelTracking, SceneObject? target);

    Vector2 GetDirection();

    /// <summary>Changes the direction in flight, for bounces and ricochets.</summary>
    void SetDirection(Vector2 direction);

    void SetPosition(Vector2 position);

    void Stop();

    /// <summary>Moves by one fixed step. Called by the mover itself, or by an owner that drives it.</summary>
    void OnUpdate();
}
