/*
 * Adds a button that donates 20 points through the regular guild service, which is looked up at
 * the click and not when the panel is built.
 */
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The cheats of all guild screens.</summary>
public sealed class UIGuildCheat : UICheat
{
    private const int Points = 20;

    public override void Init() => Add(new UIButtonCheat($"Add Guild Point ({Points})", static () =>
    {
        GameGuildService guilds = Host.Current.Get<GameGuildService>();
        if (guilds.OwnGuild == null)
            CheatKit.Refuse("The player is in no guild.");
        guilds.DonateGuild(Points);
    }));
}
