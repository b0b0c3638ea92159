using Game.Core;

namespace Game.Battle;

/// <summary>Gives every actor that enters a bar, and takes it away when it dies.</summary>
public sealed class HealthBarHandler : MonoSingleton<HealthBarHandler>
{
    private readonly Dictionary<ActorBase, HealthBar> bars = [];

    public HealthBar? Get(ActorBase actor) => bars.GetValueOrDefault(actor);

    protected override void OnEnabled()
    {
        Listen(EventKey.ActorSpawn, Add);
        ActorBase.OnDie += Remove;
        Undo(() => ActorBase.OnDie -= Remove);
    }

    private void Add(ActorBase actor, bool isShown, int group)
    {
        if (!isShown || !actor.IsUseHealBar)
            return;

        Remove(actor, null);
        HealthBar bar = actor is PlayerController ? new PlayerHealthBar(actor) : new EnemyHealthBar(actor);
        bars[actor] = bar;
        Object.Add(new SceneObject("HealthBar") { Components = [bar] });

        // Who leaves without dying takes his bar along.
        actor.Undo(() => Remove(actor, null));
    }

    private void Remove(ActorBase actor, ActorBase? attacker)
    {
        if (bars.Remove(actor, out HealthBar? bar))
            bar.Object.Destroy();
    }
}
