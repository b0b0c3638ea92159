using Game.Core;

namespace Game.Battle;

/// <summary>Gives every actor that spawns a bar, and removes it when the actor dies or is destroyed.</summary>
public sealed class HealthBarHandler : MonoSingleton<HealthBarHandler>
{
    private readonly Dictionary<ActorBase, HealthBarBase> bars = [];

    public HealthBarBase? Get(ActorBase actor) => bars.GetValueOrDefault(actor);

    protected override void OnEnabled()
    {
        Listen(EventKey.ActorSpawn, Add);
        ActorBase.OnDie += Remove;
        Undo(() => ActorBase.OnDie -= Remove);
    }

    /// <summary>A hidden actor keeps its bar; one that is destroyed without dying sends no event.</summary>
    protected override void OnUpdate(float delta)
    {
        foreach (ActorBase actor in bars.Keys)
        {
            if (!actor.IsAlive)
                Remove(actor, null);
        }
    }

    private void Add(ActorBase actor, bool isShown, int group)
    {
        if (!actor.IsUseHealBar || HealthBars.Create(actor) is not { } bar)
            return;

        Remove(actor, null);
        bars[actor] = bar;
        bar.SetUp(actor);
        bar.SetActive(isShown);
        Object.Add(bar.Object);
        Messenger.Broadcast(EventKey.OnHealthBarSpawn, bar, actor);
    }

    private void Remove(ActorBase actor, ActorBase? attacker)
    {
        if (bars.Remove(actor, out HealthBarBase? bar))
            bar.Hide();
    }
}
