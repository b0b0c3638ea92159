using System.Numerics;
using Game.Core;
using Game.Data;
using Play;

namespace Game.Tests.Home;

public sealed class ScreenTourTests
{
    private static readonly Vector2[] windows = [new(1920, 1080), new(1440, 1080), new(2520, 1080)];
    private static readonly (string, Vector2)[] looks = [.. Languages.All.SelectMany(static _ => windows, static (language, window) => (language, window))];

    public static TheoryData<string> AllLanguages => [.. Languages.All];

    [Theory]
    [InlineData(0, 0, 15)]
    [InlineData(9, 100_000, 60)]
    public async Task Every_screen_behind_the_home_screen_opens_and_has_a_way_back(int dungeon, int wealth, int leastScreens)
    {
        // The first error ends the test.
        using HeadlessGame game = new(new HostOptions());
        PreparedSave.Apply(game.Host, dungeon);
        Rewards.Grant([LootParams.Of(EResource.Gold, wealth), LootParams.Of(EResource.Gem, wealth)]);
        game.GoHome();

        ScreenCheck check = new(game.Host) { Looks = looks };
        ScreenTour tour = new(game.Hands, check);
        Task<string?> walk = tour.Explore();
        Assert.True(game.Host.RunUntil(() => walk.IsCompleted, atMost: 3000), $"The tour does not end. It pressed {tour.LastPress}.");
        Assert.Null(await walk);
        Assert.True(check.Problems == "", check.Problems);
        Assert.InRange(tour.Visited.Count, leastScreens, int.MaxValue);
    }

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public async Task Screens_that_rarely_come_hold_what_they_show(string language)
    {
        using HeadlessGame game = new(new HostOptions());
        RichSave.Apply(game.Host, dungeon: 9);
        game.GoHome();
        game.Host.Get<Localization>().Choose(language);

        // Some titles are made when a screen opens, so each language has a game of its own.
        ScreenCheck check = new(game.Host) { Looks = [.. windows.Select(window => (language, window))] };
        Task visits = new RareScreens(check).Show([.. RareScreens.AfterEvents, .. RareScreens.OfTables]);
        Assert.True(game.Host.RunUntil(() => visits.IsCompleted, atMost: 3000));
        await visits;
        Assert.True(check.Problems == "", check.Problems);
    }
}
