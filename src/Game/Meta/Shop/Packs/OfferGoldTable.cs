namespace Game.Meta;

public sealed class OfferGoldTable : OfferPackTable<OfferGoldEntity>;
