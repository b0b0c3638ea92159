namespace Engine;

/// <summary>
/// One span in which an owner's flows may go on. Who is enabled anew gets a new one, so that nothing of an earlier
/// life reaches into the next.
/// </summary>
internal sealed class Life
{
    /// <summary>Shared by all who ended without having waited for anything.</summary>
    public static readonly Life Over = new() { IsOver = true };

    public bool IsOver;
    public bool IsPaused;
    public int Waits;
}
