namespace Game.Data;

/// <summary>A row of an <see cref="OfferTable{TKey,TOffer}"/>: something that is sold as a product of the store.</summary>
public interface IPaidOffer
{
    /// <summary>The most rewards that an offer can show in one row.</summary>
    const int Slots = 4;

    string ProductId { get; }

    /// <summary>The discount that is shown, in per cent.</summary>
    int SaleOff => 0;
}
