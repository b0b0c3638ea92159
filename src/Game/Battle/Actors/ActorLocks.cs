using System.Numerics;

namespace Game.Battle;

/// <summary>
/// What statuses, skill steps and passives can take from an actor for a while. Each lock lasts until its last holder lets
/// go: <c>using (actor.Locks.Movement.Hold()) await Wait(1);</c>
/// </summary>
public sealed class ActorLocks
{
    private readonly ActorBase actor;
    private BodyKind unlockedBodyKind;

    public ActorLocks(ActorBase actor)
    {
        this.actor = actor;
        Body = new SharedLock(OnBodyLocked);
        Controls = new SharedLock(OnControlsLocked);
    }

    /// <summary>The actor neither walks nor can be pushed.</summary>
    public SharedLock Movement { get; } = new();

    /// <summary>No weapon fires, not even for a skill.</summary>
    public SharedLock Gun { get; } = new();

    /// <summary>The body is kinematic and stands still. Afterwards it is of its earlier kind again.</summary>
    public SharedLock Body { get; }

    /// <summary>The player's pad and buttons are ignored. Has no effect on other actors than the hero.</summary>
    public SharedLock Controls { get; }

    /// <summary>The actor skips its fixed step: states, cooldowns, input, passives, statuses and buffs.</summary>
    public SharedLock Activity { get; } = new();

    /// <summary>While held, target searches skip the actor.</summary>
    public SharedLock Targeting { get; } = new();

    /// <summary>Hits on the actor fail.</summary>
    public SharedLock Damage { get; } = new();

    /// <summary>Changes the kind of the body for good; a locked body takes it when the lock ends.</summary>
    public void SetBodyKind(BodyKind kind)
    {
        if (Body.IsHeld)
            unlockedBodyKind = kind;
        else
            actor.GetBody().Kind = kind;
    }

    private void OnBodyLocked(bool isLocked)
    {
        Body body = actor.GetBody();
        if (isLocked)
            unlockedBodyKind = body.Kind;

        body.Kind = isLocked ? BodyKind.Kinematic : unlockedBodyKind;
        body.Velocity = Vector2.Zero;
    }

    private void OnControlsLocked(bool isLocked)
    {
        if (actor is PlayerController)
            Messenger.Broadcast(isLocked ? EventKey.DisableControl : EventKey.EnableControl);
    }
}
