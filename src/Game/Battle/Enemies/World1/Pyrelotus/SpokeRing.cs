namespace Game.Battle;

/// <summary>Items that all start at the centre, point outwards at even angles and turn with the ring.</summary>
public abstract class SpokeRing<T> : ObjectSpawnAmountCircle<T> where T : Component
{
    public override IReadOnlyList<T> SpawnItem(int amount, float size, Action<T>? callback)
    {
        foreach (T item in TakeItems(amount, size, firstAngle: 0, Object))
            callback?.Invoke(item);

        return Items;
    }
}
