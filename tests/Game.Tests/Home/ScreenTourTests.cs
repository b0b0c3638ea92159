using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;
using GuildProtocol;
using Play;

namespace Game.Tests.Home;

public sealed class ScreenTourTests
{
    private static readonly Vector2[] windows = [new(1920, 1080), new(1440, 1080), new(2520, 1080)];

    /// <summary>Each language has a game of its own, as many texts are made when a screen opens.</summary>
    public static TheoryData<string> AllLanguages => [.. Languages.All];

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public Task Every_screen_of_a_new_player_opens_and_has_a_way_back(string language) => Explore(language, dungeon: 0, wealth: 0, leastScreens: 15);

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public Task Every_screen_of_a_rich_player_opens_and_has_a_way_back(string language) => Explore(language, dungeon: 9, wealth: 100_000, leastScreens: 60);

    [Theory]
    [MemberData(nameof(AllLanguages))]
    public async Task Screens_that_rarely_come_hold_what_they_show(string language)
    {
        using HeadlessGame game = new(new HostOptions());
        game.Host.Get<Localization>().Choose(language);
        LeadGuild(game.Host);
        RichSave.Apply(game.Host, dungeon: 9);
        game.GoHome();

        ScreenCheck check = new(game.Host) { Windows = windows };
        Task visits = ShowAll(new RareScreens(check));
        Assert.True(game.Host.RunUntil(() => visits.IsCompleted, atMost: 6000));
        await visits;
        Assert.True(check.Problems == "", check.Problems);
    }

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

    /// <summary>Signs the player in as the leader of a guild that somebody wants to join.</summary>
    private static void LeadGuild(Host host)
    {
        host.LinkAccount("Ada");
        string foxes = host.FoundGuild("The Night Foxes", EGuildJoin.RequestJoin).GuildId!;
        GameGuildService guilds = host.LinkAccount("Margaret");
        host.WaitFor(guilds.RequestService.SendRequest(guilds.Member.PlayerId, foxes));
        host.LinkAccount("Ada");
    }

    private static async Task ShowAll(RareScreens screens)
    {
        await screens.Show(RareScreens.OfTables, settleSeconds: 1);
        await screens.Show(RareScreens.Messages, settleSeconds: 0.5f);
        await screens.ShowAll();
    }

    private static async Task Explore(string language, int dungeon, int wealth, int leastScreens)
    {
        // The first error ends the test.
        using HeadlessGame game = new(new HostOptions());
        game.Host.Get<Localization>().Choose(language);
        PreparedSave.Apply(game.Host, dungeon);
        Rewards.Grant([LootParams.Of(EResource.Gold, wealth), LootParams.Of(EResource.Gem, wealth)]);
        game.GoHome();

        ScreenCheck check = new(game.Host) { Windows = windows };
        ScreenTour tour = new(game.Hands, check);
        Task<string?> walk = tour.Explore();
        Assert.True(game.Host.RunUntil(() => walk.IsCompleted, atMost: 3000), $"The tour does not end. It pressed {tour.LastPress}.");
        Assert.Null(await walk);
        Assert.True(check.Problems == "", check.Problems);
        Assert.InRange(tour.Visited.Count, leastScreens, int.MaxValue);
    }
}
