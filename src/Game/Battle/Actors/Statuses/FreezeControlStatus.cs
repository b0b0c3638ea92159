namespace Game.Battle;

/// <summary>Takes the control from its target until the first weapon hit.</summary>
public sealed class FreezeControlStatus : BaseStatus
{
    private readonly List<IDisposable> holds = [];

    public override void Init(ActorBase source, ActorBase target)
    {
        base.Init(source, target);
        if (holds.Count > 0)
            return;

        Listen(EventKey.AttackEventByWeapon, OnHit);
        ActorLocks locks = target.Locks;
        holds.AddRange(locks.Movement.Hold(), locks.Gun.Hold(), locks.Body.Hold(), locks.Controls.Hold());
        Messenger.Broadcast(EventKey.FreezeTime, true);
    }

    protected override void Release()
    {
        if (holds.Count == 0)
            return;

        holds.ForEach(static hold => hold.Dispose());
        holds.Clear();

        // The overlay stays while another freeze lasts.
        if (Target?.Locks.Controls.IsHeld != true)
            Messenger.Broadcast(EventKey.FreezeTime, false);
    }

    /// <summary>The pool may take the status back without asking its target.</summary>
    protected override void OnDisabled() => Release();

    private void OnHit(ActorBase? attacker, ActorBase defender)
    {
        if (defender == Target)
            Release();
    }
}
