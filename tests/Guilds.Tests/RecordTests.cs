namespace Guilds.Tests;

public sealed class RecordTests
{
    [Fact]
    public void A_guild_has_its_stored_form()
    {
        Guild guild = new() { GuildId = "g", GuildName = "Foxes", GuildCreatorUID = "ada", GuildJoinType = EGuildJoin.RequestJoin, GuildMembers = ["ada"] };

        Assert.Equal("""
            {"GuildId":"g","GuildName":"Foxes","GuildCreatorUID":"ada","GuildJoinType":"RequestJoin","GuildCreateTime":"0001-01-01T00:00:00.0000000","GuildRegion":0,
            "GuildMinLevel":0,"GuildMembers":["ada"],"GuildFlag":{"m_Ids":{"Shape":0,"Symbol":0,"Texture":0,"Color":0}},"GuildCrate":0,"GuildPoint":0}
            """.ReplaceLineEndings(""), GuildJson.Write(guild));
    }

    [Fact]
    public void Missing_null_and_unknown_members_leave_the_defaults()
    {
        Member member = GuildJson.Read<Member>("""{"Name":"Ada","GuildId":null,"Later":1}""")!;
        Guild guild = GuildJson.Read<Guild>("""{"GuildMembers":null,"GuildFlag":{"m_Ids":{"Color":3}}}""")!;

        Assert.Equal((true, ""), (member.Status, member.GuildId));
        Assert.Equal(("0/30", 0, 3), (guild.CurrentMemberStatus, guild.GuildFlag[EGuildEditFlag.Shape], guild.GuildFlag[EGuildEditFlag.Color]));
    }

    [Fact]
    public void A_message_is_kept_once_and_a_cloned_member_shares_the_list()
    {
        Member member = new();
        member.AddMessage("hello");
        member.AddMessage("hello");
        Member clone = member.Clone();
        Assert.Equal(["hello"], clone.MessageCloud);

        member.RemoveMessage("hello");
        Assert.Empty(clone.MessageCloud);
    }

    [Theory]
    [InlineData("http://127.0.0.1:7420", "http://127.0.0.1:7420")]
    [InlineData("https://example.org:7420#00ff", "https://example.org:7420#00ff")]
    [InlineData(" 'https://example.org:7420#00ff' ", "https://example.org:7420#00ff")]
    [InlineData("„https://example.org:7420“", "https://example.org:7420")]
    [InlineData("http://example.org:7420", null)]
    [InlineData("example.org", null)]
    public void An_address_is_encrypted_or_stays_on_this_computer(string text, string? address)
    {
        if (address != null)
            Assert.Equal(address, GuildAddress.Parse(text).ToString());
        else
            Assert.Throws<FormatException>(() => GuildAddress.Parse(text));
    }
}
