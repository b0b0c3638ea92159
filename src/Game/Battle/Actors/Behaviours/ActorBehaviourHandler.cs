namespace Game.Battle;

/// <summary>Runs the behaviours of an actor.</summary>
public sealed class ActorBehaviourHandler : Component
{
    private readonly List<CharacterBehaviour> behaviours;

    public ActorBehaviourHandler(params ReadOnlySpan<CharacterBehaviour> behaviours)
    {
        this.behaviours = [.. behaviours];
    }

    public ActorBase? Actor { get; private set; }

    public void SetUp(ActorBase actor)
    {
        Destroy();
        Actor = actor;
        foreach (CharacterBehaviour behaviour in behaviours)
            behaviour.SetUp(actor);
        actor.OnActorDie += OnActorDie;
        actor.OnGetHit += OnGetHit;
    }

    public void StartBehaviours()
    {
        if (Actor is { } actor)
            foreach (CharacterBehaviour behaviour in behaviours)
                behaviour.OnActive(actor);
    }

    public void StopBehaviours()
    {
        if (Actor is { } actor)
            foreach (CharacterBehaviour behaviour in behaviours)
                behaviour.OnDeactivate(actor);
    }

    /// <summary>Ends all behaviours and drops the reference to the actor.</summary>
    public void Destroy()
    {
        if (Actor is not { } actor)
            return;

        foreach (CharacterBehaviour behaviour in behaviours)
            behaviour.OnDestroy(actor);
        actor.OnActorDie -= OnActorDie;
        actor.OnGetHit -= OnGetHit;
        Actor = null;
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Actor is { } actor)
            for (int i = 0; i < behaviours.Count; i++)
                behaviours[i].OnUpdate(actor);
    }

    private void OnGetHit(DamageSource hit, IDamageDealer? dealer)
    {
        for (int i = 0; i < behaviours.Count; i++)
            behaviours[i].OnGetHit(Actor!);
    }

    private void OnActorDie()
    {
        foreach (CharacterBehaviour behaviour in behaviours)
        {
            behaviour.OnDead(Actor!);
            behaviour.OnDeactivate(Actor!);
        }
    }
}
