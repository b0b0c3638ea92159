namespace Game.UI;

/// <summary>Used for features that are always available.</summary>
public sealed class NullActivate : IHasActivate
{
    public bool HasActive() => true;
}
