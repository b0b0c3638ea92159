namespace Bench.Shop;

/// <summary>Kills a <see cref="Shopper"/> at random moments of chests, boxes, purchases and claims.</summary>
internal sealed class ShopKillsGroup : BenchGroup
{
    public override string Name => "shop-kills";

    public override bool IsLong => true;

    public override void Run(Report report) => TwinKills<Shopper>.Run(report, longestLife: 1500);

    public override bool RunChild(string[] arguments) => TwinKills<Shopper>.RunChild(arguments);
}
