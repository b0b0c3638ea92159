namespace Game.Battle;

/// <summary>The status effects of one actor. A class T means statuses of exactly that class.</summary>
public interface IStatusEngine
{
    bool Locked { get; set; }

    void Initialize(ActorBase character);

    /// <summary>Called in each fixed step: counts durations down and deals damage over time.</summary>
    void Tick(float dt);

    /// <summary>Called after each frame: removes expired statuses.</summary>
    void LateTick(float dt);

    bool HasStatus<T>() where T : BaseStatus;

    void ClearStatus<T>() where T : BaseStatus;

    /// <summary>Ends the statuses that this card, gun or skill step has applied.</summary>
    void ClearStatusesOf(object sourceCast);

    void ClearAllStatuses();

    /// <summary>
    /// Returns null if the actor is dead or immune, or already has this status from the same source and cause. The caller
    /// sets the duration and the other values of that kind of status.
    /// </summary>
    /// <param name="source">The actor that applies the status.</param>
    /// <param name="status">The kind of status.</param>
    /// <param name="sourceCast">The cause: a card, a gun or a skill step.</param>
    BaseStatus? AddStatus(ActorBase source, EStatus status, object sourceCast);
}

public sealed class NullStatusEngine : IStatusEngine
{
    public bool Locked { get; set; }

    public void Initialize(ActorBase character)
    {
    }

    public void Tick(float dt)
    {
    }

    public void LateTick(float dt)
    {
    }

    public bool HasStatus<T>() where T : BaseStatus => false;

    public void ClearStatus<T>() where T : BaseStatus
    {
    }

    public void ClearStatusesOf(object sourceCast) { }

    public void ClearAllStatuses()
    {
    }

    public BaseStatus? AddStatus(ActorBase source, EStatus status, object sourceCast) => null;
}
