using Game.Data;
using Game.Online;

namespace Game.Meta;

/// <summary>What a <see cref="UIOfferPoster"/> shows. Texts are already translated; parts that are not set are left out.</summary>
public sealed class Offer
{
    public required string Product { get; init; }

    /// <summary>Passed to the product's grant.</summary>
    public string Context { get; init; } = "";

    /// <summary>The drawing or figure in front of the coloured window; see <see cref="UIOfferPoster.Drawing"/>.</summary>
    public required Widget Picture { get; init; }

    /// <summary>The window has the colours of this rarity.</summary>
    public ERarity Colour { get; init; } = ERarity.Epic;

    /// <summary>A highlighted line above the heading.</summary>
    public string Lead { get; init; } = "";

    public required string Heading { get; init; }

    public string Description { get; init; } = "";

    public required IReadOnlyList<LootParams> Rewards { get; init; }

    /// <summary>The value multiple on the star; 1 hides the star.</summary>
    public int XValue { get; init; } = 1;

    /// <summary>The discount in per cent; 0 hides the old price.</summary>
    public int SaleOff { get; init; }

    /// <summary>The end of the countdown, in UTC.</summary>
    public Func<DateTime>? End { get; init; }

    /// <summary>While true, a "Bought" mark replaces the prices.</summary>
    public Func<bool>? IsBought { get; init; }

    /// <inheritdoc cref="UIBuyButton.Bought"/>
    public Action<PurchaseResult>? Bought { get; init; }
}
