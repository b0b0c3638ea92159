namespace Game.Battle;

/// <summary>What shots take notice of.</summary>
internal static class Touch
{
    /// <summary>Somebody who can be hit, or a wall. They fly through zones, which notice them.</summary>
    public static bool Counts(Collider other, out ITarget? target)
    {
        target = other.Object.FindAbove<ITarget>();
        return target != null || !other.IsTrigger;
    }
}
