using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildTextureFlagTable : DataTable<EGuildEditFlag, List<GuildTextureFlagEntity>, GuildTextureFlagEntity>
{
    /// <summary>An id that this version does not know gives the first picture.</summary>
    public GuildTextureFlagEntity Of(GuildFlagModel flag, EGuildEditFlag part) => Require(part).ElementAtOrDefault(flag[part]) ?? Require(part)[0];

    protected override void Add(GuildTextureFlagEntity row, TableReader reader) => Group(row.Type).Add(row);

    protected internal override void Check(TableCheck check)
    {
        foreach (List<GuildTextureFlagEntity> pictures in Rows)
            check.RequireRun(pictures, static picture => picture.Id, first: 0);
        foreach (EGuildEditFlag part in new[] { EGuildEditFlag.Shape, EGuildEditFlag.Symbol, EGuildEditFlag.Texture }.Where(part => !Has(part)))
            check.Report(this, $"there is no {part}");

        foreach (GuildTextureFlagEntity symbol in Get(EGuildEditFlag.Symbol) ?? [])
            check.RequireContent(symbol, nameof(symbol.Path), ContentKind.Sprite, $"Guild/{symbol.Path}");
        foreach (GuildTextureFlagEntity shape in Get(EGuildEditFlag.Shape) ?? [])
        {
            check.RequireContent(shape, nameof(shape.Path), ContentKind.Sprite, $"Guild/{shape.Path}");
            check.RequireContent(shape, nameof(shape.Path), ContentKind.Sprite, $"Guild/{shape.Path}.rim");
            foreach (GuildTextureFlagEntity pattern in Get(EGuildEditFlag.Texture) ?? [])
                check.RequireContent(pattern, nameof(pattern.Path), ContentKind.Sprite, $"Guild/{pattern.Path}.{shape.Path}");
        }
    }
}
