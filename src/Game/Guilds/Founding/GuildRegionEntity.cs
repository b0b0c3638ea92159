using Game.Core;
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildRegionEntity
{
    public int Id { get; init; }

    [Needs(ContentKind.Text, "Guild/Region_{0}")]
    public string Region { get; init; } = "";

    /// <summary>Where the region's button lies on the map, in pixels from the middle.</summary>
    [Within(-1000, 1000)]
    public int MapX { get; init; }

    [Within(-1000, 1000)]
    public int MapY { get; init; }

    public string Title => LocalizeText.GetLocalize(TitleKey);

    private string TitleKey => field ??= $"Guild/Region_{Region}";
}
