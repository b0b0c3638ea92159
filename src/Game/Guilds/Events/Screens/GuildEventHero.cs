using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A hero that can be chosen for a guild event, with the equipment of its owner.</summary>
/// <param name="caption">The name of the member who lends it, or the hero's if it is the player's own.</param>
public sealed class GuildEventHero(PlayType type, LoadoutModel loadout, string caption)
{
    public PlayType Type => type;

    public LoadoutModel LoadoutModel => loadout;

    public string Caption => caption;

    public HeroGameplayDataModel Model => field ??= loadout.ToGameplayModel();
}
