using Game.Data;

namespace Game.Meta;

/// <summary>The rules that the tables of gem and gold packs share.</summary>
internal static class OfferPackCheck
{
    public static void RequirePacks(this TableCheck check, IReadOnlyList<OfferBaseEntity> packs)
    {
        check.RequireRun(packs, static pack => pack.Id, first: 0);
        foreach (OfferBaseEntity pack in packs)
            check.RequireContent(pack, nameof(pack.Id), ContentKind.Sprite, pack.Picture);
    }
}
