namespace Game.Battle;

/// <summary>
/// Owns what skills leave with an actor beyond a step or a cast: bursts, delayed effects and locks that a later step opens.
/// All of it ends when the actor dies or is switched off. It waits on game time.
/// </summary>
public sealed class CasterWork(ActorBase actor) : Owner
{
    private readonly Dictionary<SharedLock, IDisposable> holds = [];

    public override TimeKind Time => TimeKind.Game;

    protected override string LogName => $"{actor.Object.Name}, skills";

    /// <summary>Takes or gives up the one hold that the actor's skills have on a lock.</summary>
    public void SetLock(SharedLock sharedLock, bool isHeld)
    {
        if (isHeld && !holds.ContainsKey(sharedLock))
            holds[sharedLock] = sharedLock.Hold();
        else if (!isHeld && holds.Remove(sharedLock, out IDisposable? hold))
            hold.Dispose();
    }

    /// <summary>Returns a played object to its pool when the actor leaves play, unless it has ended by itself before.</summary>
    public Ref<T> Own<T>(T copy) where T : Component
    {
        Ref<T> owned = copy.Ref();
        Run(Keep());
        return owned;

        async Task Keep()
        {
            try
            {
                await Until(() => owned.Value == null);
            }
            finally
            {
                owned.Value?.Object.SetActive(false);
            }
        }
    }

    internal void Stop()
    {
        EndFlows();
        RenewFlows();
        foreach (IDisposable hold in holds.Values)
            hold.Dispose();
        holds.Clear();
    }
}
