using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The base of all guild screens. They close together when the player joins or leaves a guild, or changes the account.</summary>
public abstract class BaseGuildDialog : Panel
{
    private Guild lastGuild = new();

    protected GameGuildService GameGuildService { get; } = Host.Current.Get<GameGuildService>();

    /// <summary>The player's guild. After the player has lost it, a closing screen still shows its last state.</summary>
    protected Guild OwnGuild => lastGuild = GameGuildService.OwnGuild ?? lastGuild;

    public static void CloseAll() => PanelManager.Instance?.GetPanels<BaseGuildDialog>().ForEach(static dialog => dialog.Close());
}
