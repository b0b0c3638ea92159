namespace Engine;

/// <summary>
/// The lifetime of an owner's flows. An owner gets a new lifetime each time it is enabled, so earlier flows never resume in a later
/// one.
/// </summary>
internal sealed class Life(Owner? owner)
{
    /// <summary>Shared by all owners that ended without ever waiting.</summary>
    public static readonly Life Over = new(null) { IsOver = true };

    public Owner? Owner => owner;

    public bool IsOver;
    public bool IsPaused;
    public int Waits;
}
