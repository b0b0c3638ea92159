namespace Game.Battle;

/// <summary>Runs the behaviours of an actor.</summary>
public sealed class ActorBehaviourHandler : Component
{
    private readonly List<CharacterBehaviour> behaviourInstances;

    public ActorBehaviourHandler(params ReadOnlySpan<CharacterBehaviour> behaviours)
    {
        behaviourInstances = [.. behaviours];
    }

    public ActorBase? Actor { get; private set; }

    public void SetUp(ActorBase actor)
    {
        Destroy();
        Actor = actor;
        foreach (CharacterBehaviour behaviour in behaviourInstances)
            behaviour.SetUp(actor);
        actor.OnActorDie += OnActorDie;
        actor.OnGetHit += OnGetHit;
    }

    public void StartBehaviours()
    {
        if (Actor is { } actor)
            foreach (CharacterBehaviour behaviour in behaviourInstances)
                behaviour.OnActive(actor);
    }

    public void StopBehaviours()
    {
        if (Actor is { } actor)
            foreach (CharacterBehaviour behaviour in behaviourInstances)
                behaviour.OnDeactivate(actor);
    }

    /// <summary>Ends all behaviours and drops the reference to the actor.</summary>
    public void Destroy()
    {
        if (Actor is not { } actor)
            return;

        foreach (CharacterBehaviour behaviour in behaviourInstances)
            behaviour.OnDestroy(actor);
        actor.OnActorDie -= OnActorDie;
        actor.OnGetHit -= OnGetHit;
        Actor = null;
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Actor is { } actor)
            for (int i = 0; i < behaviourInstances.Count; i++)
                behaviourInstances[i].OnUpdate(actor);
    }

    private void OnGetHit(DamageSource hit, IDamageDealer? dealer)
    {
        for (int i = 0; i < behaviourInstances.Count; i++)
            behaviourInstances[i].OnGetHit(Actor!);
    }

    private void OnActorDie()
    {
        foreach (CharacterBehaviour behaviour in behaviourInstances)
        {
            behaviour.OnDead(Actor!);
            behaviour.OnDeactivate(Actor!);
        }
    }
}
