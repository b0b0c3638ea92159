using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>What moves a bullet or an object of a skill.</summary>
public interface IMove
{
    Stat? Speed { get; set; }

    bool IsActive { get; set; }

    /// <summary>Sets out with the present speed and direction.</summary>
    void Move();

    /// <summary>Sets the direction only.</summary>
    void SetMove(Vector2 move);

    void Move(Stat speed, Vector2 direction);

    /// <summary>Turns after a target; a rate of 0 or no target lets it fly on.</summary>
    void TrackTarget(float levelTracking, SceneObject? target);

    Vector2 GetDirection();

    /// <summary>For what bounces, ricochets or is thrown back.</summary>
    void SetDirection(Vector2 direction);

    void SetPosition(Vector2 position);

    void Stop();

    /// <summary>One step. Movers make it themselves unless their owner drives them.</summary>
    void OnUpdate();
}
