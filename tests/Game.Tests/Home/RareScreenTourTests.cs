using Game.Core;
using Game.Guilds;
using Play;

namespace Game.Tests.Home;

/// <summary>A class of its own, so that it runs beside the other tours.</summary>
public sealed class RareScreenTourTests
{
    [Theory]
    [MemberData(nameof(ScreenTourTests.AllLanguages), MemberType = typeof(ScreenTourTests))]
    public async Task Screens_that_rarely_come_hold_what_they_show(string language)
    {
        using HeadlessGame game = new(new HostOptions());
        game.Host.Get<Localization>().Choose(language);
        LeadGuild(game.Host);
        RichSave.Apply(game.Host, dungeon: 9);
        game.GoHome();

        ScreenCheck check = new(game.Host) { Windows = ScreenTourTests.Windows };
        Task visits = ShowAll(new RareScreens(check));
        Assert.True(game.Host.RunUntil(() => visits.IsCompleted, atMost: 6000));
        await visits;
        Assert.True(check.Problems == "", check.Problems);
    }

    /// <summary>Signs the player in as the leader of a guild with another member and a request to join. All names have their full length.</summary>
    internal static void LeadGuild(Host host)
    {
        const string leader = "Margaret Summerfield";
        host.LinkAccount(leader);
        string guild = host.FoundGuild("Brotherhood of the Night").GuildId!;
        host.LinkAccount("Leopoldine Steinmetz");
        host.JoinGuild(guild);
        GameGuildService guilds = host.LinkAccount("Konstantin Wagenbach");
        host.WaitFor(guilds.RequestService.SendRequest(guilds.Member.PlayerId, guild));
        host.LinkAccount(leader);
    }

    private static async Task ShowAll(RareScreens screens)
    {
        await screens.Show(RareScreens.OfTables, settleSeconds: 1);
        await screens.Show(RareScreens.Messages, settleSeconds: 0.5f);
        await screens.ShowAll();
    }
}
