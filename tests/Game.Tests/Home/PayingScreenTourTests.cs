using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests.Home;

/// <summary>A class of its own, so that it runs beside the other tours.</summary>
public sealed class PayingScreenTourTests
{
    private static readonly EResource[] Goods = [.. Enum.GetValues<EResource>().Except([EResource.None, EResource.Energy, EResource.Hoek])];

    /// <summary>Otherwise a hurried press could pay twice. What comes back by itself may be spent so.</summary>
    [Fact]
    public async Task Every_button_that_pays_is_marked()
    {
        Dictionary<EResource, double> before = [];
        HashSet<string> unmarked = [];
        await Explore(tour =>
        {
            ResourcesSave wallet = DataManager.Save.Resources;
            if (Goods.Any(good => wallet.GetResource(good) < before.GetValueOrDefault(good)) && tour.LastButton is not UIBaseButton { Spends: true })
                unmarked.Add(tour.LastPress);
            before = new(wallet.Resources);
        });
        Assert.Empty(unmarked);
    }

    /// <summary>In a slow frame, clicks meet buttons that the first of them should have hidden or disabled.</summary>
    [Fact]
    public async Task Every_button_can_be_clicked_several_times_in_one_frame()
    {
        string last = "";
        await Explore(tour =>
        {
            if (tour.LastPress == last)
                return;

            last = tour.LastPress;
            for (int i = 0; i < 3 && tour.LastButton is { IsSeen: true } button; i++)
                button.Click();
        });
    }

    private static async Task Explore(Action<ScreenTour> eachFrame)
    {
        // The first error ends the test.
        using HeadlessGame game = new(new HostOptions());
        RichSave.Apply(game.Host, dungeon: 9);
        Array.ForEach(Goods, static good => DataManager.Save.Resources.SetResource(good, 100_000));
        game.GoHome();

        ScreenTour tour = new(game.Hands);
        Task<string?> walk = tour.Explore();
        Assert.True(game.Host.RunUntil(() => HasEnded(), atMost: 3000), $"The tour does not end. It pressed {tour.LastPress}.");
        Assert.Null(await walk);

        bool HasEnded()
        {
            eachFrame(tour);
            return walk.IsCompleted;
        }
    }
}
