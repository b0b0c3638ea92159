namespace Engine;

/// <summary>
/// A reference that can be kept. It becomes null when its target is destroyed or, for a pooled copy, returned to
/// the pool, even if the copy is reused.
/// </summary>
public readonly struct Ref<T> where T : Behaviour
{
    private readonly T? target;
    private readonly int life;

    internal Ref(T target)
    {
        this.target = target;
        life = LifeOf(target);
    }

    public T? Value => target is { IsAlive: true } && LifeOf(target) == life ? target : null;

    private static int LifeOf(T target) => target.Holder.CopyAbove?.Life ?? 0;
}

public static class RefExtensions
{
    extension<T>(T target) where T : Behaviour
    {
        public Ref<T> Ref() => new(target);
    }
}
