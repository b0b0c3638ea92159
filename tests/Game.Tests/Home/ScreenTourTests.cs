using System.Numerics;
using Game.Core;
using Game.Data;
using Play;

namespace Game.Tests.Home;

public sealed class ScreenTourTests
{
    private static readonly Vector2[] windows = [new(1920, 1080), new(1440, 1080), new(2520, 1080)];
    private static readonly (string, Vector2)[] looks = [.. Languages.All.SelectMany(static _ => windows, static (language, window) => (language, window))];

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
}
