using Game.Core;
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildRegionEntity
{
    public int Id { get; init; }

    [Needs(ContentKind.Text, "Guild/Region_{0}")]
    public string Region { get; init; } = "";

    public string Title => LocalizeText.GetLocalize(TitleKey);

    private string TitleKey => field ??= $"Guild/Region_{Region}";
}
