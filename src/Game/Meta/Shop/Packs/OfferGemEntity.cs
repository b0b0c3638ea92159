using Game.Data;

namespace Game.Meta;

public sealed class OfferGemEntity : OfferBaseEntity, IPaidOffer
{
    public string ProductId { get; init; } = "";

    public override EResource Resource => EResource.Gem;

    public override string Picture => $"Offer/gem_{Id + 1}";
}
