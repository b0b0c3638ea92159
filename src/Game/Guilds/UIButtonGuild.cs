using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Guilds;

/// <summary>The guild's button on the home screen. It opens the account link, the guild search or the guild hall.</summary>
public sealed class UIButtonGuild : UIOnlineTileButton
{
    /// <summary>How long a click waits for a connection that is being opened, such as after linking an account.</summary>
    private const float ConnectTimeout = 1.5f;

    private readonly GameGuildService guilds;
    private readonly Authentication accounts;
    private readonly CloudSaveController cloud = Host.Current.Get<CloudSaveController>();
    private bool isOpening;

    private UIButtonGuild(GuildUnlockable unlock, GameGuildService guilds, Authentication accounts)
        : base(unlock, () => accounts.IsLoginWithProvider && !guilds.IsOnline) => (this.guilds, this.accounts) = (guilds, accounts);

    /// <summary>The records of a guild that the player has just joined arrive one after the other.</summary>
    private bool IsReady => guilds.IsOnline && (!guilds.UserSave.IsJoinedGuild || guilds.OwnGuild != null);

    public static UIButtonFeature Create()
    {
        GuildUnlockable unlock = new();
        UIButtonGuild tile = new(unlock, Host.Current.Get<GameGuildService>(), Host.Current.Get<Authentication>());
        return new UIButtonFeature(EFeature.Guild, tile) { Components = [unlock], News = new GuildNewsCondition(), Open = tile.Open };
    }

    private async Task Open(Panel home)
    {
        if (!accounts.IsLoginWithProvider)
        {
            PanelManager.Create<AccountPanel>().SetUp(() => home.Run(GoOn(home)), reason: "Guild/NeedsAccount");
            return;
        }

        if (isOpening)
            return;

        isOpening = true;
        bool isReady = IsReady || await home.Until(() => IsReady, ConnectTimeout);
        isOpening = false;
        if (!isReady)
        {
            Host.Current.Get<GuildCalls>().ShowNoConnection();
        }
        else if (PanelManager.Instance?.Top == home)
        {
            guilds.Run(GuildCalls.Quietly(guilds.UploadLoadout));
            await (guilds.UserSave.IsJoinedGuild ? home.LeaveFor<UIGuildHallPanel>() : (Task)home.LeaveFor<UIGuildSearchPanel>());
        }
    }

    /// <summary>Leads to the guild after the account has been linked, unless the player has gone elsewhere.</summary>
    private async Task GoOn(Panel home)
    {
        // Linking may have switched to an account whose cloud save differs from this one.
        Task check = cloud.ValidateAndSave();
        cloud.Run(check);
        await home.Until(() => check.IsCompleted);
        if (await home.Until(() => PanelManager.Instance?.Top == home, ConnectTimeout))
            await Open(home);
    }
}
