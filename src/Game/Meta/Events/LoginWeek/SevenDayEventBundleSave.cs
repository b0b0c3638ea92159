namespace Game.Meta;

/// <summary>The bundles that were bought of one pack.</summary>
public sealed class SevenDayEventBundleSave
{
    public List<int> ProductBought { get; set; } = [];
}
