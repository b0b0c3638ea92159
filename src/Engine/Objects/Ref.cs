namespace Engine;

/// <summary>
/// A reference to keep for later. It is empty once its target was destroyed or, being a reusable copy, was returned,
/// even if the copy lives again as something else.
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
