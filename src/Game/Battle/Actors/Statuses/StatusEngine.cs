/*
 * Holds the running statuses of one actor in a list. AddStatus fetches a pooled copy, lists it and
 * starts it; Tick then runs durations and effects, and LateTick removes what has expired. Each
 * removal goes through Remove, which also stops the status. Initialize must come first, since
 * without an actor AddStatus returns null.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Carries the statuses of one actor: one for each kind, source and cause.</summary>
public sealed class StatusEngine : Component, IStatusEngine
{
    private readonly List<BaseStatus> listStatuses = [];
    private ActorBase? character;

    public bool Locked { get; set; }

    public void Initialize(ActorBase character) => this.character = character;

    public BaseStatus? AddStatus(ActorBase source, EStatus status, object sourceCast)
    {
        if (character is not { IsDead: false } target || target.Tagger.HasTag(ETag.Immune) || IsAtWork(source, status, sourceCast))
            return null;

        // Only the actor ends its statuses. A pool that is cleared meanwhile would give the same copy to another actor.
        BaseStatus added = GameObjectSpawner.Get<BaseStatus>(status.GetAssetAddress(), EPool.Permanent);
        added.SourceCast = sourceCast;
        added.Object.SetActive(true);
        listStatuses.Add(added);
        added.Init(source, target);
        return added;
    }

    public bool HasStatus<T>() where T : BaseStatus
    {
        for (int i = 0; i < listStatuses.Count; i++)
            if (listStatuses[i].GetType() == typeof(T))
                return true;
        return false;
    }

    public void ClearStatus<T>() where T : BaseStatus => Remove(static status => status.GetType() == typeof(T));

    /// <summary>
    /// Compares references, so the caller must pass the same object that it gave to AddStatus.
    /// </summary>
    public void ClearStatusesOf(object sourceCast) => Remove(status => status.SourceCast == sourceCast);

    public void ClearAllStatuses() => Remove(static _ => true);

    /// <summary>Damage can end statuses during the loop; ended ones are skipped.</summary>
    public void Tick(float dt)
    {
        // If the tick at index 4 of 5 clears the list, indexes 3 to 0 fail the check instead of
        // throwing.
        for (int i = listStatuses.Count - 1; i >= 0; i--)
            if (i < listStatuses.Count)
                listStatuses[i].Ticks(dt);
    }

    public void LateTick(float dt) => Remove(static status => status.IsExpired);

    protected override void OnDisabled() => ClearAllStatuses();

    private bool IsAtWork(ActorBase source, EStatus status, object sourceCast)
    {
        // The same kind from another source or cause does not match, so it runs beside the first
        // as its own entry.
        for (int i = 0; i < listStatuses.Count; i++)
            if (listStatuses[i].Status == status && listStatuses[i].Source == source && listStatuses[i].SourceCast == sourceCast)
                return true;
        return false;
    }

    private void Remove(Predicate<BaseStatus> isOver)
    {
        for (int i = listStatuses.Count - 1; i >= 0; i--)
        {
            if (i >= listStatuses.Count || !isOver(listStatuses[i]))
                continue;

            BaseStatus status = listStatuses[i];
            // Taken out before Stop, so that code which Stop triggers no longer finds it in the
            // list.
            listStatuses.RemoveAt(i);
            status.Stop();
        }
    }
}
