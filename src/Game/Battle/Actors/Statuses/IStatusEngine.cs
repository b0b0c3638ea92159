namespace Game.Battle;

/// <summary>The timed conditions of one actor. A class T means statuses of exactly that class.</summary>
public interface IStatusEngine
{
    bool Locked { get; set; }

    void Initialize(ActorBase character);

    /// <summary>In each fixed step: durations run down, poison bites.</summary>
    void Tick(float dt);

    /// <summary>After each frame: what has expired goes.</summary>
    void LateTick(float dt);

    bool HasStatus<T>() where T : BaseStatus;

    void ClearStatus<T>() where T : BaseStatus;

    /// <summary>Ends the statuses that this card, gun or step has applied.</summary>
    void ClearStatusesOf(object sourceCast);

    void ClearAllStatuses();

    /// <summary>
    /// Nothing if the actor is dead or immune, or if the same cause of the same source is at work already. The caller sets
    /// the duration, and whatever else that kind of status has.
    /// </summary>
    /// <param name="source">Who applies it.</param>
    /// <param name="status">Its kind.</param>
    /// <param name="sourceCast">What applies it: a card, a gun, a step of a skill.</param>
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
