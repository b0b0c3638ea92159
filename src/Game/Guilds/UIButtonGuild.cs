using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Game.Visuals;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild's tile on the home screen, which says when it opens and whether the store is away.</summary>
public sealed class UIButtonGuild : UITileButton
{
    /// <summary>Time for a connection that is just being made, as after linking an account.</summary>
    private const float ConnectPatience = 1.5f;

    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly Authentication accounts = Host.Current.Get<Authentication>();
    private bool isOpening;

    private UIButtonGuild(GuildUnlockable unlock)
    {
        FilledText hint = new("Notice/Title_UnlockAtDungeon");
        Add(new Label
        {
            Name = "LockHint",
            Text = () => hint.With(unlock.Dungeon + 1),
            Style = TextStyle.Number with { Size = 21, Outline = 0.16f },
            Wraps = true,
            Size = new Vector2(104, 72),
            IsShown = () => !unlock.Validate(),
        });
        Add(new Image("guild-marks/offline")
        {
            Name = "Offline",
            Anchor = Anchor.TopLeft.By(0.3f, 0.7f),
            Size = new Vector2(52),
            IsShown = () => unlock.Validate() && accounts.IsLoginWithProvider && !guilds.IsOnline,
        });
    }

    public static UIButtonFeature Create()
    {
        GuildUnlockable unlock = new();
        UIButtonGuild tile = new(unlock);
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
        bool isOnline = guilds.IsOnline || await home.Until(() => guilds.IsOnline, ConnectPatience);
        isOpening = false;
        if (!isOnline)
        {
            GuildCalls.Tell("Notice/Notice.NotReachInternet");
        }
        else if (PanelManager.Instance?.Top == home)
        {
            guilds.Run(GuildCalls.Quietly(guilds.UploadLoadout));
            await (guilds.UserSave.IsJoinedGuild ? home.LeaveFor<UIGuildHallPanel>() : (Task)home.LeaveFor<UIGuildSearchPanel>());
        }
    }
}
