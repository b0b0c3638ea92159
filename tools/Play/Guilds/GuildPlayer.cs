using Game.Guilds;
using Game.Online;
using GuildProtocol;

namespace Play;

/// <summary>Brings the player of a running game into a guild without the screens, for tests and benchmarks.</summary>
public static class GuildPlayer
{
    private const double Timeout = 20;

    extension(Host host)
    {
        /// <summary>Signs in as the owner of this name, who is created on first use, and waits until the guild feature has started.</summary>
        public GameGuildService LinkAccount(string name)
        {
            Authentication accounts = host.Get<Authentication>();
            GameGuildService guilds = host.Get<GameGuildService>();
            host.Expect("the account service", () => accounts.IsReady);
            if (accounts.IsLoginWithProvider)
                host.Finish(accounts.LogOut());
            host.Finish(accounts.SignInAsGuest());
            guilds.UserSave.PlayerName = name;
            guilds.UserSave.Save();
            host.Finish(accounts.SignInWithProvider(ESignInProvider.DemoA, new ProviderAccount(name, name)));
            host.Expect("the member record", () => guilds.IsOnline && guilds.Member.PlayerId == accounts.User!.Id);
            return guilds;
        }

        /// <summary>Founds a guild free of charge.</summary>
        public Guild FoundGuild(string name, EGuildJoin join = EGuildJoin.FreeJoin)
        {
            GameGuildService guilds = host.Get<GameGuildService>();
            host.Finish(guilds.GuildService.CreateGuild(new Guild { GuildCreatorUID = guilds.Member.PlayerId, GuildName = name, GuildDescription = name, GuildJoinType = join }));
            host.Expect("the new guild", () => guilds.OwnGuild != null);
            return guilds.OwnGuild!;
        }

        public void JoinGuild(string guildId)
        {
            GameGuildService guilds = host.Get<GameGuildService>();
            guilds.IsLockUpdateListenMemberChange = true;
            host.Finish(guilds.GuildService.AddMemberGuild(guilds.Member.PlayerId, guildId));
            host.Expect("the guild", () => guilds.OwnGuild != null);
        }

        private void Finish(Task task)
        {
            host.Expect("an answer", () => task.IsCompleted);
            task.GetAwaiter().GetResult();
        }

        private void Expect(string what, Func<bool> isThere)
        {
            if (!host.RunUntil(isThere, Timeout))
                throw new TimeoutException($"The game has waited in vain for {what}.");
        }
    }
}
