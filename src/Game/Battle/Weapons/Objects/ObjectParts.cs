using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Rotates a skill object.</summary>
public interface IRotate
{
    /// <summary>Degrees per second.</summary>
    Stat? Speed { get; set; }

    void PauseRotate();

    void ResumeRotate();

    void Play();
}

/// <summary>A part of a skill object that runs in each fixed step while the object plays.</summary>
public interface IUpdate
{
    void OnInit();

    void OnUpdate();
}

/// <summary>A part of a skill object that reacts to each of the object's hits.</summary>
public interface IHitTriggerAction
{
    void Action(Collider collider);
}

/// <summary>A part of a skill object that reacts when the object ends with its last hit.</summary>
public interface IBeforeDestroyObject
{
    void Action(Collider collision);
}

public sealed class NullRotate : IRotate
{
    public Stat? Speed { get; set; }

    public void PauseRotate()
    {
    }

    public void ResumeRotate()
    {
    }

    public void Play()
    {
    }
}

/// <summary>Stores a speed and moves nothing.</summary>
public sealed class NullMoveBullet : IMove
{
    public Stat? Speed { get; set; } = new();

    public bool IsActive { get; set; }

    public Vector2 GetDirection() => Vector2.Zero;

    public void Move()
    {
    }

    public void SetMove(Vector2 move)
    {
    }

    public void Move(Stat speed, Vector2 direction)
    {
    }

    public void TrackTarget(float levelTracking, SceneObject? target)
    {
    }

    public void SetDirection(Vector2 direction)
    {
    }

    public void SetPosition(Vector2 position)
    {
    }

    public void Stop()
    {
    }

    public void OnUpdate()
    {
    }
}
