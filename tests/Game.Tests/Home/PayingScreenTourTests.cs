using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests.Home;

/// <summary>A class of its own, so that it runs beside the other tours.</summary>
public sealed class PayingScreenTourTests
{
    /// <summary>Otherwise a hurried press could pay twice. What comes back by itself may be spent so.</summary>
    [Fact]
    public async Task Every_button_that_pays_is_marked()
    {
        using HeadlessGame game = new(new HostOptions());
        RichSave.Apply(game.Host, dungeon: 9);
        ResourcesSave wallet = DataManager.Save.Resources;
        EResource[] goods = [.. Enum.GetValues<EResource>().Except([EResource.None, EResource.Energy, EResource.Hoek])];
        Array.ForEach(goods, good => wallet.SetResource(good, 100_000));
        game.GoHome();

        ScreenTour tour = new(game.Hands);
        Task<string?> walk = tour.Explore();
        Dictionary<EResource, double> before = [];
        HashSet<string> unmarked = [];
        Assert.True(game.Host.RunUntil(() => HasEnded(), atMost: 3000));
        Assert.Null(await walk);
        Assert.Empty(unmarked);

        bool HasEnded()
        {
            if (goods.Any(good => wallet.GetResource(good) < before.GetValueOrDefault(good)) && tour.LastButton is not UIBaseButton { Spends: true })
                unmarked.Add(tour.LastPress);
            before = new(wallet.Resources);
            return walk.IsCompleted;
        }
    }
}
