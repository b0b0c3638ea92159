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
    private bool isOpening;

    private UIButtonGuild(GuildUnlockable unlock, GameGuildService guilds, Authentication accounts)
        : base(unlock, () => accounts.IsLoginWithProvider && !guilds.IsOnline) => (this.guilds, this.accounts) = (guilds, accounts);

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
            // Linking may have switched to an account whose cloud save differs from this one.
            CloudSaveController cloud = Host.Current.Get<CloudSaveController>();
            PanelManager.Create<AccountPanel>().SetUp(() => cloud.Run(cloud.ValidateAndSave()));
            return;
        }

        if (isOpening)
            return;

        isOpening = true;
        bool isOnline = guilds.IsOnline || await home.Until(() => guilds.IsOnline, ConnectTimeout);
        isOpening = false;
        if (!isOnline)
        {
            Host.Current.Get<GuildCalls>().ShowNoConnection();
        }
        else if (PanelManager.Instance?.Top == home)
        {
            guilds.Run(GuildCalls.Quietly(guilds.UploadLoadout));
            await (guilds.UserSave.IsJoinedGuild ? home.LeaveFor<UIGuildHallPanel>() : (Task)home.LeaveFor<UIGuildSearchPanel>());
        }
    }
}
