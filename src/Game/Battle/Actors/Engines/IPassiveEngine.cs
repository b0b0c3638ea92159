/*
 * Keeps the passives of one actor and runs them from being put on to being taken off. ApplyPassive
 * initializes and plays a passive, Ticks updates it in each step, and RemovePassive makes it
 * revert its changes. NullPassiveEngine drops what it is given, so a passive applied to it is
 * neither initialized nor played.
 */
namespace Game.Battle;

/// <summary>An effect that equipment, weapons and drones give for as long as they are worn.</summary>
public interface IPassive
{
    void Initialize(ActorBase actor);

    /// <summary>Called in each fixed step.</summary>
    void OnUpdate();

    void Play();

    /// <summary>Reverts everything that the passive has changed.</summary>
    void Remove();
}

public interface IPassiveEngine
{
    IReadOnlyList<IPassive> Passives { get; }

    void Initialize(ActorBase actor);

    void Ticks();

    void ApplyPassive(IPassive passive);

    void RemovePassives();

    void RemovePassive(IPassive passive);
}

public sealed class PassiveEngine : Component, IPassiveEngine
{
    private readonly List<IPassive> passives = [];
    private ActorBase? caster;

    public IReadOnlyList<IPassive> Passives => passives;

    public void Initialize(ActorBase actor) => caster = actor;

    public void Ticks()
    {
        // Counts by index because a passive may apply another one while it updates, which would
        // make a foreach over the list throw.
        for (int i = 0; i < passives.Count; i++)
            passives[i].OnUpdate();
    }

    public void ApplyPassive(IPassive passive)
    {
        passives.Add(passive);
        // Falls back on the actor of the same object if a passive comes before Initialize has set
        // the caster.
        passive.Initialize(caster ?? Get<ActorBase>());
        passive.Play();
    }

    public void RemovePassives()
    {
        // Goes on until the list is empty, so a passive that is added by another's removal goes
        // too.
        while (passives.Count > 0)
            RemovePassive(passives[^1]);
    }

    public void RemovePassive(IPassive passive)
    {
        passives.Remove(passive);
        passive.Remove();
    }
}

public sealed class NullPassiveEngine : IPassiveEngine
{
    public IReadOnlyList<IPassive> Passives => [];

    public void Initialize(ActorBase actor)
    {
    }

    public void Ticks()
    {
    }

    public void ApplyPassive(IPassive passive)
    {
    }

    public void RemovePassives()
    {
    }

    public void RemovePassive(IPassive passive)
    {
    }
}
