namespace Game.UI;

/// <summary>For features that are always on offer.</summary>
public sealed class NullActivate : IHasActivate
{
    public bool HasActive() => true;
}
