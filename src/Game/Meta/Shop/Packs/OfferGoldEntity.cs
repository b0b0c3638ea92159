using Game.Data;

namespace Game.Meta;

public sealed class OfferGoldEntity : OfferBaseEntity
{
    [Column("Cost")]
    public int Gems { get; init; }

    public ResourceData Cost => field ??= new ResourceData(EResource.Gem, Gems);

    public override EResource Resource => EResource.Gold;

    public override string Picture => $"Offer/coin_{Id + 1}";
}
