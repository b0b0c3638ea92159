namespace Game.Battle;

/// <summary>A ring of bullets that hang on it, so that the ring moves and turns as one object.</summary>
public sealed class CirclePatternBulletSpawner : ObjectSpawnAmountCircle<BulletSimpleDamageObject>
{
    /// <summary>Degrees of the first bullet.</summary>
    public float StartAngle { get; set; }

    /// <summary>The bullets stay at the centre until the callback or <see cref="UpdateRadius"/> moves them outwards.</summary>
    public override IReadOnlyList<BulletSimpleDamageObject> SpawnItem(int amount, float size, Action<BulletSimpleDamageObject>? callback)
    {
        foreach (BulletSimpleDamageObject bullet in TakeItems(amount, size, StartAngle, Object))
            callback?.Invoke(bullet);
        return Items;
    }

    /// <summary>Places each bullet along its world direction within the ring, so a ring that is turned places them at twice its angle.</summary>
    public void UpdateRadius(float radius)
    {
        IReadOnlyList<BulletSimpleDamageObject> bullets = Items;
        for (int i = 0; i < bullets.Count; i++)
            bullets[i].Object.LocalPosition = bullets[i].Forward * radius;
    }

    public override void Play()
    {
        base.Play();
        IReadOnlyList<BulletSimpleDamageObject> bullets = Items;
        for (int i = 0; i < bullets.Count; i++)
            bullets[i].Play();
    }
}
