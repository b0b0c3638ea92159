using System.Numerics;
using Game.Core;
using Game.Data;
using Play;

namespace Game.Tests.Home;

public sealed class ScreenTourTests
{
    /// <summary>The sizes in which each screen has to hold what it shows.</summary>
    internal static IReadOnlyList<Vector2> Windows { get; } = [new(1920, 1080), new(1440, 1080), new(2520, 1080)];

    /// <summary>Each language has a game of its own, as many texts are made when a screen opens.</summary>
    public static TheoryData<string> AllLanguages => [.. Languages.All];

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public Task Every_screen_of_a_new_player_opens_and_has_a_way_back(string language) => Explore(language, dungeon: 0, wealth: 0, leastScreens: 15);

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public Task Every_screen_of_a_rich_player_who_has_won_all_worlds_opens_and_has_a_way_back(string language) => Explore(language, dungeon: 9, wealth: 100_000, leastScreens: 60);

    /// <summary>Prizes are claimed then, and the wheel turns at another speed.</summary>
    [Fact]
    public Task Screens_that_a_tour_has_changed_are_still_in_order() => Explore(Languages.English, dungeon: 9, wealth: 100_000, leastScreens: 60, tours: 2);

    private static async Task Explore(string language, int dungeon, int wealth, int leastScreens, int tours = 1)
    {
        // The first error ends the test.
        using HeadlessGame game = new(new HostOptions());
        game.Host.Get<Localization>().Choose(language);
        PreparedSave.Apply(game.Host, dungeon);
        if (dungeon > 0)
            PreparedSave.WinCampaign();
        Rewards.Grant([LootParams.Of(EResource.Gold, wealth), LootParams.Of(EResource.Gem, wealth)]);
        game.GoHome();

        ScreenCheck check = new(game.Host) { Windows = Windows };
        for (int i = 0; i < tours; i++)
        {
            ScreenTour tour = new(game.Hands, check);
            Task<string?> walk = tour.Explore();
            Assert.True(game.Host.RunUntil(() => walk.IsCompleted, atMost: 3000), $"The tour does not end. It pressed {tour.LastPress}.");
            Assert.Null(await walk);
            Assert.True(check.Problems == "", check.Problems);
            Assert.InRange(tour.Visited.Count, leastScreens, int.MaxValue);
        }
    }
}
