using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Viewer;

/// <summary>Sends overlapping requests to ads and store while both misbehave at random. The tests run a sample, the benchmark thousands.</summary>
public static class UnreliableRequests
{
    /// <summary>Counts the requests without exactly one answer, plus one each for a leftover overlay or pause and for wrong goods.</summary>
    public static int CountFaults(ulong seed, int requests)
    {
        using Host host = Startup.Start(new HostOptions { Seed = seed });
        RandomSource dice = new(seed);
        Scenes.Current.Add(PanelManager.CreateCanvas());
        SampleProducts.Register(host);
        host.Get<Architecture>().StartServices();

        SimulatedFailures failures = host.Get<SimulatedFailures>();
        HashSet<string> paid = [];
        host.Get<DemoStore>().Delivered += transaction => paid.Add(transaction.Id);
        int[] answers = new int[requests];
        int rewards = 0;

        foreach (int request in Enumerable.Range(0, requests))
        {
            EService service = dice.Chance(0.5f) ? EService.Ads : EService.Store;
            failures[service] = dice.Pick(Enum.GetValues<EServiceBehaviour>());
            if (service == EService.Store)
                host.Get<IAPManager>().BuyProduct(dice.Pick(SampleProducts.All).Package.Id, "1", _ => answers[request]++);
            else
                host.Get<AdService>().ShowRewardedAd("test", isRewarded => (answers[request], rewards) = (answers[request] + 1, rewards + (isRewarded ? 1 : 0)));

            Play(host, dice, seconds: dice.Range(0, 12));
        }

        Play(host, dice, seconds: 150);
        UserSave user = DataManager.Save.User;
        double goods = SampleProducts.All.Sum(static sample => DataManager.Save.Resources.GetResource(sample.Resource));
        bool[] faults = [WaitingPanel.IsShown, Pause.IsHeld, goods != paid.Count, user.IAP_Count != paid.Count, user.IAA_Count != rewards];
        return answers.Count(static count => count != 1) + faults.Count(static isFault => isFault);
    }

    /// <summary>Once a second the player may answer or close whatever lies in front.</summary>
    private static void Play(Host host, RandomSource dice, int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            for (int frame = 0; frame < 10; frame++)
                host.Frame(0.1);

            Panel? top = PanelManager.Instance!.Top;
            if (top is UIDemoStorePanel && dice.Chance(0.8f))
                top.FindAllBelow<Button>().First(static button => button.Name == "ButtonStoreGet").Click();
            else if (top is not UIDemoAdPanel || dice.Chance(0.1f))
                top?.Close();
        }
    }
}
