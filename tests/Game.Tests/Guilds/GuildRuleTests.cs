using Game.App;
using Game.Data;
using Game.Guilds;
using GuildProtocol;

namespace Game.Tests.Guilds;

public sealed class GuildRuleTests
{
    [Theory]
    [InlineData("The Night Foxes", false)]
    [InlineData("Scunthorpe Barsch-Angler e.V.", false)]
    [InlineData("NO. 1... really?!", false)]
    [InlineData("We play at night.Me too", false)]
    [InlineData("you Idiot!", true)]
    [InlineData("So eine Scheiße", true)]
    [InlineData("visit example.com", true)]
    [InlineData("join us on fox.gg/abc", true)]
    [InlineData("http://x", true)]
    [InlineData("JOINUSNOW", true)]
    [InlineData("join!!!!!", true)]
    public void Bad_word_filter_catches_whole_words_web_addresses_and_capitals(string text, bool isCaught)
    {
        using Host host = Startup.Start();
        Assert.Equal(isCaught, host.Get<GuildBadWordTable>().Catches(text));
    }

    [Theory]
    [InlineData(EGuildLog.Kick, "Ada,{0}", "Ada removed {0}.")]
    [InlineData(EGuildLog.CreateGuild, "a,b,c", "")]
    [InlineData((EGuildLog)9, "a", "")]
    public void A_log_entry_without_a_known_type_or_with_a_wrong_number_of_names_is_empty(EGuildLog kind, string names, string text)
    {
        using Host host = Startup.Start();
        Assert.Equal(text, UIGuildActivityMessagesView.TextOf(new GuildLog { Type = kind, Context = [.. names.Split(',')] }));
    }

    [Fact]
    public void Honour_from_any_source_stays_out_of_the_wallet()
    {
        using Host host = Startup.Start();
        Rewards.Grant(LootParams.Of(EResource.HonorPoint, 25));
        Assert.Equal(0, DataManager.Save.Resources.GetResource(EResource.HonorPoint));
    }
}
