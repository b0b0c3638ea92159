namespace Game.Meta;

/// <summary>A bundle that was bought.</summary>
public sealed class BundleLimitedSave
{
    public int Id { get; set; }

    public bool Bought { get; set; }
}
