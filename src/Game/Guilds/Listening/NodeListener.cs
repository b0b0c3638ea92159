using GuildProtocol;

namespace Game.Guilds;

/// <summary>A handler for one kind of event at one path. Listeners with the same values are the same listener.</summary>
/// <param name="Path">Below the node: the id of a record, then fields, joined by "/".</param>
public sealed record NodeListener(ENode Node, string Path, ENodeEvent Event, Action<GuildSnapshot> Handler)
{
    public string Path { get; } = string.Join('/', Path.Split('/', StringSplitOptions.RemoveEmptyEntries));
}
