using Game.Data;

namespace Game.Meta;

public sealed class BundleLimitedSaves() : BaseDatasave("BundleLimited")
{
    /// <summary>Holds only the bundles that were bought.</summary>
    public Dictionary<int, BundleLimitedSave> Saves { get; set; } = [];

    public void Bought(int id)
    {
        if (Saves.TryAdd(id, new BundleLimitedSave { Id = id, Bought = true }))
            Save();
    }
}
