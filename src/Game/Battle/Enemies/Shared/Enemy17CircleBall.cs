namespace Game.Battle;

/// <summary>Thornfist and others: a wheel of bullets that hang on it while it travels and spins.</summary>
public sealed class Enemy17CircleBall : ObjectSpawnAmountCircle<CharacterObjectBase>
{
    public override IReadOnlyList<CharacterObjectBase> SpawnItem(int amount, float size, Action<CharacterObjectBase>? callback)
    {
        foreach (CharacterObjectBase item in TakeItems(amount, size, firstAngle: 0, Object))
            callback?.Invoke(item);
        return Items;
    }
}
