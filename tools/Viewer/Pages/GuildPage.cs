/*
 * Fills the guild services with sample guilds and members, then opens the screen named in the
 * address. Build starts the services and the canvas first and leaves the rest to Play, which runs
 * on the guild service. There is one signed-in player at a time, so Play calls Link to change
 * accounts before it acts for somebody else. The account linked last is the one whose guild the
 * screen shows.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Viewer;

/// <summary>The guild screens. Several accounts are linked in turn, so that the lists have something to show. Some have names of full length.</summary>
internal sealed class GuildPage : Page
{
    /// <summary>
    /// Opens a screen by its word in the address. Those that read OwnGuild need the signed-in
    /// player to have a guild, so they may be called only after Play has set the accounts up.
    /// </summary>
    private static readonly Dictionary<string, Action<GameGuildService>> Screens = new()
    {
        ["Hall"] = static _ => PanelManager.Open<UIGuildHallPanel>(),
        ["Search"] = static _ => PanelManager.Open<UIGuildSearchPanel>(),
        ["Charter"] = static _ => PanelManager.Open<UICreateGuildPanel>(),
        ["Region"] = static _ => PanelManager.Open<UIGuildCreate_RegionPanel>(),
        ["Flag"] = static guilds => PanelManager.Open<UIGuildEditFlagPanel>(panel => panel.Show(guilds.OwnGuild!.GuildFlag)),
        ["Information"] = static guilds => PanelManager.Open<UIGuildInformationPanel>(panel => panel.Show(guilds.OwnGuild!)),
        ["Requests"] = static _ => PanelManager.Open<UIGuildRequestsPanel>(),
        ["Heroes"] = static _ => PanelManager.Create<UIGuildEventHeroBorrowPanel>().Show(Host.Current.Get<GuildEventServices>().GuildEvents[0]),
        ["Profile"] = static guilds => PanelManager.Open<UIGuildMemberProfilePanel>(panel => panel.Show(guilds.Member)),
    };

    public override string Address => "Guild/Hall";

    public override string Shows => $"guild: {string.Join(", ", [.. Screens.Keys, .. Enum.GetNames<EGuildActivity>()])}; with /Alone behind it in a guild without other members";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        root.Add(PanelManager.CreateCanvas());
        GameGuildService guilds = host.Get<GameGuildService>();
        // The second word may stand anywhere in the address, as it is looked for among all its
        // parts.
        guilds.Run(Play(guilds, words[0], words.Contains("Alone")));
    }

    private static async Task Play(GameGuildService guilds, string screen, bool isAlone)
    {
        // The id is kept because the members and the request below are added to this guild by it.
        // The other two guilds just fill the lists.
        string foxes = await Found(guilds, "Margaret Summerfield", "The Night Foxes", EGuildJoin.FreeJoin, look: 0);
        await Found(guilds, "Kim", "Moss & Mortar", EGuildJoin.RequestJoin, look: 4);
        await Found(guilds, "Lev", "Gate Crashers", EGuildJoin.FreeJoin, look: 7);
        foreach (string name in (string[])["Bo", "Cleo", "Konstantin Wagenbach"])
        {
            await Link(guilds, name);
            await guilds.GuildService.AddMemberGuild(guilds.Member.PlayerId, foxes);
            // The length of the name serves as an amount that differs between members: 2, 4 and
            // 20.
            await guilds.GuildActivityService.Donate(name.Length);
        }

        await Link(guilds, "Eve");
        await guilds.RequestService.SendRequest(guilds.Member.PlayerId, foxes);
        // Back to the founder of the first guild, after the donations of the others, so that the
        // claims below come last. Together with the 17 here, 43 has been donated.
        await Link(guilds, "Margaret Summerfield");
        await guilds.GuildActivityService.Donate(17);
        await guilds.GuildActivityService.ClaimCrate(0);
        await guilds.GuildActivityService.ClaimMilestone(0);
        if (isAlone)
            await Link(guilds, "Kim");

        // Activity tabs are tried first, and the spelling must match in case. What is neither a
        // tab nor a key of Screens, an empty word included, opens the hall.
        if (Enum.TryParse(screen, out EGuildActivity tab))
            PanelManager.Open<UIGuildActivityPanel>(panel => panel.Show(tab));
        else
            Screens.GetValueOrDefault(screen, Screens["Hall"])(guilds);
    }

    private static async Task<string> Found(GameGuildService guilds, string founder, string name, EGuildJoin join, int look)
    {
        await Link(guilds, founder);
        Guild guild = new() { GuildCreatorUID = guilds.Member.PlayerId, GuildName = name, GuildDescription = "We fight after dark and share every crate.", GuildJoinType = join, GuildRegion = look };
        // Sets each part of the flag to the same number, so guilds with different looks get flags
        // that differ throughout.
        foreach (EGuildEditFlag part in Enum.GetValues<EGuildEditFlag>())
            guild.GuildFlag[part] = look;
        return (await guilds.GuildService.CreateGuild(guild)).Data!.GuildId!;
    }

    /// <summary>
    /// Changes the signed-in player to the account of that name. The name alone tells the accounts
    /// apart, so linking an earlier name is meant to bring that account back.
    /// </summary>
    private static async Task Link(GameGuildService guilds, string name)
    {
        Authentication accounts = Host.Current.Get<Authentication>();
        await guilds.Until(() => accounts.IsReady);
        // Leaves a linked account, or signs in as a guest if there is none, so that the name below
        // is written to a save that isn't the last player's. The cast gives both branches one
        // type.
        await (accounts.IsLoginWithProvider ? accounts.LogOut() : (Task)accounts.SignInAsGuest());
        guilds.UserSave.PlayerName = name;
        guilds.UserSave.Save();
        await accounts.SignInWithProvider(ESignInProvider.DemoA, new ProviderAccount(name, name));
        // Callers use the guild services right after this method, so it returns only when the
        // service is online.
        await guilds.Until(() => guilds.IsOnline);
    }
}
