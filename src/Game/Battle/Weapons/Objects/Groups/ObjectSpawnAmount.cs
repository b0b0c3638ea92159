using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A skill object that owns a group of pooled items. It takes them along when it ends, and ends a second after the last of them.</summary>
public abstract class ObjectSpawnAmount<T> : CharacterObjectBase where T : Component
{
    private const float EmptySeconds = 1;

    private readonly CopyList<T> items = new();
    private float emptyFor;
    private bool isPlayed;

    /// <summary>The address of the template that the items are copies of.</summary>
    public required string ItemPrefabs { get; set; }

    /// <summary>The items that have not ended yet.</summary>
    public IReadOnlyList<T> Items => items.Living;

    /// <summary>Makes a new group. The items of an earlier one are forgotten and end on their own.</summary>
    /// <param name="callback">Configures each item.</param>
    public abstract IReadOnlyList<T> SpawnItem(int amount, float size, Action<T>? callback);

    /// <summary>Returns all items to their pool.</summary>
    public virtual void Clear() => items.ReturnAll();

    public override void Play()
    {
        base.Play();
        (isPlayed, emptyFor) = (true, 0);
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        emptyFor = isPlayed && Items.Count == 0 ? emptyFor + step : 0;
        if (emptyFor >= EmptySeconds)
            Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    /// <summary>Starts a new group of active items, turned evenly around the full circle.</summary>
    /// <param name="parent">Null leaves the items loose in the world.</param>
    protected T[] TakeItems(int amount, float size, float firstAngle, SceneObject? parent)
    {
        Object.SetActive(true);
        items.Forget();
        T[] taken = new T[Math.Max(amount, 0)];
        for (int i = 0; i < taken.Length; i++)
        {
            SceneObject item = GameObjectSpawner.Get(ItemPrefabs, EPool.Projectile);
            if (parent != null)
                item.SetParent(parent);
            item.LocalRotation = firstAngle + i * 360f / amount;
            item.LocalScale = new Vector2(size);
            item.SetActive(true);
            items.Add(taken[i] = item.Get<T>());
        }

        return taken;
    }
}
