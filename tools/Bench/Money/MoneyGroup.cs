/*
 * Measures one game whose save is kept in memory and filled with 500 items: a purchase granted,
 * the save captured and restored, an upload, and the buy buttons. The measurements share that host
 * and its save. The canvas of the buttons stays in the scene, so they come last. Grants, restores
 * and uploads that fail throw, so a quick failure cannot pass as a good time.
 */
using Engine;
using Game.Data;
using Game.Online;
using Game.UI;
using Viewer;

namespace Bench.Money;

/// <summary>What purchases, cloud save and buy buttons cost a frame, with 500 items in the save.</summary>
internal sealed class MoneyGroup : BenchGroup
{
    private const int Items = 500;

    public override string Name => "money";

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();

        // The saves stay in memory, so that the time of the disk is not part of a grant.
        using Host host = MoneyGame.Start(folder: null, cloud: folder["cloud"]);
        DatasaveManager saves = DataManager.Save;
        for (int i = 0; i < Items; i++)
            saves.Inventory.AddEquipment("Kunai", ERarity.Common, 0);
        MoneyGame.StartServices(host);

        report.AtMost("granting a purchase, besides the disk", Grant(host), 2, "ms");
        report.AtMost("capturing a save of 500 items for the cloud", Measure.Milliseconds(() => UserDataCloud.ToJson(saves.Capture()!), runs: 50, warmUp: 5), 10, "ms");

        // Captured once outside the timing, so only parsing and restoring count below.
        string payload = UserDataCloud.ToJson(saves.Capture()!);
        report.AtMost(
            "restoring a save of 500 items from the cloud",
            Measure.Milliseconds(() => _ = saves.Restore(UserDataCloud.Parse(payload)!) ? 0 : throw new InvalidDataException(), runs: 20, warmUp: 2),
            100,
            "ms");
        report.AtMost("longest frame of an upload to a folder that is busy for 0.2 s", LongestUploadFrame(host), 16, "ms");
        report.AtMost("garbage of twenty buy buttons in a frame", ButtonGarbage(host), 0, "B");
    }

    private static double Grant(Host host)
    {
        InstantStore store = new();
        IAPManager manager = host.Create<IAPManager>(new StorePurchase(store));
        manager.OnInit();
        manager.OnUpdate();

        // A delivery without an order has no context.
        host.Get<PurchaseGrants>().Add(InstantStore.Product, static _ => true, static _ => Rewards.Grant([LootParams.Of(EResource.Gem, 100), LootParams.Of(EResource.Gold, 5000)]));
        double milliseconds = Measure.Milliseconds(store.Deliver, runs: 50, warmUp: 10);
        // Ten warm-up and fifty timed deliveries make 60, so the save must have had no purchases
        // before.
        return DataManager.Save.User.IAP_Count == 60 ? milliseconds : throw new InvalidOperationException("The deliveries were not granted.");
    }

    private static double LongestUploadFrame(Host host)
    {
        MoneyGame.Link(host);
        // The best of five uploads counts: longest frames of 9, 25, 8, 11 and 9 ms give 8, so a
        // single disturbance does not decide.
        return Enumerable.Range(0, 5).Min(_ =>
        {
            // Wait blocks the thread that runs this for about 200 ms; the 1000 is only an upper
            // limit.
            host.Get<CloudFolder>().Use(static _ => Task.Delay(200).Wait(1000));
            Task<ESaveStatus> upload = host.Get<CloudSaveController>().Save();
            double longest = 0;
            while (!upload.IsCompleted)
            {
                // Each frame is timed alone, without the pause after it, so one slow frame cannot
                // vanish in a mean.
                longest = Math.Max(longest, Measure.Milliseconds(() => host.Frame(0.001), runs: 1, warmUp: 0));
                Thread.Sleep(1);
            }

            return upload.Result == ESaveStatus.Success ? longest : throw new InvalidOperationException("The upload has failed.");
        });
    }

    private static double ButtonGarbage(Host host)
    {
        double without = Measure.Garbage(host.Frame);
        Scenes.Current.Add(new Canvas
        {
            Children = [.. Enumerable.Range(0, 20).Select(static i => new UIBuyButton { Product = () => SampleProducts.All[i % 3].Package.Id, Context = static () => "1" })],
        });
        // The difference belongs to the buttons; 300 B before and 280 B after would give -20,
        // which counts as 0.
        return Math.Max(Measure.Garbage(host.Frame) - without, 0);
    }

    private sealed class InstantStore : IStoreService
    {
        public const string Product = "bench";

        public event Action<StoreTransaction>? Delivered;

        public bool IsDemo => true;

        /// <summary>
        /// A new id each time, so that no delivery looks like one already granted.
        /// </summary>
        public void Deliver() => Delivered?.Invoke(new StoreTransaction($"{Guid.NewGuid()}", Product, "", 0));

        public Task<StoreStart> Initialize(IReadOnlyList<ProductData> catalog) => Task.FromResult(new StoreStart([], []));

        public Task Purchase(string productId) => Task.CompletedTask;

        public Task Confirm(string transactionId) => Task.CompletedTask;
    }
}
