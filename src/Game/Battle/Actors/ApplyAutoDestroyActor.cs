namespace Game.Battle;

/// <summary>Limits the life of the actor on its object.</summary>
public sealed class ApplyAutoDestroyActor : Component
{
    private const float Grace = 1;

    /// <summary>Seconds; the actor is removed one second after them.</summary>
    public float TimeDestroy { get; set; }

    protected override void OnEnabled() => Delay(TimeDestroy + Grace, () =>
    {
        ActorBase actor = Get<ActorBase>();
        if (actor.IsDead)
            return;

        Messenger.Broadcast(EventKey.AutoDestroyActor, actor);
        actor.DeadForce();
    });
}
