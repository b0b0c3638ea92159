/*
 * Holds three consumable products and makes them buyable in a host. Register adds a grant for each
 * package id first and only then hands the packages to the purchase manager, so that each product
 * has its grant by the time the manager knows it.
 */
using Engine;
using Game.Data;
using Game.Online;

namespace Viewer;

/// <summary>Three products that exist only in the viewer, the tests and the benchmarks. The context is the amount.</summary>
public static class SampleProducts
{
    public const string Gems = "sample_gems";
    public const string Gold = "sample_gold";
    public const string Keys = "sample_keys";

    public static readonly IReadOnlyList<(IAPPackage Package, EResource Resource, int Amount)> All =
    [
        (new IAPPackage(Gems, PurchaseType.Consumable, 0.99f), EResource.Gem, 100),
        (new IAPPackage(Gold, PurchaseType.Consumable, 4.99f), EResource.Gold, 30_000),
        (new IAPPackage(Keys, PurchaseType.Consumable, 5), EResource.GoldenKey, 3),
    ];

    public static void Register(Host host)
    {
        // What is granted comes from the purchase's context, not from the list's amount: "1" gives
        // one piece, "100" a hundred. An empty context cannot be bought, and any other must parse
        // as a whole number.
        foreach ((IAPPackage package, EResource resource, _) in All)
            host.Get<PurchaseGrants>().Add(package.Id, canBuy: static context => context != "", grant: context => Rewards.Grant(LootParams.Of(resource, int.Parse(context))));

        host.Get<IAPManager>().Init(All.Select(static sample => sample.Package));
    }
}
